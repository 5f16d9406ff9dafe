using System.Text.RegularExpressions;

namespace Zyrel.Tests;

public partial class HandbookTests
{
    [GeneratedRegex("`content/(\\S+)`\\s+```json\\n(.*?)```", RegexOptions.Singleline)]
    private static partial Regex Example { get; }

    /// <summary>A content folder with some examples, and some of the real folders.</summary>
    private static Papers Copy(string examples, params string[] folders)
    {
        var root = Path.GetDirectoryName(ContentFolder.Root)!;
        var papers = new Papers();
        foreach (var folder in folders)
            Directory.CreateSymbolicLink(ContentFolder.PathOf(folder), Path.Combine(root, "content", folder));
        foreach (Match example in Example.Matches(File.ReadAllText(Path.Combine(root, "docs", "content.md"))))
            if (example.Groups[1].Value.Contains(examples)) papers.Write(example.Groups[1].Value, example.Groups[2].Value);
        return papers;
    }

    [Fact]
    public void AHotspotWrittenByHandCanBeUsed()
    {
        using var papers = Copy("scenes/hook", "art", "config");
        using var game = new TestGame();
        Scenes.Source = new SceneFiles();
        game.OpenScene("hook");
        var said = new List<string>();
        void Note(SpeechLine line) => said.Add(line.Text);
        Speech.Started += Note;
        Scenes.Find<Hotspot>()!.RunUse();
        game.RunSeconds(3);
        Speech.Started -= Note;
        Assert.Equal(["The spare lantern."], said);
        Assert.Equal(1.2f, Player.Current!.Transform.Position.Z);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void TheExamplesForWritersWork()
    {
        using var papers = Copy("", "art", "sound");
        using var game = new TestGame();
        Scenes.Source = new SceneFiles();
        game.OpenScene("pier");
        Assert.Equal("Back at half past nine.", game.Scene.Find("Hud/Note/Words")!.Get<Text>()!.Words);
        Assert.Equal(2, new ConfigSet(typeof(InventoryItem)).FindAll().Count());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void TheMarksForWritersAreKnown()
    {
        using var game = new TestGame();
        var handbook = File.ReadAllText(Path.Combine(ContentFolder.Root, "..", "docs", "content.md"));
        var marks = Mark.Matches(handbook);
        Assert.True(marks.Count > 20);
        foreach (Match mark in marks) _ = DialogueLineInstructionBuilder.GetInstructionsFromLine(mark.Groups[1].Value).ToArray();
        Assert.Empty(game.Errors);
    }

    [GeneratedRegex(@"`(\[[^`]+:[^`]*\])`")]
    private static partial Regex Mark { get; }
}
