using System.Runtime.InteropServices;
using SkiaSharp;

namespace Zyrel.Engine;

/// <summary>What tells one glyph from another. The shift is the quarter of a pixel that it begins at.</summary>
internal readonly record struct GlyphKey(Letter Letter, float Size, bool IsSlanted, int Shift);

/// <summary>The picture of one letter at one size, with a clear rim of one pixel.</summary>
internal sealed unsafe class Glyph
{
    public Glyph(GlyphKey key)
    {
        using var font = key.Letter.Face.At(key.Size, key.IsSlanted);
        Span<ushort> numbers = stackalloc ushort[key.Letter.Count];
        numbers.Fill(key.Letter.Number);
        font.MeasureText(numbers, out var bounds);
        var shift = key.Shift / 4f;
        var (left, top) = ((int)MathF.Floor(bounds.Left + shift) - 1, (int)MathF.Floor(bounds.Top) - 1);
        var (right, bottom) = ((int)MathF.Ceiling(bounds.Right + shift) + 1, (int)MathF.Ceiling(bounds.Bottom) + 1);
        (Left, Bottom, Width, Height) = (left, -bottom, right - left, bottom - top);
        Coverage = new byte[Width * Height];

        using var text = SKTextBlob.Create(MemoryMarshal.AsBytes(numbers), SKTextEncoding.GlyphId, font);
        if (text is null) return;
        fixed (byte* pixels = Coverage)
        {
            using var surface = SKSurface.Create(new SKImageInfo(Width, Height, SKColorType.Alpha8), (nint)pixels, Width);
            using var paint = new SKPaint { IsAntialias = true };
            // Textures count their rows from below.
            surface.Canvas.Scale(1, -1);
            surface.Canvas.DrawText(text, shift - left, -bottom, paint);
        }
    }

    /// <summary>From the pen to the lower left corner.</summary>
    public int Left { get; }
    public int Bottom { get; }
    public int Width { get; }
    public int Height { get; }

    /// <summary>One byte a pixel, lowest row first.</summary>
    public byte[] Coverage { get; }

    /// <summary>Where it lies in which edition of the texture.</summary>
    public int X { get; set; }
    public int Y { get; set; }
    public int Edition { get; set; }
}
