using static Zyrel.Sounds.Instruments;
using static Zyrel.Sounds.Things;

namespace Zyrel.Sounds;

/// <summary>What is heard between nineteen to ten and nine minutes to: out at sea, down the speaking tube, and at the lamp.</summary>
public static class LastHours
{
    /// <summary>The horn of the Sprat. It says one thing, twice, and the sea says it again.</summary>
    public static Tape Horn()
    {
        var call = new Tape(2.6).Add(0, 0.5, Brass(0.5)).Add(0.62, 1.7, Brass(1.7));
        return new Tape(4.2).Add(call).Add(call.LowPass(900), 0.9, 0.22).Add(call, 1.6, 0.1).LowPass(2600);
    }

    /// <summary>A boat finds out that it is not a window.</summary>
    public static Tape Rock() => new Tape(1.4)
        .Add(Hit(board, 0.62, 14, 301)).Add(Hit(board, 0.8, 20, 302), 0.05, 0.6).Add(Hit(box, 0.5, 26, 303), 0.09, 0.4)
        .Add(Tape.Noise(0.9, 304).Band(160, 900).Shape(time => 0.5 * Swell(time / 0.08) * Swell((0.9 - time) / 0.6) * (0.6 + 0.4 * Sin(2 * PI * 17 * time))), 0.16)
        .LowPass(2200);

    /// <summary>A spoon goes round a bowl, and comes to the end of it.</summary>
    public static Tape Spoon()
    {
        var bowl = new Tape(1.5);
        foreach (var (at, tune, size) in new[] { (0.0, 1.0, 0.7), (0.34, 1.06, 1.0), (0.58, 1.03, 0.5), (1.0, 0.94, 0.8) })
            bowl.Add(at, 0.5, time => size * Ring(iron, 0.86 * tune, 24)(time) * Swell((0.5 - time) / 0.2));
        return bowl.Add(Rustle(1, 310, 1200, 3600), 0, 0.08).LowPass(4200);
    }

    /// <summary>Somebody got up faster than his bench.</summary>
    public static Tape Bench() => new Tape(1.1)
        .Add(Hit(board, 0.7, 16, 320)).Add(Hit(board, 0.95, 22, 321), 0.17, 0.8).Add(Hit(box, 0.7, 34, 322), 0.2, 0.5)
        .Add(Hit(board, 0.8, 30, 323), 0.34, 0.35).Add(Hit(board, 0.85, 40, 324), 0.43, 0.15).LowPass(2400);

    /// <summary>The pail goes after it, and takes longer to say so.</summary>
    public static Tape Pail()
    {
        var pail = new Tape(2.2);
        // Each time it falls less far.
        var (at, size) = (0.0, 1.0);
        for (var pause = 0.42; pause > 0.03; pause *= 0.74, size *= 0.8)
        {
            var (tune, loud) = (0.30 + 0.02 * (int)(at * 7 % 3), size);
            pail.Add(at, 0.7, time => loud * Ring(iron, tune, 11)(time) * Swell((0.7 - time) / 0.3)).Add(Hit(box, 0.9, 50, 330), at, 0.4 * size);
            at += pause;
        }
        return pail.LowPass(3400);
    }

    /// <summary>No bigger than a crumb.</summary>
    public static Tape Spark()
    {
        var random = new Random(340);
        var crackle = new Tape(0.7);
        for (var i = 0; i < 12; i++)
        {
            var (hertz, size) = (1400 + 2600 * random.NextDouble(), 0.3 + 0.7 * random.NextDouble());
            crackle.Add(0.45 * Pow(random.NextDouble(), 1.6), 0.05, time => size * Min(1, time / 0.0006) * Exp(-time * 170) * Sin(2 * PI * hertz * time));
        }
        return crackle.Add(Rustle(0.5, 341, 1800, 5000), 0, 0.1);
    }

    /// <summary>Somebody blows on it, as softly as one can with all one has.</summary>
    public static Tape Breath() => Tape.Noise(0.8, 350).Band(380, 1700).Shape(time => Swell(time / 0.25) * Swell((0.8 - time) / 0.45));

    /// <summary>The lamp takes a breath of its own, and is there.</summary>
    public static Tape LampLights() => new Tape(2.4)
        .Add(Paper.Sweep(0.5, 140, 620, 360), 0, 0.7)
        .Add(Tape.Noise(2.1, 361).Band(70, 420).Shape(time => Swell(time / 0.07) * Exp(-time * 2.2) * Swell((2.1 - time) / 0.8)), 0.12, 1.6)
        .Add(Hit(board, 0.5, 9, 362), 0.14, 0.6).LowPass(1800);

    /// <summary>One tooth of the great wheel under the lens.</summary>
    public static Tape LensTurns()
    {
        var wheel = new Tape(1.8);
        for (var i = 0; i < 5; i++) wheel.Add(Hit(box, 0.42, 22, 370 + i), 0.32 * i, 0.8).Add(Hit(board, 0.9, 30, 380 + i), 0.32 * i + 0.03, 0.5);
        return wheel.Add(Tape.Noise(1.7, 390).Band(90, 320).Shape(time => 0.3 * Swell(time / 0.3) * Swell((1.7 - time) / 0.4))).LowPass(1500);
    }

    private static Func<double, double> Brass(double seconds) => time =>
    {
        var hertz = Score.HertzOf("F3") * (0.94 + 0.06 * Swell(time / 0.09));
        var sum = 0.0;
        // The harder it is blown, the more there is to be heard of it.
        var force = Swell(time / 0.16) * Swell((seconds - time) / 0.14);
        for (var k = 1; k <= 12; k++) sum += Sin(2 * PI * k * hertz * time) * Exp(-0.3 * (k - 1) / (0.3 + force)) / Sqrt(k);
        return sum * force * (1 + 0.05 * Sin(2 * PI * 5 * time));
    };
}
