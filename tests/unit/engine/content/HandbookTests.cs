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
        using var player = new TestPlayer();
        using var papers = Copy("scenes/hook", "art", "config", "sound", "templates", "text");
        papers.Write("scenes/hook.talk.txt", "=== ZYREL_TRANSCRIPT_RECORD::hook.hook\n>>korrin/auto:1/end\nThe spare lantern.\n=== END ===\n");
        var game = player.Game;
        Scenes.Source = new SceneFiles();
        game.OpenScene("hook");
        game.Run(2);
        Scenes.Find("hook")!.Get<Hotspot>()!.RunUse();
        game.RunSeconds(1.5f);
        Assert.Contains(Scenes.FindAll<DialogueTextBubble>(), bubble => bubble.speechText.Words == "The spare lantern.");
        game.RunSeconds(4);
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
