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
    private byte[] pixels = [];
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

    private ReadOnlySpan<byte> White(Glyph glyph)
    {
        var size = glyph.Coverage.Length * 4;
        if (pixels.Length < size) pixels = new byte[size];
        for (var y = 0; y < glyph.Height; y++)
        {
            var from = glyph.Coverage.AsSpan((glyph.Height - 1 - y) * glyph.Width, glyph.Width);
            var to = pixels.AsSpan(y * glyph.Width * 4);
            for (var x = 0; x < glyph.Width; x++) to.Slice(x * 4, 4).Fill(from[x]);
        }
        return pixels.AsSpan(0, size);
    }
}
