using static Zyrel.Sounds.Instruments;

namespace Zyrel.Sounds;

/// <summary>What goes on outside, in loops: the sea and the rain.</summary>
public static class Weather
{
    private const int Rate = 16000;

    /// <summary>A calm sea at night, heard from a boathouse. Four waves, none like the other, so that nobody counts them.</summary>
    public static Tape[] Sea() => [SeaOnOneSide(1, 0), SeaOnOneSide(2, 0.35)];

    /// <summary>The same sea when it means it. The wind sings two notes and knows no others.</summary>
    public static Tape[] Storm() => [StormOnOneSide(7), StormOnOneSide(8)];

    private static Tape StormOnOneSide(int side)
    {
        const double length = 23;
        var swell = new Tape(length, Rate, true).Add(0, length, _ => 0.45);
        foreach (var (at, size) in new[] { (0.4, 0.9), (4.9, 0.6), (8.3, 1.0), (13.6, 0.7), (17.5, 0.95) })
            swell.Add(at + 0.2 * (side - 7), 6, time => size * Swell(time / 1.6) * Swell((6 - time) / 3.8));
        var body = Tape.Noise(length, 60 + side, Rate, true).Band(60, 480).Shape(swell);
        var spray = Tape.Noise(length, 70 + side, Rate, true).Band(700, 2800).Shape(swell).Shape(swell);
        var wind = Tape.Noise(length, 80 + side, Rate, true).Band(330, 400).Shape(time => 1 + Sin(2 * PI * 3 * time / length + side))
            .Add(Tape.Noise(length, 90 + side, Rate, true).Band(500, 590).Shape(time => 1 + Sin(2 * PI * 4 * time / length)), volume: 0.8);
        return new Tape(length, Rate, true).Add(body, volume: 1.5).Add(spray, volume: 0.35).Add(wind, volume: 0.5);
    }

    private static Tape SeaOnOneSide(int side, double delay)
    {
        const double length = 31;
        (double At, double Size)[] waves = [(0.5, 0.8), (7.9, 1), (16.6, 0.65), (22.8, 0.9)];
        Tape swell = new(length, Rate, true), foam = new(length, Rate, true), planks = new(length, Rate, true);
        swell.Add(0, length, _ => 0.3);
        foam.Add(0, length, _ => 0.05);
        var random = new Random(side);
        foreach (var (at, size) in waves)
        {
            swell.Add(at + delay, 8, time => size * Swell(time / 3.6) * Swell((8 - time) / 4.4));
            foam.Add(at + delay + 2.6, 7, time => size * Swell(time / 1.1) * Exp(-time / 1.7) * Swell((7 - time) / 2));
            for (var lap = 0; lap < 5; lap++)
                planks.Add(at + 4 + 3.5 * random.NextDouble(), 0.15, Lap(230 + 200 * random.NextDouble(), 0.012 * size));
        }
        var deep = Tape.Noise(length, 10 + side, Rate, true).Band(45, 110).Shape(swell);
        var body = Tape.Noise(length, 20 + side, Rate, true).Band(140, 520).Shape(swell);
        var hiss = Tape.Noise(length, 30 + side, Rate, true).Band(600, 2600).Shape(foam);
        return new Tape(length, Rate, true).Add(deep, volume: 1.6).Add(body).Add(hiss, volume: 0.42).Add(planks);
    }

    /// <summary>Water under the floor, closing over a bubble.</summary>
    private static Func<double, double> Lap(double hertz, double volume) => time =>
        volume * Swell(time / 0.012) * Exp(-time * 34) * Sin(2 * PI * (hertz + 900 * time) * time);

    /// <summary>Rain on shingles, right above.</summary>
    public static Tape[] RainOnRoof() => [Rain(3, 55, 0.10).LowPass(3800), Rain(4, 55, 0.10).LowPass(3800)];

    /// <summary>The same rain, outside, while one is not.</summary>
    public static Tape[] RainBehindWindow() => [Muffled(Rain(5, 26, 0.07)), Muffled(Rain(6, 26, 0.07))];

    private static Tape Muffled(Tape rain) => rain.LowPass(900).LowPass(1400);

    private static Tape Rain(int seed, int dropsASecond, double hiss)
    {
        const double length = 13;
        var random = new Random(seed);
        var rain = Tape.Noise(length, 40 + seed, Rate, true).Band(350, 3500);
        rain.Shape(time => hiss * (1 + 0.18 * Sin(2 * PI * 2 * time / length) + 0.1 * Sin(2 * PI * 5 * time / length + seed)));
        for (var drop = 0; drop < length * dropsASecond; drop++)
        {
            // Few are big, and the big ones are low.
            var size = Pow(random.NextDouble(), 4);
            var hertz = 2300 - 1700 * size + 500 * random.NextDouble();
            rain.Add(length * random.NextDouble(), 0.04, time =>
                (0.02 + 0.09 * size) * Min(1, time / 0.001) * Exp(-time * (300 - 160 * size)) * Sin(2 * PI * hertz * time));
        }
        return rain;
    }

    /// <summary>Thunder over the pier, or the same from inside, with a roof between.</summary>
    public static Tape Thunder(bool isNear)
    {
        const double length = 5;
        var random = new Random(7);
        var rolls = new Tape(length, Rate);
        if (isNear) rolls.Add(0, 0.5, time => 1.4 * Swell(time / 0.004) * Exp(-time * 12));
        for (var roll = 0; roll < 9; roll++)
        {
            var (at, size) = (0.08 + 2.6 * roll / 9 + 0.2 * random.NextDouble(), (1 - 0.08 * roll) * (0.4 + 0.6 * random.NextDouble()));
            rolls.Add(at, length - at, time => size * Swell(time / 0.09) * Exp(-time * 2.6) * Swell((length - at - time) / 0.8));
        }
        var deep = Tape.Noise(length, 50, Rate).Band(40, 180).Shape(rolls);
        var crack = Tape.Noise(length, 51, Rate).Band(180, isNear ? 2200 : 420).Shape(rolls).Shape(time => Exp(-time * (isNear ? 2.2 : 1)));
        return deep.Add(deep, volume: 2).Add(crack, volume: isNear ? 1 : 0.5);
    }
}
