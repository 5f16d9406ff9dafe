namespace Zyrel.Sounds;

/// <summary>How loud people find a sound, in LUFS, measured as broadcasters do.</summary>
public static class Loudness
{
    private const double Silence = -70;

    /// <summary>The loudness of a whole sound. Quiet stretches do not count; one channel alone is heard on both sides.</summary>
    public static double Of(int rate, params float[][] channels)
    {
        var weighted = channels.Select(channel => Weigh(channel, rate)).ToArray();
        if (weighted.Length == 1) weighted = [weighted[0], weighted[0]];

        // Blocks of 0.4 seconds, each overlapping the next by three quarters.
        var (block, step) = ((int)(0.4 * rate), (int)(0.1 * rate));
        var energies = new List<double>();
        for (var start = 0; start == 0 || start + block <= weighted[0].Length; start += step)
            energies.Add(weighted.Sum(channel => channel.Skip(start).Take(block).Sum(sample => sample * sample)) / block);

        var heard = energies.Where(energy => Level(energy) > Silence).ToList();
        if (heard.Count == 0) return Silence;
        var threshold = Level(heard.Average()) - 10;
        return Level(heard.Where(energy => Level(energy) > threshold).Average());
    }

    private static double Level(double energy) => -0.691 + 10 * Log10(Max(energy, 1e-12));

    /// <summary>The ear is deaf to rumble, and the head makes high tones louder.</summary>
    private static double[] Weigh(float[] samples, int rate)
    {
        var shelf = Shelf(rate);
        var rumble = Rumble(rate);
        return [.. samples.Select(sample => rumble(shelf(sample)))];
    }

    private static Func<double, double> Shelf(int rate)
    {
        var k = Tan(PI * 1681.974450955533 / rate);
        var q = 0.7071752369554196;
        var high = Pow(10, 3.999843853973347 / 20);
        var band = Pow(high, 0.4996667741545416);
        return Biquad(high + band * k / q + k * k, 2 * (k * k - high), high - band * k / q + k * k, k, q);
    }

    private static Func<double, double> Rumble(int rate)
    {
        var k = Tan(PI * 38.13547087602444 / rate);
        var q = 0.5003270373238773;
        var scale = 1 + k / q + k * k;
        return Biquad(scale, -2 * scale, scale, k, q);
    }

    private static Func<double, double> Biquad(double b0, double b1, double b2, double k, double q)
    {
        var scale = 1 + k / q + k * k;
        var (a1, a2) = (2 * (k * k - 1) / scale, (1 - k / q + k * k) / scale);
        var (first, second) = (0.0, 0.0);
        return sample =>
        {
            var result = b0 / scale * sample + first;
            first = b1 / scale * sample - a1 * result + second;
            second = b2 / scale * sample - a2 * result;
            return result;
        };
    }
}
