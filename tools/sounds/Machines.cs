using static Zyrel.Sounds.Instruments;
using static Zyrel.Sounds.Things;

namespace Zyrel.Sounds;

/// <summary>What rattles: the typewriter, the slide projector, drawers, and the blade in the kitchen.</summary>
public static class Machines
{
    public static Tape TypeBell() => new Tape(1.3)
        .Add(0, 1.3, time => 0.7 * Bell(Score.HertzOf("F6"))(time) * Swell((1.3 - time) / 0.8))
        .Add(Hit(iron, 1.2, 60, 90), 0, 0.12)
        .LowPass(5500);

    /// <summary>The sheet goes in, two clicks further than needed.</summary>
    public static Tape TypeFeed() => Teeth(0.07, [1, 0.8, 0.9, 0.7, 0.8], 91).Add(Rustle(0.3, 92, 900, 3600), 0.02, 0.35);
    public static Tape TypeEject() => Teeth(0.035, [0.4, 0.5, 0.6, 0.7, 0.8, 1], 93).Add(Paper.Sweep(0.3, 600, 1900, 94), 0.1, 0.5);

    /// <summary>The carriage goes all the way home.</summary>
    public static Tape TypeRewind() => new Tape(0.95)
        .Add(Teeth(0.03, [.. Enumerable.Range(0, 17).Select(i => 0.25 + 0.02 * i)], 95))
        .Add(Hit(board, 1.4, 40, 96), 0.53, 0.9).Add(Hit(iron, 0.8, 60, 97), 0.535, 0.15);

    /// <summary>The wheel that turns the other way.</summary>
    public static Tape RatchetBack() => Teeth(0.1, [0.6, 1, 0.85, 0.7], 98);

    public static Tape ProjectorOn() => new Tape(1.2).Add(Latch(99), 0, 0.25).Add(Fan(1.0, 0.15, 1), 0.12);
    public static Tape ProjectorOff() => new Tape(1.3).Add(Latch(100), 0, 0.25).Add(Fan(1.1, 1, 0.1), 0.05);

    /// <summary>One slide falls out of the light, the next one falls in.</summary>
    public static Tape ProjectorSlide() => new Tape(0.6)
        .Add(Ratchet(101), 0, 0.8).Add(Paper.Sweep(0.16, 500, 1200, 102), 0.05, 0.4)
        .Add(Hit(box, 0.9, 55, 103), 0.2).Add(Hit(box, 1.3, 80, 104), 0.27, 0.4);

    /// <summary>A fan, a lamp, and a film of dust. It hums in B flat, like everything here.</summary>
    public static Tape ProjectorLoop()
    {
        const double length = 4;
        var hertz = Round(Score.HertzOf("Bb2") * length) / length;
        var fan = Tape.Noise(length, 105, 16000, true).Band(250, 1300).Shape(time => 0.35 + 0.08 * Sin(2 * PI * 11 * time));
        return fan.Add(0, length, time => 0.05 * Sin(2 * PI * hertz * time) + 0.03 * Sin(4 * PI * hertz * time));
    }

    public static Tape Drawer(bool opens) => new Tape(0.85)
        .Add(Paper.Sweep(0.5, opens ? 180 : 420, opens ? 420 : 180, 106), 0, 0.9)
        .Add(Hit(board, opens ? 1.1 : 0.85, 26, 107), opens ? 0.46 : 0.4, opens ? 0.5 : 1)
        .Add(Hit(iron, 0.7, 50, 108), opens ? 0.03 : 0.43, 0.1);

    /// <summary>A thin blade on its hinge: up it sings higher.</summary>
    public static Tape Blade(bool goesUp) => new Tape(0.7)
        .Add(0, 0.7, time => 0.35 * Ring(iron, goesUp ? 0.95 : 0.75, 8)(time) * Swell((0.7 - time) / 0.3))
        .Add(Paper.Sweep(0.16, goesUp ? 700 : 1800, goesUp ? 1900 : 700, 109), 0, 0.4)
        .Add(Hit(box, goesUp ? 1.4 : 1, 70, 110), 0.1, 0.5)
        .LowPass(5500);

    /// <summary>A lock that has waited long to be asked properly.</summary>
    public static Tape Lock() => new Tape(1.4)
        .Add(Teeth(0.12, [0.7, 0.8, 1], 111)).Add(Latch(112), 0.42, 0.5).Add(Hit(board, 0.8, 20, 113), 0.56, 0.25)
        .Add(0.6, 0.8, time => 0.2 * Bell(Score.HertzOf("Bb4"))(time) * Swell((0.8 - time) / 0.5));

    /// <summary>Four wheels of figures go round.</summary>
    public static Tape Roll()
    {
        var wheels = new Tape(1.2, isRound: true);
        for (var i = 0; i < 12; i++) wheels.Add(Ratchet(190 + i), 0.1 * i + 0.012 * (i % 3), 0.8 + 0.2 * (i % 2));
        return wheels;
    }

    /// <summary>Machines under dust sheets turn over in their sleep: now and then a spring settles.</summary>
    public static Tape Springs()
    {
        var sleep = new Tape(23, 16000, isRound: true);
        var random = new Random(200);
        foreach (var at in new[] { 1.2, 4.9, 5.3, 10.6, 15.1, 18.7, 19.1, 19.4 })
        {
            var (hertz, force) = (190 + 260 * random.NextDouble(), 0.4 + 0.6 * random.NextDouble());
            // A coil sings lower while it comes to rest, and shivers.
            sleep.Add(at, 1.4, time => force * Exp(-time * 4.5) * Swell(time / 0.003) * Swell((1.4 - time) / 0.4)
                * Sin(2 * PI * hertz * time + 5 * Exp(-time * 6) * Sin(2 * PI * 23 * time)));
            sleep.Add(at, 0.2, time => 0.3 * force * Ring(box, 1.4, 70)(time));
        }
        return sleep.LowPass(2200).Room(0.4, 1.6);
    }

    private static Tape Fan(double seconds, double from, double to) => Tape.Noise(seconds, 114).Band(250, 1300)
        .Shape(time => 0.5 * double.Lerp(from, to, Swell(time / seconds)) * Swell(time / 0.1) * Swell((seconds - time) / 0.3));

    private static Tape Teeth(double every, double[] forces, int seed)
    {
        var teeth = new Tape(0.35 + every * forces.Length);
        for (var i = 0; i < forces.Length; i++) teeth.Add(Ratchet(seed + i), every * i, forces[i]);
        return teeth;
    }
}
