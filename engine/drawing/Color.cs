using System.Globalization;

namespace Zyrel.Engine;

/// <summary>A colour with parts from 0 to 1; alpha is not multiplied in.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(1, 1, 1, 0);

    /// <summary>Reads "#1E2A36" or, with alpha, "#1E2A36C0"; null for anything else.</summary>
    public static Color? Parse(string text)
    {
        if (text.Length is not (7 or 9) || text[0] != '#') return null;
        if (!uint.TryParse(text.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var bits)) return null;
        if (text.Length == 7) bits = bits << 8 | 0xFF;
        return new((bits >> 24) / 255f, (bits >> 16 & 0xFF) / 255f, (bits >> 8 & 0xFF) / 255f, (bits & 0xFF) / 255f);
    }

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color Mix(Color from, Color to, float part) =>
        new(from.R + (to.R - from.R) * part, from.G + (to.G - from.G) * part,
            from.B + (to.B - from.B) * part, from.A + (to.A - from.A) * part);

    public Vector4 ToVector() => new(R, G, B, A);

    public Color Fade(float alpha) => this with { A = alpha };

    /// <summary>Hue, saturation and brightness, each from 0 to 1.</summary>
    public (float Hue, float Saturation, float Value) ToHsv()
    {
        var max = Math.Max(R, Math.Max(G, B));
        var span = max - Math.Min(R, Math.Min(G, B));
        if (span == 0) return (0, 0, max);
        var hue = max == R ? (G - B) / span : max == G ? 2 + (B - R) / span : 4 + (R - G) / span;
        return ((hue / 6 + 1) % 1, span / max, max);
    }

    public static Color FromHsv(float hue, float saturation, float value, float alpha = 1)
    {
        float Part(float shift)
        {
            var place = (shift + hue * 6) % 6;
            return value - value * saturation * Math.Clamp(Math.Min(place, 4 - place), 0, 1);
        }
        return new(Part(5), Part(3), Part(1), alpha);
    }
}
