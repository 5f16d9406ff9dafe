using System.Numerics;
using SkiaSharp;

namespace Zyrel.Sounds;

/// <summary>A picture of a sound, for those who want to see what they hear: its shape above, its tones below.</summary>
public static class Portrait
{
    private const int Width = 1200, Height = 640, ShapeHeight = 160;
    private const double Lowest = 40, Highest = 12000;
    private const int Window = 2048;

    public static void Draw(Tape tape, string path)
    {
        using var picture = new SKBitmap(Width, Height);
        var loudest = tape.Samples.Max(Math.Abs);
        for (var x = 0; x < Width; x++)
        {
            var (from, to) = (At(tape, x), Max(At(tape, x) + 1, At(tape, x + 1)));
            var column = tape.Samples.AsSpan(from, Min(to, tape.Samples.Length) - from);
            var height = Enumerable.Max(column.ToArray(), Math.Abs) / loudest * ShapeHeight / 2;
            for (var y = 0; y < ShapeHeight; y++)
                picture.SetPixel(x, y, Abs(y - ShapeHeight / 2) <= height ? SKColors.SteelBlue : SKColors.White);
            DrawTones(picture, x, TonesAt(tape, from), tape.Rate);
        }
        // A line for every octave of A, the brighter one at 440 hertz.
        using var canvas = new SKCanvas(picture);
        for (var hertz = 55.0; hertz < Highest; hertz *= 2)
        {
            using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(hertz == 440 ? 160 : 60)) };
            canvas.DrawLine(0, RowOf(hertz), Width, RowOf(hertz), paint);
        }
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.Create(path);
        picture.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    private static int At(Tape tape, int x) => (int)((long)x * (tape.Samples.Length - 1) / Width);

    private static float RowOf(double hertz) =>
        (float)(Height - (Height - ShapeHeight) * Log(hertz / Lowest) / Log(Highest / Lowest));

    private static void DrawTones(SKBitmap picture, int x, double[] tones, int rate)
    {
        for (var y = ShapeHeight; y < Height; y++)
        {
            var hertz = Lowest * Pow(Highest / Lowest, (double)(Height - y) / (Height - ShapeHeight));
            var index = Min((int)Round(hertz * Window / rate), tones.Length - 1);
            // Black is 90 decibels below full, white is 10.
            var light = hertz * 2 > rate ? 0 : Clamp((20 * Log10(tones[index] + 1e-9) + 90) / 80, 0, 1);
            picture.SetPixel(x, y, new((byte)(255 * light), (byte)(255 * light * light), (byte)(255 * Pow(light, 5) + 40 * Sin(PI * light))));
        }
    }

    private static double[] TonesAt(Tape tape, int middle)
    {
        var part = new Complex[Window];
        for (var i = 0; i < Window; i++)
        {
            var place = middle - Window / 2 + i;
            var sample = (uint)place < (uint)tape.Samples.Length ? tape.Samples[place] : 0;
            part[i] = sample * (0.5 - 0.5 * Cos(2 * PI * i / Window));
        }
        return [.. Transform(part).Take(Window / 2).Select(tone => tone.Magnitude * 4 / Window)];
    }

    /// <summary>The tones in a piece of sound whose length is a power of two.</summary>
    private static Complex[] Transform(Complex[] part)
    {
        if (part.Length == 1) return part;
        var even = Transform([.. part.Where((_, i) => i % 2 == 0)]);
        var odd = Transform([.. part.Where((_, i) => i % 2 == 1)]);
        var half = part.Length / 2;
        var result = new Complex[part.Length];
        for (var i = 0; i < half; i++)
        {
            var turned = odd[i] * Complex.FromPolarCoordinates(1, -2 * PI * i / part.Length);
            (result[i], result[i + half]) = (even[i] + turned, even[i] - turned);
        }
        return result;
    }
}
