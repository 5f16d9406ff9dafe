using System.Globalization;

namespace Zyrel.Sounds;

/// <summary>One note: when it begins and how long it lasts, in beats.</summary>
public readonly record struct Note(double Beat, double Length, double Hertz);

/// <summary>Reads notes as people write them: "D5 C5 Bb4 | F4:3", one beat each unless said, "-" for silence, "Bb2+F3" for both at once.</summary>
public static class Score
{
    public static IEnumerable<Note> Read(string score, double beat = 0)
    {
        foreach (var word in score.Split([' ', '|', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = word.Split(':');
            var length = parts.Length > 1 ? double.Parse(parts[1], CultureInfo.InvariantCulture) : 1;
            if (parts[0] != "-")
                foreach (var name in parts[0].Split('+')) yield return new(beat, length, HertzOf(name));
            beat += length;
        }
    }

    public static double HertzOf(string name)
    {
        var step = "C D EF G A B".IndexOf(name[0]) + (name[1] switch { 'b' => -1, '#' => 1, _ => 0 });
        var octave = name[^1] - '0';
        return 440 * Pow(2, (step - 9) / 12.0 + octave - 4);
    }
}
