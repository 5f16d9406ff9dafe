namespace Zyrel.Tests;

public class TalkFileTests
{
    /// <summary>Whoever speaks must be known in the scene, every mark must mean something, and no translation may belong to a talk that is not there.</summary>
    [Fact]
    public void EveryWrittenTalkCanBePlayed()
    {
        using var player = new TestPlayer();
        var game = player.Game;
        Scenes.Source = new SceneFiles();
        var files = Directory.GetFiles(ContentFolder.PathOf("scenes"), "*.talk.txt");
        Assert.NotEmpty(files);
        foreach (var file in files)
        {
            var scene = Path.GetFileName(file)[..^".talk.txt".Length];
            game.OpenScene(scene);
            var talks = ZyrelTranscriptHelper.ReadFromFile(file).Transcripts;
            Check(talks);
            foreach (var translation in Directory.GetFiles(ContentFolder.PathOf("text"), $"{scene}.talk.txt", SearchOption.AllDirectories))
            {
                var translated = ZyrelTranscriptHelper.ReadFromFile(translation).Transcripts;
                Assert.Subset(talks.Keys.ToHashSet(), translated.Keys.ToHashSet());
                Check(translated);
            }
        }
        Assert.Empty(game.Errors);
        Assert.DoesNotContain(game.Lines, line => line.Text.Contains("KeyNotFound") || line.Text.Contains("Invalid ParamFloat"));
    }

    private static void Check(IReadOnlyDictionary<string, string> talks)
    {
        foreach (var script in talks.Values)
        {
            var builder = new DialogueActBuilder();
            builder.AppendTranscript(script);
            foreach (var speech in builder.BuildAllActs().SelectMany(act => act.speeches).Where(speech => speech is { extraInfo: null, IsVirtual: false }))
                foreach (var line in speech.IsSingle ? [new() { key = speech.targetObjectKey ?? "nobody", line = speech.lineText }] : speech.lines)
                {
                    SceneObjectDictionary.Instance!.GetSceneObject(line.key);
                    _ = DialogueLineInstructionBuilder.GetInstructionsFromLine(line.line).ToArray();
                }
        }
    }
}
