namespace Zyrel.Engine;

/// <summary>Decides where a line ends.</summary>
/// <remarks>
/// Latin text breaks at spaces, a word too long for a line anywhere. Chinese and Japanese break between any two
/// characters, marks included: which marks may not begin a line is for the game to say, on top of this.
/// </remarks>
internal static class Wrapping
{
    // Widths are sums of fractions; a box made to measure must not break its text.
    private const float Tolerance = 0.05f;

    /// <summary>A line that would be emptier than this is rather broken at a bad place.</summary>
    private const float LeastFilled = 0.5f;

    /// <summary>The first character of the next line, or the text's length when this is the last one.</summary>
    public static int EndOfLine(string text, ReadOnlySpan<TextCharacter> characters, int start, float room, Func<char, char, bool>? breaksWell = null)
    {
        var width = 0f;
        var (chance, goodChance) = (-1, -1);
        var previous = '\0';
        for (var i = start; i < text.Length; i++)
        {
            var letter = text[i];
            if (letter == '\n') return i + 1;
            if (characters[i].Width == 0) continue;
            if (previous != '\0' && CanBreak(previous, letter))
            {
                chance = i;
                if (width >= room * LeastFilled && breaksWell?.Invoke(previous, letter) == true) goodChance = i;
            }
            width += characters[i].Width;
            // Spaces hang over the edge.
            if (width > room + Tolerance && previous != '\0' && !char.IsWhiteSpace(letter)) return goodChance >= 0 ? goodChance : chance < 0 ? i : chance;
            previous = letter;
        }
        return text.Length;
    }

    public static bool IsIdeographic(char letter) =>
        letter is >= '\u2E80' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uFE30' and <= '\uFE4F'
            or >= '\uFF00' and <= '\uFFEF' || char.IsHighSurrogate(letter);

    private static bool CanBreak(char before, char after) =>
        char.IsWhiteSpace(before) && before != '\u00A0' || IsIdeographic(before) || IsIdeographic(after);
}
