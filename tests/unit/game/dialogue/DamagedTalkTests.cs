namespace Zyrel.Tests;

/// <summary>What writers mistype must not end the game, nor leave anybody in a cutscene.</summary>
public sealed class DamagedTalkTests : IDisposable
{
    private const int Tries = 1000;
    private static readonly string[] values = ["", "korrin", "plimm", "nobody", "0", "0.1", "-3", "1e9", "NaN", "wait", "a", "true", "korrin->plimm", "->", "<b>", "]"];

    private readonly Random random = new(11);
    private readonly Talk talk = new();

    public void Dispose() => talk.Dispose();

    [Fact]
    public void AnyMixtureOfMarksCanBePlayed()
    {
        var keys = DialogueLineInstructionBuilder.tokenKeyDict.Keys.Order(StringComparer.Ordinal).ToArray();
        for (var i = 0; i < Tries; i++)
        {
            var marks = Enumerable.Range(0, random.Next(1, 5)).Select(_ =>
                $"{Any("", "Oh. ", "[", "…")}[{Any(keys)}:{string.Join(':', Enumerable.Range(0, random.Next(1, 4)).Select(_ => Any(values)))}]");
            Play($">>{Any("_x", "plimm", "korrin/plimm", "_narrator1/auto:0", "nobody")}\n{string.Concat(marks)}\nOh.");
        }
    }

    [Fact]
    public void AnyDamagedFileCanBeRead()
    {
        var whole = File.ReadAllText(ContentFolder.PathOf("scenes/stage-1-1.talk.txt"))[..3000] + "=== ZYREL_TRANSCRIPT_RECORD::acts\n@>a\n>>plimm\nOh.\n@@a\n#:a\n>>korrin/1\nNo.\n@>b\n##\n#:b\n@@a\n=== END\n";
        for (var i = 0; i < Tries; i++)
        {
            var text = whole;
            for (var cuts = random.Next(1, 6); cuts > 0; cuts--)
            {
                var place = random.Next(text.Length);
                var length = Math.Min(random.Next(40), text.Length - place);
                text = text.Remove(place, length).Insert(random.Next(text.Length - length), Any("", "\n", "=== ", ">>", "/", "@>a", "\n@@a\n", "\n#:a\n", "[", ":", "]", "\0", text.Substring(place, length)));
            }
            var talks = ZyrelTranscriptHelper.ReadFromText(text).Transcripts.Values.ToArray();
            if (talks.Length > 0) Play(Any([.. talks, talks[^1], talks[^1]]));
        }
    }

    private string Any(params string[] choices) => choices[random.Next(choices.Length)];

    /// <summary>Half of them are played for a moment, all come to an end.</summary>
    private void Play(string transcript)
    {
        var list = talk.Play(transcript);
        if (random.Next(2) == 0) talk.Press();
        list.Skip();
        foreach (var other in ActionList.Running.ToArray()) other.Kill();
        ZyrelTimeCenter.SetTimescale(1);
        talk.Game.Run(2);
        Assert.False(list.IsRunning, transcript);
        Assert.True(StateHandler.State == GameState.Normal, transcript);
        Assert.True(float.IsFinite((float)Clock.Time), transcript);
        Assert.DoesNotContain(talk.Game.Errors, error => error.Contains("Exception", StringComparison.Ordinal) || error.Contains("does not end", StringComparison.Ordinal) ? throw new Xunit.Sdk.XunitException($"{transcript}\n{error}") : false);
        talk.Game.Lines.Clear();
    }
}
