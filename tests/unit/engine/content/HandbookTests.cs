using System.Text.RegularExpressions;

namespace Zyrel.Tests;

public partial class HandbookTests
{
    [GeneratedRegex("`content/(\\S+)`\\s+```json\\n(.*?)```", RegexOptions.Singleline)]
    private static partial Regex Example { get; }

    [Fact]
    public void TheExamplesForWritersWork()
    {
        var root = Path.GetDirectoryName(ContentFolder.Root)!;
        using var papers = new Papers();
        foreach (var folder in (string[])["art", "sound"])
            Directory.CreateSymbolicLink(ContentFolder.PathOf(folder), Path.Combine(root, "content", folder));
        foreach (Match example in Example.Matches(File.ReadAllText(Path.Combine(root, "docs", "content.md"))))
            papers.Write(example.Groups[1].Value, example.Groups[2].Value);

        using var game = new TestGame();
        Scenes.Source = new SceneFiles();
        game.OpenScene("pier");
        Assert.Equal("Back at half past nine.", game.Scene.Find("Hud/Note/Words")!.Get<Text>()!.Words);
        Assert.Equal(2, new ConfigSet(typeof(InventoryItem)).FindAll().Count());
        Assert.Empty(game.Errors);
    }
}
