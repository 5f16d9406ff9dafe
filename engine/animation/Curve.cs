namespace Zyrel.Engine;

/// <summary>One point of a curve, with how steeply the curve arrives there and leaves.</summary>
public readonly record struct CurveKey(float Time, float Value, float SlopeIn = 0, float SlopeOut = 0);

/// <summary>How one number follows another, mostly a value over time: a smooth line through keys, level outside them.</summary>
public sealed class Curve(params CurveKey[] keys)
{
    public IReadOnlyList<CurveKey> Keys => keys;

    public float At(float time)
    {
        if (keys.Length == 0) return 0;
        var next = 0;
        while (next < keys.Length && keys[next].Time <= time) next++;
        if (next == 0) return keys[0].Value;
        if (next == keys.Length) return keys[^1].Value;

        var (from, to) = (keys[next - 1], keys[next]);
        var span = to.Time - from.Time;
        var t = (time - from.Time) / span;
        var (square, cube) = (t * t, t * t * t);
        return from.Value * (2 * cube - 3 * square + 1) + to.Value * (3 * square - 2 * cube)
             + span * (from.SlopeOut * (cube - 2 * square + t) + to.SlopeIn * (cube - square));
    }

    /// <summary>Reads the name of an ease, "cubicOut", or keys, each with its time, value and slope: "0 0 0, 0.6 1.2 0, 1 1 0".</summary>
    public static Curve? Parse(string text)
    {
        if (Eases.Find(text) is { } ease) return ease;
        var points = new List<CurveKey>();
        foreach (var key in text.Split(','))
        {
            var numbers = key.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (numbers.Length != 3 || !TryRead(numbers[0], out var time) || !TryRead(numbers[1], out var value)
                || !TryRead(numbers[2], out var slope) || points.Count > 0 && time <= points[^1].Time) return null;
            points.Add(new(time, value, slope, slope));
        }
        return new([.. points]);
    }

    private static bool TryRead(string text, out float number) =>
        float.TryParse(text, System.Globalization.CultureInfo.InvariantCulture, out number);

    /// <summary>A curve through a formula over 0 to 1, ending exactly where the formula ends.</summary>
    public static Curve Of(Func<float, float> formula, int pieces = 24)
    {
        const float Near = 1e-3f;
        var points = new CurveKey[pieces + 1];
        for (var i = 0; i <= pieces; i++)
        {
            var t = (float)i / pieces;
            var slopeIn = (formula(t) - formula(Math.Max(t - Near, 0))) / Near;
            var slopeOut = (formula(Math.Min(t + Near, 1)) - formula(t)) / Near;
            points[i] = new(t, formula(t), slopeIn, slopeOut);
        }
        return new(points);
    }
}
