namespace Zyrel.Tests;

/// <summary>Checks that something which happens over and over leaves nothing for the collector.</summary>
internal static class Garbage
{
    private const int Tries = 4;

    /// <summary>Repeats a stretch of work until one goes by without garbage. The runtime itself may drop some now and then; the game would every time.</summary>
    public static void ExpectNone(Action work)
    {
        var least = long.MaxValue;
        for (var i = 0; i < Tries && least > 0; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        Assert.Equal(0, least);
    }
}
