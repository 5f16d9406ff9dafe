using System.Collections.Concurrent;
using SkiaSharp;

namespace Zyrel.Engine;

/// <summary>A character as one face draws it, or several times the same. The advance is for a size of one pixel.</summary>
internal sealed record Letter(Face Face, ushort Number, float Advance, int Count = 1);

/// <summary>One typeface of the system. What it lacks is borrowed from another.</summary>
internal sealed class Face
{
    /// <summary>What Windows has for Latin text with feet.</summary>
    public const string LatinSerif = "Cambria";

    private const int MeasuringSize = 1000;
    private static readonly ConcurrentDictionary<(string? Family, bool IsBold), Face> open = new();

    private readonly ConcurrentDictionary<int, Letter> letters = new();
    private readonly SKTypeface typeface;
    private readonly bool isBold;
    private Letter? ellipsis;
    private bool hasMissed;

    private Face(string? family, bool isBold)
    {
        typeface = SKFontManager.Default.MatchFamily(family, StyleOf(isBold)) ?? SKTypeface.Default;
        this.isBold = isBold;
    }

    public static Face Open(string? family, bool isBold) =>
        open.GetOrAdd((family, isBold), static key => new(key.Family, key.IsBold));

    public Letter Find(int codePoint) =>
        letters.TryGetValue(codePoint, out var letter) ? letter : letters[codePoint] = Look(codePoint);

    /// <summary>The typeface at a size, ready to measure and draw.</summary>
    public SKFont At(float size, bool isSlanted = false) => new(typeface, size)
    {
        Subpixel = true,
        LinearMetrics = true,
        Edging = SKFontEdging.Antialias,
        Hinting = SKFontHinting.Slight,
        SkewX = isSlanted ? -0.2f : 0,
        Embolden = isBold && typeface.FontWeight < (int)SKFontStyleWeight.SemiBold,
    };

    /// <summary>Finds a mark as Latin text wants it: an ellipsis stands on the line, not in the middle.</summary>
    public Letter FindLatin(int codePoint)
    {
        if (codePoint != '…') return Find(codePoint);
        var point = Find('.');
        return ellipsis ??= point with { Advance = point.Advance * 3, Count = 3 };
    }

    private Letter Look(int codePoint)
    {
        // Its Latin letters are those of a typewriter. The point between Chinese names is its own.
        if (typeface.FamilyName == "SimSun" && codePoint is < 0x250 and not '·') return Open(LatinSerif, isBold).Find(codePoint);
        using var font = At(MeasuringSize);
        var number = font.GetGlyph(codePoint);
        if (number == 0 && Borrow(codePoint) is { } borrowed) return borrowed;
        return new(this, number, font.GetGlyphWidths([number])[0] / MeasuringSize);
    }

    private Letter? Borrow(int codePoint)
    {
        using var other = SKFontManager.Default.MatchCharacter(typeface.FamilyName, StyleOf(isBold), null, codePoint);
        if (other is not null && other.FamilyName != typeface.FamilyName)
            return Open(other.FamilyName, isBold).Find(codePoint);
        if (!hasMissed) Log.Warning($"Fonts: no installed font can draw \"{char.ConvertFromUtf32(codePoint)}\" (U+{codePoint:X4}), and maybe others");
        hasMissed = true;
        return null;
    }

    private static SKFontStyle StyleOf(bool isBold) => isBold ? SKFontStyle.Bold : SKFontStyle.Normal;
}
