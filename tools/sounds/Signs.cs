using static Zyrel.Sounds.Instruments;

namespace Zyrel.Sounds;

/// <summary>What the book and the buttons say to the player. Where they sing, they sing a piece of the tune.</summary>
public static class Signs
{
    public static Tape Hover() => new Tape(0.12).Add(0, 0.12, time => String(Score.HertzOf("F4"), 0.5)(time) * Swell((0.12 - time) / 0.1)).LowPass(1500);
    public static Tape Click() => new Tape(0.2).Add(Things.Hit([310, 520, 880], 1, 60, 41)).LowPass(2600);
    public static Tape Back() => new Tape(0.25).Add(Things.Hit([210, 360, 610], 1, 48, 42)).LowPass(1900);

    /// <summary>A line is written into the night.</summary>
    public static Tape Event() => Sing("Bb3+F4", 0.5, 2.2);

    /// <summary>Up the stairs again, and a light on.</summary>
    public static Tape Success() => Sing("F4 Bb4 C5 D5:3", 0.19, 3.2).Add(0.6, 2.6, Faded(Bell(Score.HertzOf("F5")), 0.22, 2.6));

    /// <summary>Down the stairs, slowly. Somebody has left the warm chord on at the bottom.</summary>
    public static Tape Failure()
    {
        var sound = Sing("Db4 C4 Bb3 F3:2", 0.42, 4.6);
        foreach (var name in new[] { "Bb2", "F3", "D4" })
            sound.Add(2.1, 2.4, time => 0.05 * Harmonium(Score.HertzOf(name), 2.4)(time));
        return sound;
    }

    /// <summary>Somebody clears their throat in the margin.</summary>
    public static Tape Hint() => new Tape(1.5)
        .Add(0, 1.5, Faded(Bell(Score.HertzOf("F5")), 0.4, 1.5))
        .Add(0.14, 1.36, Faded(Bell(Score.HertzOf("Bb5")), 0.3, 1.36))
        .LowPass(4500);

    /// <summary>A paper butterfly, and the tune turned upside down: the night goes another way.</summary>
    public static Tape Butterfly()
    {
        var sound = new Tape(3).Add(Things.Wings(), 0, 0.6);
        foreach (var note in Score.Read("Bb4 C5 D5 F5:3"))
        {
            var at = 0.25 + 0.21 * note.Beat;
            sound.Add(at, 3 - at, Faded(Bell(note.Hertz), 0.35, 3 - at));
        }
        return sound.Room(0.3).LowPass(5000);
    }

    private static Tape Sing(string score, double beat, double seconds)
    {
        var sound = new Tape(seconds, 24000);
        foreach (var note in Score.Read(score))
        {
            var at = 0.09 + note.Beat * beat;
            sound.Add(at, seconds - at, Faded(String(note.Hertz, 0.9), 0.5, seconds - at));
        }
        // The stamp was made at twice this rate.
        var stamp = Things.Stamp(43).LowPass(9000);
        return sound.Add(0, 0.35, time => 0.5 * stamp.Samples[Min((int)(time * stamp.Rate), stamp.Samples.Length - 1)]).Room(0.25).LowPass(4500);
    }

    private static Func<double, double> Faded(Func<double, double> sound, double volume, double seconds) =>
        time => volume * sound(time) * Swell((seconds - time) / 0.8);
}
