namespace Zyrel.Benchmarks;

/// <summary>A page of Chinese whose glyphs are known.</summary>
internal static class TextWork
{
    private static readonly string page = string.Concat(Enumerable.Range(0, 300).Select(i => (char)('一' + i * 7)));

    public static Action PrepareLayout()
    {
        var layout = new TextLayout();
        var settings = new TextSettings { Extents = new(600, 400) };
        return () => layout.Lay(page, settings);
    }

    /// <summary>What every new letter of a typed text costs: the quads, never the layout.</summary>
    public static Action PrepareTyping()
    {
        var thing = new SceneObject("Text");
        thing.UseRect().Size = new(600, 400);
        var text = thing.Add<Text>(text => text.Words = page);
        return () =>
        {
            text.MarkMeshStale();
            _ = text.Mesh;
        };
    }
}
