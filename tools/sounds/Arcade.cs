using static Zyrel.Sounds.Instruments;

namespace Zyrel.Sounds;

/// <summary>The cabinet in the pavilion. One voice, four notes at once at most, and a great opinion of itself.</summary>
public static class Arcade
{
    public static Tape Click() => Beep("F5:0.5 Bb5", 0.05);
    public static Tape Focus() => Beep("Bb4:0.6", 0.06);
    public static Tape No() => Beep("F4 E4:2", 0.08);
    public static Tape Attack() => new Tape(0.4)
        .Add(0, 0.3, time => 0.6 * Square(700 * Exp(-time * 7), time) * Swell((0.3 - time) / 0.2))
        .Add(Tape.Noise(0.25, 130).LowPass(2500).Shape(time => Exp(-time * 18) * Swell((0.25 - time) / 0.1)), 0.05, 0.6).LowPass(3500);
    public static Tape Score() => Beep("Bb5 D6 F6:2", 0.06);
    public static Tape Import() => Beep("Bb4 - D5 - F5 - D5 F5 Bb5:3", 0.06);

    /// <summary>The song, as far as the cabinet has understood it.</summary>
    public static Tape Win() => Beep("D5:1.5 C5:0.5 Bb4 F5:2 - D5 F5 Bb5:4", 0.12);
    public static Tape Lose() => Beep("D5:1.5 C5:0.5 Bb4 F4:2 - E4 Eb4 D4:4", 0.15);

    private static Tape Beep(string score, double beat)
    {
        var notes = Sounds.Score.Read(score).ToArray();
        var beeps = new Tape((notes[^1].Beat + notes[^1].Length) * beat + 0.1);
        foreach (var note in notes)
        {
            var seconds = note.Length * beat + 0.03;
            beeps.Add(note.Beat * beat, seconds, time => Square(note.Hertz, time) * Swell(time / 0.003) * Exp(-time * 5) * Swell((seconds - time) / 0.03));
        }
        return beeps.LowPass(3800);
    }

    private static double Square(double hertz, double time)
    {
        var sum = 0.0;
        for (var k = 1; k <= 7; k += 2) sum += Sin(2 * PI * k * hertz * time) / k;
        return sum;
    }
}
