namespace Zyrel.Engine;

/// <summary>The usual ways to get from 0 to 1, by the names that content files use.</summary>
public static class Eases
{
    public static readonly Curve Linear = new(new CurveKey(0, 0, 1, 1), new CurveKey(1, 1, 1, 1));
    public static readonly Curve Smooth = new(new CurveKey(0, 0), new CurveKey(1, 1));
    public static readonly Curve Instant = new(new CurveKey(0, 1));

    /// <summary>Stays where it is until the end.</summary>
    public static readonly Curve Hold = new(new CurveKey(0, 0));

    private static readonly Dictionary<string, Curve> named = new(StringComparer.OrdinalIgnoreCase)
    {
        ["linear"] = Linear,
        ["smooth"] = Smooth,
        ["instant"] = Instant,
        ["hold"] = Hold,
        ["elasticOut"] = Curve.Of(static t =>
            t is 0 or 1 ? t : MathF.Pow(2, -10 * t) * MathF.Sin((t * 10 - 0.75f) * MathF.Tau / 3) + 1, 48),
        ["shake"] = Curve.Of(static t => MathF.Sin(t * MathF.Tau * 4) * (1 - t), 48),
    };

    static Eases()
    {
        AddFamily("sine", static t => 1 - MathF.Cos(t * MathF.PI / 2));
        AddFamily("cubic", static t => t * t * t);
        AddFamily("quart", static t => t * t * t * t);
        AddFamily("expo", static t => t == 0 ? 0 : MathF.Pow(2, 10 * t - 10));
        AddFamily("overshoot", static t => t * t * (2.70158f * t - 1.70158f));
    }

    public static IEnumerable<string> Names => named.Keys;

    /// <summary>The ease with this name, such as "cubicOut"; null when there is none.</summary>
    public static Curve? Find(string name) => named.GetValueOrDefault(name);

    private static void AddFamily(string name, Func<float, float> slowStart)
    {
        named[name + "In"] = Curve.Of(slowStart);
        named[name + "Out"] = Curve.Of(t => 1 - slowStart(1 - t));
        named[name + "InOut"] = Curve.Of(t => t < 0.5f ? slowStart(2 * t) / 2 : 1 - slowStart(2 - 2 * t) / 2);
    }
}
