namespace Zyrel.Tests;

public class DelegateQueueTests
{
    private readonly DelegateQueue queue = new();
    private string seen = "";

    [Fact]
    public void OneAtATime()
    {
        foreach (var letter in "ABC") queue.EnqueueAndExecuteIfEmpty(() => seen += letter);
        Assert.Equal("A", seen);
        for (var i = 0; i < 5; i++) queue.Dequeue(executeNext: true);
        Assert.Equal("ABC", seen);
        Assert.True(queue.isEmpty);
    }

    [Fact]
    public void WhoeverEndsLateEndsNobodyElse()
    {
        var ends = new List<Action>();
        queue.EnqueueAndExecuteIfEmpty(end => { seen += "A"; ends.Add(end); });
        queue.Clear();
        queue.EnqueueAndExecuteIfEmpty(end => { seen += "B"; ends.Add(end); });
        queue.EnqueueAndExecuteIfEmpty(() => seen += "C");
        ends[0]();
        Assert.Equal("AB", seen);
        ends[1]();
        ends[1]();
        Assert.Equal("ABC", seen);
        Assert.False(queue.isEmpty);
    }
}
