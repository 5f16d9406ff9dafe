namespace Zyrel;

/// <summary>Finds the places where a Japanese reader would breathe.</summary>
internal static class JapanesePhrases
{
    private const string Ends = "、。！？…」』）を";
    private const string Openings = "「『（";

    public static readonly Func<char, char, bool> BreaksWell = static (before, after) =>
        Ends.Contains(before) && !Ends.Contains(after)
        || Openings.Contains(after)
        // A phrase ends in hiragana, and the next one mostly begins with something else. "お" and "ご" belong to what follows.
        || IsHiragana(before) && before is not ('お' or 'ご') && !IsHiragana(after) && !Ends.Contains(after) && after != 'ー';

    private static bool IsHiragana(char letter) => letter is >= 'ぁ' and <= 'ゖ';
}
