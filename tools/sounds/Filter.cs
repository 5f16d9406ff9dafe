namespace Zyrel.Sounds;

/// <summary>Parts a sound into what lies above and below a frequency.</summary>
public sealed class Filter(double hertz, int rate)
{
    private readonly double g = Tan(PI * Min(hertz, 0.45 * rate) / rate);
    private double first, second;

    public double Low(double sample) => Pass(sample).Low;
    public double High(double sample) => Pass(sample).High;

    private (double Low, double High) Pass(double sample)
    {
        var high = (sample - (g + Sqrt(2)) * first - second) / (1 + g * (g + Sqrt(2)));
        var band = g * high + first;
        var low = g * band + second;
        first = g * high + band;
        second = g * band + low;
        return (low, high);
    }
}
