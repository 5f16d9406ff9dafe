using System.Runtime.InteropServices;

namespace Zyrel.Engine;

/// <summary>A texture filled with glyphs in rows of similar height.</summary>
internal sealed class GlyphSheet(int height)
{
    public const int MaxHeight = 4096;
    private const int Width = 2048;

    private sealed record Row(int Y, int Height)
    {
        public int Used { get; set; }
    }

    private readonly List<Row> rows = [];
    private uint[] pixels = [];
    private int used;

    public Texture Texture { get; } = new(Width, height) { CanChange = true };

    /// <summary>False when there is no room left.</summary>
    public bool TryAdd(Glyph glyph)
    {
        if (FindRow(glyph) is not { } row) return false;
        (glyph.X, glyph.Y) = (row.Used, row.Y);
        row.Used += glyph.Width;
        Texture.Write(glyph.X, glyph.Y, glyph.Width, glyph.Height, White(glyph));
        return true;
    }

    private Row? FindRow(Glyph glyph)
    {
        foreach (var row in rows)
            if (glyph.Height <= row.Height && row.Height <= glyph.Height * 5 / 4 + 2 && row.Used + glyph.Width <= Width)
                return row;
        if (used + glyph.Height > Texture.Height || glyph.Width > Width) return null;
        var added = new Row(used, Math.Min(glyph.Height + 2, Texture.Height - used));
        used += added.Height;
        rows.Add(added);
        return added;
    }

    // White, multiplied by alpha: the same byte four times.
    private ReadOnlySpan<byte> White(Glyph glyph)
    {
        var coverage = glyph.Coverage;
        if (pixels.Length < coverage.Length) pixels = new uint[coverage.Length];
        for (var i = 0; i < coverage.Length; i++) pixels[i] = coverage[i] * 0x01010101u;
        return MemoryMarshal.AsBytes(pixels.AsSpan(0, coverage.Length));
    }
}
