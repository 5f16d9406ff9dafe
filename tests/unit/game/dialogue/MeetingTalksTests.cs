namespace Zyrel.Tests;

/// <summary>Talks that begin while others go on, in the same groups and with the same people.</summary>
public sealed class MeetingTalksTests : IDisposable
{
    private readonly Random random = new(5);
    private readonly Talk talk = new();
    private readonly HashSet<string> read = [];
    private int lines;

    public void Dispose() => talk.Dispose();

    [Fact]
    public void NobodyWaitsForEverAndNoLineIsLostUnread()
    {
        for (var round = 0; round < 100; round++)
        {
            var lists = new List<ActionList>();
            var toRead = new List<string>();
            var story = new List<string>();
            for (var step = 0; step < 12; step++)
            {
                if (random.Next(3) > 0) Go(random.Next(1, 30), isPressing: random.Next(2) == 0);
                else if (lists.Count < 5)
                {
                    // What is only overheard may be talked over.
                    var isOverheard = random.Next(3) == 0;
                    story.Add(Write(isOverheard ? [] : toRead));
                    lists.Add(talk.Play(story[^1], isOverheard));
                    read.UnionWith(talk.Bubbles);
                }
            }
            for (var presses = 0; presses < 60; presses++) Go(6, isPressing: true);
            Go(120, isPressing: false);
            var scripts = string.Join("\n\n", story);
            Assert.True(lists.TrueForAll(static list => !list.IsRunning), scripts);
            Assert.True(toRead.TrueForAll(read.Contains), $"{toRead.Find(line => !read.Contains(line))} in\n{scripts}");
        }
        Assert.Empty(talk.Game.Errors);
    }

    [Fact]
    public void ALineThatEndsItsGroupSwallowsNothingOfTheNext()
    {
        talk.Play(">>plimm\nOne and a half.[endgroup:0]");
        talk.Play(">>plimm\nTwo.[textspeed:40] Or three.");
        Assert.Equal(["One and a half."], talk.Bubbles);
        talk.Game.RunSeconds(2);
        Assert.Equal(1, talk.Bubble("Two. Or three.").speechText.Get<UITextTypewriterEffect>()!.TypewriterProgress);
    }

    private string Write(List<string> toRead)
    {
        var script = "";
        for (var left = random.Next(1, 4); left > 0; left--)
        {
            var who = Any("korrin", "plimm", "dunvey", "korrin/plimm", "_narrator1", "_narrator2");
            script += $">>{who}{Any("", "/1", "/auto:0.2")}{Any("", "/end")}\n";
            for (var speakers = who.Split('/').Length; speakers > 0; speakers--)
            {
                var line = $"Line {++lines}.";
                if (!script.Contains("auto")) toRead.Add(line);
                script += $"{line}\n";
            }
        }
        return script;
    }

    private void Go(int frames, bool isPressing)
    {
        for (var i = 0; i < frames; i++)
        {
            if (isPressing && i == 0) talk.Game.Input = InputFrame.Empty with { Pressed = default(KeySet).With(Key.Space) };
            talk.Game.Run();
            talk.Game.Input = InputFrame.Empty;
            read.UnionWith(talk.Bubbles);
        }
    }

    private string Any(params string[] choices) => choices[random.Next(choices.Length)];
}
