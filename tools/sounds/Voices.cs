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

    /// <summary>The old fog whistle: it has to breathe in first, and is heard from everywhere.</summary>
    public static Tape FogWhistle()
    {
        var breath = Tape.Noise(3.6, 61).Band(260, 900).Shape(time => 0.22 * Swell(time / 0.5) * Swell((3.2 - time) / 1.1));
        var howl = new Tape(5.4)
            .Add(Say(3.2, time => 174 * (0.9 + 0.1 * Swell(time / 0.6)) - 16 * Swell((time - 2.3) / 0.9), 390, 0.8, time => Swell(time / 0.4) * Swell((3.2 - time) / 0.9)), 0.2)
            .Add(breath);
        return new Tape(5.4).Add(howl).Add(howl, 0.55, 0.4).Add(howl, 1.2, 0.2).LowPass(1500);
    }

    /// <summary>Gulls who wait for a ferry. They are not angry yet.</summary>
    public static Tape Gulls()
    {
        const double length = 17;
        var flock = new Tape(length, isRound: true);
        var random = new Random(41);
        for (var i = 0; i < 26; i++)
        {
            var (at, tune, size) = (0.1 + (length - 1.1) * random.NextDouble(), 0.85 + 0.4 * random.NextDouble(), 0.15 + 0.5 * random.NextDouble());
            for (var call = 0; call < 1 + i % 3; call++) flock.Add(GullCall(tune), at + 0.27 * call, size);
        }
        return flock.LowPass(3000).AtRate(16000);
    }

    /// <summary>Gulls on a roof who have been spoken to in a tone they do not care for.</summary>
    public static Tape OffendedGulls()
    {
        var flock = new Tape(3.4);
        var random = new Random(42);
        for (var i = 0; i < 14; i++)
        {
            var (at, tune, size) = (1.5 * Pow(random.NextDouble(), 1.6), 0.8 + 0.45 * random.NextDouble(), 0.3 + 0.5 * random.NextDouble());
            for (var call = 0; call < 2 + i % 4; call++) flock.Add(GullCall(tune * (1 - 0.04 * call)), at + 0.23 * call, size);
        }
        return flock.LowPass(1900).Room(0.25);
    }

    /// <summary>A tin whistle, one short clear note: F, like the kettle.</summary>
    public static Tape TinWhistle() => new Tape(1.5)
        .Add(0, 0.62, Whistle(Score.HertzOf("F6"), 0.62))
        .Add(Tape.Noise(0.07, 62).Band(2500, 7000).Shape(time => 0.5 * Swell(time / 0.01) * Swell((0.07 - time) / 0.05)))
        .Room(0.3);

    private static Tape GullCall(double tune) => Say(0.2, time => tune * (640 - 900 * time + 120 * Sin(PI * time / 0.2)), 1500, 0.5,
        time => Swell(time / 0.03) * Swell((0.2 - time) / 0.12));

    /// <summary>Good evening, Zyrel. He has slept, and has not come to the full stop yet.</summary>
    public static Tape GoodEvening()
    {
        const double length = 12;
        var talk = new Tape(length, isRound: true);
        var random = new Random(16);
        for (var at = 0.0; at < length - 0.2; at += 0.13 + 0.09 * random.NextDouble())
        {
            var (tune, mouth) = (118 + 26 * Sin(2 * PI * at / 3) + 12 * random.NextDouble(), 450 + 500 * random.NextDouble());
            talk.Add(Say(0.17, time => tune - 60 * time, mouth, 0.6, time => Swell(time / 0.03) * Swell((0.17 - time) / 0.08)), at, 0.6 + 0.4 * random.NextDouble());
        }
        return talk.Band(300, 2400).AtRate(16000);
    }

    /// <summary>A small cough, behind a glove.</summary>
    public static Tape Cough() => Say(0.24, time => 150 - 180 * time, 560, 0.9, time => Swell(time / 0.015) * Exp(-time * 14))
        .Add(Tape.Noise(0.24, 242).Band(400, 1800).Shape(time => 0.8 * Swell(time / 0.01) * Exp(-time * 18))).AtRate(16000);

    /// <summary>One short bleat. Hobnail has his mouth full.</summary>
    public static Tape Bleat() =>
        Say(0.62, time => 262 - 40 * time, 820, 0.5, time => Swell(time / 0.04) * Swell((0.62 - time) / 0.25) * (0.6 + 0.4 * Sin(2 * PI * 11 * time))).LowPass(2600);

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

    /// <summary>Somebody breathes into the other end of a long brass tube.</summary>
    public static Tape TubeBreath() => new Tape(1.4).Add(Tape.Noise(1.3, 133).Band(260, 900).Shape(time =>
        Swell(time / 0.45) * Swell((1.3 - time) / 0.7) * (0.8 + 0.2 * Sin(2 * PI * 5 * time)))).LowPass(1600);
}
