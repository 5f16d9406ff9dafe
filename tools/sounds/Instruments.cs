namespace Zyrel.Sounds;

/// <summary>What the music is played on. Each gives the sound of one note by its time in seconds.</summary>
public static class Instruments
{
    /// <summary>A soft string, plucked with the thumb.</summary>
    public static Func<double, double> String(double hertz, double force = 1) => time =>
    {
        var sum = 0.0;
        for (var k = 1; k <= 9 && k * hertz < 5000; k++)
        {
            // Plucked near a quarter of its length; stiff, so the overtones are a little sharp and die first.
            var strength = Sin(k * PI * 0.27) / Pow(k, 1.9 - 0.5 * force);
            var tone = k * hertz * Sqrt(1 + 0.00012 * k * k);
            sum += strength * Exp(-time * (0.3 + hertz / 900 + 0.7 * k)) * Sin(2 * PI * tone * time);
        }
        return force * sum * Swell(time / 0.007);
    };

    /// <summary>Two reeds, not quite of one mind, with air that comes and goes.</summary>
    public static Func<double, double> Harmonium(double hertz, double seconds) => time =>
    {
        var sum = 0.0;
        for (var k = 1; k <= 7 && k * hertz < 2500; k++)
            sum += (Sin(2 * PI * k * hertz * time) + 0.7 * Sin(2 * PI * k * (hertz + 0.6) * time)) / Pow(k, 1.7);
        var air = 0.85 + 0.15 * Sin(2 * PI * 0.31 * time);
        return sum * air * Swell(time / 0.35) * Swell((seconds - time) / 0.5);
    };

    /// <summary>A small bell under a cloth.</summary>
    public static Func<double, double> Bell(double hertz) => time =>
        Min(1, time / 0.003) * (Sin(2 * PI * hertz * time) * Exp(-1.6 * time)
            + 0.25 * Sin(2 * PI * 2.01 * hertz * time) * Exp(-3.5 * time)
            + 0.12 * Sin(2 * PI * 3.9 * hertz * time) * Exp(-9 * time));

    /// <summary>Somebody with his hands in his pockets.</summary>
    public static Func<double, double> Whistle(double hertz, double seconds)
    {
        var air = new Random((int)hertz);
        var (turn, breath, before) = (0.0, 0.0, 0.0);
        return time =>
        {
            // It slides up to the note, and trembles once it is sure of it.
            var tone = hertz * (1 - 0.03 * Exp(-time * 28) + 0.006 * Swell((time - 0.2) / 0.4) * Sin(2 * PI * 5.1 * time));
            turn += tone * (time - before);
            before = time;
            breath += 0.25 * (air.NextDouble() - 0.5 - breath);
            return (Sin(2 * PI * turn) + 0.08 * Sin(4 * PI * turn) + 0.12 * breath) * Swell(time / 0.05) * Swell((seconds - time) / 0.09);
        };
    }

    /// <summary>A small tuba that means well.</summary>
    public static Func<double, double> Tuba(double hertz, double seconds) => time =>
    {
        var sum = 0.0;
        for (var k = 1; k <= 8; k++)
            sum += Sin(2 * PI * k * hertz * time) * Exp(-0.35 * (k - 1) * (1 + 1.5 * Exp(-time * 9))) / Sqrt(k);
        return sum * Swell(time / 0.035) * Exp(-1.3 * time) * Swell((0.8 * seconds - time) / 0.08);
    };

    public static Func<double, double> Woodblock(double hertz) => time =>
        Min(1, time / 0.001) * Exp(-time * 55) * (Sin(2 * PI * hertz * time) + 0.5 * Exp(-time * 40) * Sin(2 * PI * 2.7 * hertz * time));

    /// <summary>From nothing to all while <paramref name="part"/> goes from 0 to 1, without a corner.</summary>
    public static double Swell(double part)
    {
        part = Clamp(part, 0, 1);
        return part * part * (3 - 2 * part);
    }
}
