using System.Collections.Concurrent;

namespace Zyrel.Engine;

/// <summary>The glyphs drawn so far, in one texture for all texts.</summary>
public static class Glyphs
{
    /// <summary>A sheet that lasts for so many seconds is large enough.</summary>
    private const double LongEnough = 300;

    private static readonly ConcurrentDictionary<GlyphKey, Glyph> known = new();
    private static GlyphSheet sheet = new(1024);
    private static int edition = 1;
    private static double renewedAt;

    internal static Texture Texture => sheet.Texture;

    /// <summary>Draws in the background what these texts will need, so that showing them costs nothing.</summary>
    public static Task Prepare(IEnumerable<string> texts, TextSettings settings)
    {
        string[] all = [.. texts];
        return Background.Run(() =>
        {
            var layout = new TextLayout();
            foreach (var text in all) layout.Lay(text, settings);
            return all.Length;
        }, static _ => { });
    }

    /// <summary>The picture of a letter; any thread may ask.</summary>
    internal static Glyph Get(GlyphKey key) => known.TryGetValue(key, out var glyph) ? glyph : known[key] = new(key);

    /// <summary>Brings glyphs into the texture, on the main thread.</summary>
    internal static void Show(List<Glyph> glyphs)
    {
        for (var tries = 0; tries < 4 && !TryShow(glyphs); tries++) Renew();
    }

    private static bool TryShow(List<Glyph> glyphs)
    {
        foreach (var glyph in glyphs)
        {
            if (glyph.Edition == edition) continue;
            if (!sheet.TryAdd(glyph)) return false;
            glyph.Edition = edition;
        }
        return true;
    }

    // What is still shown comes back by itself; the rest was from scenes and window sizes long gone.
    private static void Renew()
    {
        var old = sheet.Texture;
        // Texts painted earlier in this frame still need it.
        Background.Post(old.Dispose);
        sheet = new(Clock.RealTime - renewedAt > LongEnough ? old.Height : Math.Min(old.Height * 2, GlyphSheet.MaxHeight));
        renewedAt = Clock.RealTime;
        known.Clear();
        edition++;
        Text.RedrawAll();
    }
}
