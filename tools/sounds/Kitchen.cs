using static Zyrel.Sounds.Instruments;
using static Zyrel.Sounds.Things;

namespace Zyrel.Sounds;

/// <summary>What a fire and a spoon have to say.</summary>
public static class Kitchen
{
    /// <summary>Something falls into the soup.</summary>
    public static Tape Put() => new Tape(0.6)
        .Add(0, 0.3, time => Swell(time / 0.01) * Exp(-time * 16) * Sin(2 * PI * (210 + 900 * time) * time))
        .Add(0.12, 0.2, time => 0.4 * Swell(time / 0.01) * Exp(-time * 26) * Sin(2 * PI * (380 + 1400 * time) * time))
        .Add(Tape.Noise(0.4, 120).Band(500, 2200).Shape(time => 0.4 * Swell(time / 0.02) * Exp(-time * 11) * Swell((0.4 - time) / 0.1)));

    /// <summary>The spoon meets the pot, and both are pleased.</summary>
    public static Tape Hit() => new Tape(0.8)
        .Add(0, 0.8, time => Ring(iron, 0.42, 9)(time) * Swell((0.8 - time) / 0.3))
        .Add(Things.Hit(board, 1.2, 35, 121), 0, 0.6).LowPass(3600);

    /// <summary>It hisses, and the tuba is sorry.</summary>
    public static Tape Bad() => new Tape(1.3)
        .Add(Tape.Noise(1, 122).Band(900, 3500).Shape(time => 0.25 * Swell(time / 0.05) * Exp(-time * 4) * Swell((1 - time) / 0.3)))
        .Add(0.12, 0.4, Tuba(Score.HertzOf("Db3"), 0.4)).Add(0.5, 0.7, Tuba(Score.HertzOf("A2"), 0.8));

    /// <summary>The flame stands up to see who is there.</summary>
    public static Tape Flare() => new Tape(1.2)
        .Add(Paper.Sweep(1.0, 160, 700, 123), 0, 1.2)
        .Add(Tape.Noise(1.1, 124).Band(120, 600).Shape(time => Swell(time / 0.12) * Exp(-time * 3.5) * (0.8 + 0.2 * Sin(2 * PI * 13 * time)) * Swell((1.1 - time) / 0.3)));

    /// <summary>Driftwood burns and tells of its journey, one crack at a time.</summary>
    public static Tape Fire()
    {
        const double length = 9;
        var random = new Random(125);
        var fire = Tape.Noise(length, 126, 16000, true).Band(90, 420)
            .Shape(time => 0.3 * (1 + 0.3 * Sin(2 * PI * 4 * time / length) + 0.2 * Sin(2 * PI * 11 * time / length)));
        for (var crack = 0; crack < 70; crack++)
        {
            var (size, hertz) = (Pow(random.NextDouble(), 3), 700 + 1700 * random.NextDouble());
            fire.Add(length * random.NextDouble(), 0.05, time => (0.15 + 0.9 * size) * Min(1, time / 0.0006) * Exp(-time * (420 - 260 * size)) * Sin(2 * PI * hertz * time));
        }
        return fire.LowPass(4200);
    }

    /// <summary>A piece of wood arrives, and the fire moves over.</summary>
    public static Tape Log()
    {
        var log = new Tape(1).Add(Things.Hit(board, 0.9, 22, 127)).Add(Things.Hit(board, 1.15, 30, 128), 0.09, 0.5)
            .Add(Paper.Sweep(0.6, 260, 900, 129), 0.08, 0.5);
        foreach (var (at, hertz) in new[] { (0.12, 1300.0), (0.17, 2100), (0.26, 900), (0.31, 1800), (0.45, 1500), (0.62, 2300) })
            log.Add(at, 0.05, time => 0.8 * Min(1, time / 0.0006) * Exp(-time * 240) * Sin(2 * PI * hertz * time));
        return log.LowPass(4200);
    }
}
