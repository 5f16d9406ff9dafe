using static Zyrel.Sounds.Instruments;

namespace Zyrel.Sounds;

/// <summary>Things that are touched, stepped on, opened and put down.</summary>
public static class Things
{
    public static readonly double[] board = [92, 171, 263, 388, 560];
    public static readonly double[] box = [240, 415, 690, 1120];
    public static readonly double[] iron = [1130, 1790, 2610, 3720];

    /// <summary>A heel, then the sole, on old boards. Each step finds another board.</summary>
    public static Tape Step(int seed)
    {
        var random = new Random(seed);
        var tune = 0.9 + 0.25 * random.NextDouble();
        var roll = 0.065 + 0.03 * random.NextDouble();
        return new Tape(0.4)
            .Add(Hit(board, tune, 42, seed))
            .Add(Hit(box, tune * 0.8, 70, seed + 20), 0.002, 0.35)
            .Add(Hit(board, tune * 1.25, 55, seed + 50), roll, 0.45)
            .Add(Rustle(0.12, seed, 500, 2200), roll, 0.05)
            .LowPass(2600);
    }

    /// <summary>A heel on stone or tiles, short and a little proud.</summary>
    public static Tape StoneStep(int seed) => new Tape(0.3)
        .Add(Hit(box, 1 + 0.07 * seed, 95, 200 + seed)).Add(Hit(board, 1.5, 70, 210 + seed), 0.004, 0.5)
        .Add(Rustle(0.12, 220 + seed, 900, 3200), 0.06, 0.12).LowPass(3000);

    /// <summary>Grass and gravel give way.</summary>
    public static Tape GardenStep(int seed) => new Tape(0.36)
        .Add(Rustle(0.2, 230 + seed, 500, 3000)).Add(Rustle(0.14, 240 + seed, 700, 3600), 0.11, 0.6)
        .Add(Hit(board, 0.7 + 0.05 * seed, 50, 250 + seed), 0, 0.15);

    /// <summary>Somebody holds the past by its handle, tooth after tooth.</summary>
    public static Tape HoldLoop()
    {
        var teeth = new Tape(2, 24000, true);
        for (var i = 0; i < 16; i++)
            teeth.Add(i * 0.125, 0.1, time => (i % 4 == 0 ? 1 : 0.6) * Ring(box, 2.1 + 0.1 * (i % 4), 95)(time) * Swell((0.1 - time) / 0.05));
        return teeth.LowPass(4000);
    }

    public static Tape ClockLoop()
    {
        var clock = new Tape(2, 24000, true);
        foreach (var (at, tune) in new[] { (0.1, 1.0), (1.1, 0.84) })
            clock.Add(at, 0.2, Ring(box, 2.1 * tune, 75)).Add(at + 0.021, 0.2, time => 0.4 * Ring(box, 2.7 * tune, 110)(time));
        return clock.LowPass(3500);
    }

    /// <summary>It hums in B flat, like the radio. So it never quarrels with the music.</summary>
    public static Tape LampHum()
    {
        // The loop holds whole waves only.
        const double length = 6;
        var hertz = Round(Score.HertzOf("Bb2") * length) / length;
        var hum = new Tape(length, 16000, true).Add(0, length, time =>
        {
            var breath = 1 + 0.12 * Sin(2 * PI * time / length) + 0.06 * Sin(2 * PI * 3 * time / length);
            return breath * (Sin(2 * PI * hertz * time) + 0.4 * Sin(4 * PI * hertz * time) + 0.12 * Sin(8 * PI * hertz * time));
        });
        return hum.Add(Tape.Noise(length, 8, 16000, true).Band(300, 1200), volume: 0.12);
    }

    public static Tape PaperRustle() => Rustle(0.5, 11, 1100, 5200);

    /// <summary>The sheet is lifted, goes over, and lies down.</summary>
    public static Tape PageTurn() => new Tape(0.75)
        .Add(Rustle(0.22, 12, 1300, 5200), 0, 0.5)
        .Add(Tape.Noise(0.4, 13).Band(500, 2600).Shape(time => 0.5 * Swell(time / 0.22) * Swell((0.4 - time) / 0.16)), 0.14)
        .Add(Rustle(0.16, 14, 800, 3800), 0.5, 0.7)
        .Add(Hit(board, 1.3, 45, 15), 0.52, 0.22);

    public static Tape TakeItem() => new Tape(0.7)
        .Add(Rustle(0.14, 16, 700, 3200), 0, 0.25)
        .Add(0.05, 0.6, Note("F4", 0.35, 0.6))
        .Add(0.14, 0.55, Note("Bb4", 0.4, 0.55));

    public static Tape PutOnWood() => new Tape(0.4)
        .Add(Hit(box, 0.8, 48, 17))
        .Add(Hit(box, 0.86, 60, 18), 0.075, 0.3)
        .Add(Hit(box, 0.9, 70, 19), 0.115, 0.12)
        .LowPass(3200);

    /// <summary>Knuckles on a door, once; whoever knocks three times asks three times.</summary>
    public static Tape Knock() => new Tape(0.3).Add(Hit(board, 1.4, 45, 31));

    /// <summary>A lantern hook finds its eye.</summary>
    public static Tape HookClink() => new Tape(1.1)
        .Add(0, 1.1, Ring(iron, 1, 7))
        .Add(0.07, 1, time => 0.6 * Ring(iron, 1.09, 9)(time))
        .Add(Hit(box, 1.2, 60, 20), 0, 0.5)
        .LowPass(4800);

