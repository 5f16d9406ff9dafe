namespace Zyrel;

/// <summary>Finds the places of a text without spaces where a reader would breathe.</summary>
internal static class Phrases
{
    private const string Ends = "，；、。！？…”」』）";
    private const string Openings = "“「『（";

    private static readonly Func<char, char, bool> chinese = static (before, after) =>
        Ends.Contains(before) && !Ends.Contains(after);

    private static readonly Func<char, char, bool> japanese = static (before, after) =>
        !Ends.Contains(after) && after != 'ー'
        && (Ends.Contains(before) || Openings.Contains(after) || before == 'を'
            // A phrase ends in hiragana, and the next one mostly begins with something else. "お" and "ご" belong to what follows.
            || IsHiragana(before) && before is not ('お' or 'ご') && !IsHiragana(after));

    /// <summary>Null for languages that have spaces.</summary>
    public static Func<char, char, bool>? Of(ZyrelL10NLanguage language) => language switch
    {
        ZyrelL10NLanguage.Japanese => japanese,
        ZyrelL10NLanguage.English => null,
        _ => chinese,
    };

    private static bool IsHiragana(char letter) => letter is >= 'ぁ' and <= 'ゖ';
}
