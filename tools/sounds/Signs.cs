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

    /// <summary>A night has begun to matter.</summary>
    public static Tape QuestStart() => Sing("Bb3 F4 Bb4+D5:3", 0.24, 2.6);
    public static Tape QuestComplete() => Sing("D5:1.5 C5:0.5 Bb4 F5+D5:4", 0.2, 3.4).Add(0.95, 2.4, Faded(Bell(Score.HertzOf("Bb5")), 0.25, 2.4));
    public static Tape QuestFailed() => Sing("D4:1.5 C4:0.5 Bb3 A3:4", 0.36, 3.6);

    /// <summary>A stage is open: somebody has put the light on behind it.</summary>
    public static Tape StageUnlock() => new Tape(2.2).Add(Things.Latch(140), 0, 0.3).Add(Chime("F4 Bb4 D5 F5:3", 0.11, 2)).Room(0.3);
    public static Tape Checkpoint() => Chime("Bb4 F5:2", 0.16, 1.5).Add(Things.Stamp(141), 0, 0.4);
    public static Tape GeoNote() => Chime("F5 C6:2", 0.09, 1.2).Add(Things.Rustle(0.2, 142, 900, 3500), 0, 0.3);
    public static Tape Congratulation() => Chime("Bb4 D5 F5 Bb5 D6:3", 0.085, 2.2).Room(0.25);

    /// <summary>What the past answers when somebody has changed it, or has not, or may not.</summary>
    public static Tape RewriteSuccess() => new Tape(2.6).Add(Paper.Sweep(0.8, 1500, 300, 143), 0, 0.5).Add(Chime("Bb4 C5 D5 F5:3", 0.17, 2.2), 0.3).Room(0.35);
    public static Tape RewriteFailed() => new Tape(1.7).Add(Paper.Sweep(0.5, 300, 1300, 144), 0, 0.5).Add(Sing("F4 Eb4 Db4:2", 0.17, 1.6).AtRate(48000), 0.1, 0.8);
    public static Tape RewriteUnable() => new Tape(0.5).Add(Things.Hit(Things.board, 1.3, 40, 145)).Add(Things.Hit(Things.board, 1.15, 40, 146), 0.13, 0.8);

    /// <summary>An event of the night appears on its card; how it went colours the note.</summary>
    public static Tape Appear(string score) => new Tape(1.3).Add(Paper.Card(1.1, 147), 0, 0.5).Add(Chime(score, 0.07, 1.2), 0.02, 0.8);
    public static Tape Vanish() => new Tape(0.7).Add(Paper.Card(0.85, 148), 0, 0.5).Add(Chime("F4", 0.1, 0.65), 0, 0.5);

    /// <summary>What is heard with a sign over somebody's head.</summary>
    public static Tape Question() => Pluck("Bb3:1.6 F4", 0.09);
    public static Tape Surprise() => Pluck("F4:0.5 F5", 0.08);
    public static Tape Silence() => new Tape(0.9).Add(Pop("F3"), 0).Add(Pop("F3"), 0.22, 0.8).Add(Pop("Eb3"), 0.44, 0.7);
    public static Tape Song() => new Tape(0.95).Add(0, 0.24, Whistle(Score.HertzOf("D5"), 0.24)).Add(0.24, 0.1, Whistle(Score.HertzOf("C5"), 0.1)).Add(0.34, 0.5, Whistle(Score.HertzOf("Bb4"), 0.5));

    public static Tape Pop(string note) => new Tape(0.16).Add(0, 0.16, time =>
        Swell(time / 0.006) * Exp(-time * 32) * Sin(2 * PI * Score.HertzOf(note) * (1 + 2 * time) * time) * Swell((0.16 - time) / 0.05));

    /// <summary>Time stands still, or goes on: two plucked notes, and the room with them.</summary>
    public static Tape Pause(bool begins) => new Tape(0.9)
        .Add(Paper.Sweep(0.3, begins ? 1100 : 350, begins ? 350 : 1100, 149), 0, 0.35)
        .Add(0, 0.8, Faded(String(Score.HertzOf(begins ? "F4" : "Bb3"), 0.7), 0.5, 0.8))
        .Add(0.1, 0.8, Faded(String(Score.HertzOf(begins ? "Bb3" : "F4"), 0.7), 0.5, 0.8)).LowPass(2600);

    private static Tape Pluck(string score, double beat)
    {
        var plucked = new Tape(0.8);
        foreach (var note in Score.Read(score))
            plucked.Add(note.Beat * beat, 0.8 - note.Beat * beat, Faded(String(note.Hertz, 0.8), 0.5, 0.8 - note.Beat * beat));
        return plucked.LowPass(3000);
    }

    private static Tape Chime(string score, double beat, double seconds)
    {
        var chime = new Tape(seconds);
        foreach (var note in Score.Read(score))
        {
            var at = note.Beat * beat;
            chime.Add(at, seconds - at, Faded(Bell(note.Hertz), 0.35, seconds - at));
        }
        return chime.LowPass(5000);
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