    /// <summary>Two brass tokens fall on a counter, and one has to dance.</summary>
    public static Tape Tokens()
    {
        var tokens = new Tape(0.9).Add(0, 0.8, Ring(iron, 1.5, 15)).Add(Hit(box, 1.3, 70, 26), 0, 0.4);
        foreach (var (at, volume) in new[] { (0.11, 0.7), (0.22, 0.4), (0.29, 0.25), (0.335, 0.15) })
            tokens.Add(at, 0.5, time => volume * Ring(iron, 1.72, 18)(time));
        return tokens.LowPass(6500);
    }

    public static Tape DoorOpen() => new Tape(1.3)
        .Add(Latch(21))
        .Add(Creak(0.85, 34, 52), 0.18, 0.5)
        .Add(Hit(board, 0.9, 20, 22), 1.02, 0.3)
        .LowPass(3000);

    public static Tape DoorClose() => new Tape(1.1)
        .Add(Creak(0.3, 50, 38), 0, 0.35)
        .Add(Hit(board, 0.75, 15, 23), 0.36)
        .Add(Latch(24), 0.42, 0.8)
        .LowPass(3000);

    /// <summary>A letter of a typewriter, which is what the book is answered with.</summary>
    public static Tape TypeKey() => new Tape(0.36)
        .Add(Hit(box, 1.6, 75, 51))
        .Add(Hit(iron, 0.7, 80, 52), 0.006, 0.12)
        .LowPass(4200);

    /// <summary>The long key moves the whole carriage by one tooth.</summary>
    public static Tape TypeSpace() => new Tape(0.42)
        .Add(Hit(box, 0.8, 55, 53))
        .Add(Ratchet(54), 0.05, 0.5)
        .LowPass(3400);

    public static Tape RatchetClick() => Ratchet(55);

    public static Tape RatchetTurn() => new Tape(0.62)
        .Add(Ratchet(56), 0, 0.7)
        .Add(Ratchet(57), 0.07, 0.85)
        .Add(Ratchet(58), 0.16)
        .Add(Ratchet(59), 0.27, 0.6);

    /// <summary>Two sheets of paper beat the air, seven times and away.</summary>
    public static Tape Wings()
    {
        var wings = new Tape(1.1);
        for (var beat = 0; beat < 7; beat++)
        {
            var strength = Sin(PI * (beat + 1) / 8);
            wings.Add(Tape.Noise(0.09, 60 + beat).Band(500 + 90 * beat, 2600).Shape(time => Swell(time / 0.02) * Swell((0.09 - time) / 0.06)), 0.05 + 0.12 * beat, strength);
        }
        return wings;
    }

    /// <summary>A rubber stamp comes down on paper, on a desk.</summary>
    public static Tape Stamp(int seed) => new Tape(0.35)
        .Add(Hit(board, 1.05, 24, seed))
        .Add(Rustle(0.09, seed, 600, 3000), 0.004, 0.3);

    /// <summary>Something is hit, and what it is made of answers.</summary>
    public static Tape Hit(double[] tones, double tune, double decay, int seed) => new Tape(0.35)
        .Add(0, 0.35, time => Ring(tones, tune, decay)(time) * Swell((0.35 - time) / 0.1))
        .Add(Tape.Noise(0.03, seed).LowPass(1800).Shape(time => 0.8 * Exp(-time * 190) * Min(1, time / 0.001) * Swell((0.03 - time) / 0.01)));

    private static Func<double, double> Note(string name, double volume, double seconds) =>
        time => volume * String(Score.HertzOf(name))(time) * Swell((seconds - time) / 0.25);

    public static Func<double, double> Ring(double[] tones, double tune, double decay) => time =>
    {
        var sum = 0.0;
        for (var k = 0; k < tones.Length; k++)
            sum += Exp(-time * decay * (1 + 0.5 * k)) * Sin(2 * PI * tones[k] * tune * time) / (1 + 0.8 * k);
        return sum * Min(1, time / 0.0015);
    };

    /// <summary>Paper gives way in many small folds.</summary>
    public static Tape Rustle(double seconds, int seed, double low, double high)
    {
        var random = new Random(seed);
        var folds = new Tape(seconds);
        for (var fold = 0; fold < seconds * 70; fold++)
        {
            var (size, decay) = (Pow(random.NextDouble(), 2), 60 + 200 * random.NextDouble());
            folds.Add(seconds * 0.85 * random.NextDouble(), 0.06, time => size * Swell(time / 0.004) * Exp(-time * decay));
        }
        return Tape.Noise(seconds, seed + 100).Band(low, high).Shape(folds).Shape(time => Swell(time / 0.03) * Swell((seconds - time) / 0.08));
    }

    /// <summary>A small tooth of brass falls behind the next one.</summary>
    public static Tape Ratchet(int seed) => new Tape(0.35)
        .Add(Hit(box, 2.1, 95, seed))
        .Add(Hit(iron, 1.1, 110, seed), 0.004, 0.2)
        .LowPass(5000);

    public static Tape Latch(int seed) => new Tape(0.4)
        .Add(Hit(box, 1.5, 85, seed), 0, 0.5)
        .Add(Hit(box, 1.2, 70, seed + 1), 0.06, 0.7);

    /// <summary>Wood that sticks and slips, from so many times a second to so many.</summary>
    private static Tape Creak(double seconds, double from, double to)
    {
        var random = new Random(25);
        var creak = new Tape(seconds + 0.1);
        for (var at = 0.0; at < seconds;)
        {
            var part = at / seconds;
            var force = 0.35 * Swell(part / 0.2) * Swell((1 - part) / 0.4) * (0.7 + 0.3 * random.NextDouble());
            creak.Add(at, 0.08, time => force * Ring(box, 1.1 + 0.2 * part, 90)(time));
            at += (0.9 + 0.2 * random.NextDouble()) / (from + (to - from) * part);
        }
        return creak;
    }
}
