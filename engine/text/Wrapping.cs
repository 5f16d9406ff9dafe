namespace Zyrel.Engine;

/// <summary>Decides where a line ends.</summary>
/// <remarks>
/// Latin text breaks at spaces, a word too long for a line anywhere. Chinese and Japanese break between any two
/// characters, marks included: which places are good, and which are wrong, is for the game to say.
/// </remarks>
internal static class Wrapping
{
    // Widths are sums of fractions; a box made to measure must not break its text.
    private const float Tolerance = 0.05f;

    /// <summary>A line that would be emptier than this is rather broken at a bad place.</summary>
    private const float LeastFilled = 0.25f;

    /// <summary>The first character of the next line, or the text's length when this is the last one.</summary>
    public static int EndOfLine(string text, ReadOnlySpan<TextCharacter> characters, int start, float room, LineBreakJudge? breaks = null, LineBreak best = LineBreak.Best)
    {
        var width = 0f;
        Span<int> chances = [-1, -1, -1, -1, -1];
        var (earlier, previous) = ('\0', '\0');
        for (var i = start; i < text.Length; i++)
        {
            var letter = text[i];
            if (letter == '\n') return i + 1;
            if (characters[i].Width == 0) continue;
            if (previous != '\0' && CanBreak(previous, letter))
            {
                var place = breaks?.Invoke(earlier, previous, letter) ?? LineBreak.Possible;
                if (place > best) place = best;
                if (place >= LineBreak.Good && width < room * LeastFilled) place = LineBreak.Possible;
                chances[(int)place] = i;
            }
            width += characters[i].Width;
            // Spaces hang over the edge.
            if (width > room + Tolerance && previous != '\0' && !char.IsWhiteSpace(letter)) return BestOf(chances) ?? i;
            (earlier, previous) = (previous, letter);
        }
        return text.Length;
    }

    private static int? BestOf(ReadOnlySpan<int> chances)
    {
        for (var place = LineBreak.Best; place >= LineBreak.Wrong; place--)
            if (chances[(int)place] >= 0) return chances[(int)place];
        return null;
    }

    public static bool IsIdeographic(char letter) =>
        letter is >= '\u2E80' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uFE30' and <= '\uFE4F'
            or >= '\uFF00' and <= '\uFFEF' || char.IsHighSurrogate(letter);

    private static bool CanBreak(char before, char after) =>
        char.IsWhiteSpace(before) && before != '\u00A0' || IsIdeographic(before) || IsIdeographic(after);
}
