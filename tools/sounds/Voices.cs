using static Zyrel.Sounds.Instruments;

namespace Zyrel.Sounds;

/// <summary>Those who have something to say: people, one small tick for each letter, and the hen.</summary>
public static class Voices
{
    /// <summary>A soft syllable without a word. The game plays it higher or lower for each speaker.</summary>
    public static Tape Tick(int seed)
    {
        var hertz = 262 * Pow(2, (seed % 4 - 1.5) / 12);
        var mouth = 620 + 90 * (seed % 3);
        return Say(0.075, _ => hertz, mouth, 0.7, time => Swell(time / 0.008) * Exp(-time * 38) * Swell((0.075 - time) / 0.02)).LowPass(2400);
    }

    public static Tape Cluck()
    {
        var hen = new Tape(0.75);
        foreach (var (at, tune, volume) in new[] { (0.0, 1.0, 0.7), (0.21, 1.06, 1.0), (0.47, 0.94, 0.6) })
            hen.Add(Say(0.13, time => tune * (430 + 260 * Sin(PI * time / 0.13)), 1050, 0.6,
                time => Swell(time / 0.012) * Swell((0.13 - time) / 0.09)), at, volume);
        return hen.LowPass(3600);
    }

    /// <summary>A hen that would rather not. It ends in a sigh.</summary>
    public static Tape SleepyCluck() => new Tape(1.7)
        .Add(Say(1.05, time => 400 - 110 * time + 14 * Sin(2 * PI * 5 * time), 760, 0.45, time =>
            Swell(time / 0.18) * Swell((1.05 - time) / 0.5) * (0.62 + 0.38 * Sin(2 * PI * 17 * time))))
        .Add(Tape.Noise(0.6, 31).Band(500, 1500).Shape(time => 0.1 * Swell(time / 0.2) * Swell((0.6 - time) / 0.4)), 1.05)
        .LowPass(2600);

    /// <summary>A throat that hums and a mouth that lets some of it out.</summary>
    private static Tape Say(double seconds, Func<double, double> hertz, double mouth, double openness, Func<double, double> volume)
    {
        var tape = new Tape(seconds);
        var turn = 0.0;
        return tape.Add(0, seconds, time =>
        {
            turn += hertz(time) / tape.Rate;
            var sum = 0.0;
            for (var k = 1; k <= 8; k++)
            {
                var off = (k * hertz(time) - mouth) / (mouth * openness);
                sum += Sin(2 * PI * k * turn) * (0.25 / k + 1 / (1 + 4 * off * off)) / Sqrt(k);
            }
            return sum * volume(time);
        });
    }
}
