namespace Zyrel;

/// <summary>Finds the places of a text without spaces where a reader would breathe, and those where no line may end.</summary>
internal static class Phrases
{
    private const string SentenceEnds = "。！？…";
    private const string Pauses = "，；、：";
    private const string Closings = "”’」』）";
    private const string Openings = "“‘「『（";

    /// <summary>Never at the beginning of a line, like all marks that end something.</summary>
    private const string Tails = "—・·～ーぁぃぅぇぉっゃゅょァィゥェォッャュョ々";

    /// <summary>What Chinese hangs on a word: 他们, 我的, 一个, 来了吗.</summary>
    private const string Suffixes = "们們的个個了吗嗎呢吧";

    /// <summary>What ends a verb that began with another one: 食べ終える, 話し合う.</summary>
    private const string SecondVerbs = "合終続込始押";

    private static readonly LineBreakJudge chinese = static (earlier, before, after) =>
        IsWrong(before, after) || Suffixes.Contains(after) ? LineBreak.Wrong
        : EndsSentence(earlier, before) ? LineBreak.Best
        : Pauses.Contains(before) ? LineBreak.Better
        : LineBreak.Possible;

    private static readonly LineBreakJudge japanese = static (earlier, before, after) =>
        IsWrong(before, after) ? LineBreak.Wrong
        : EndsSentence(earlier, before) ? LineBreak.Best
        : Pauses.Contains(before) ? LineBreak.Better
        : Openings.Contains(after) || before == 'を' || IsBetweenPhrases(before, after) ? LineBreak.Good
        : LineBreak.Possible;

    /// <summary>Null for languages that have spaces.</summary>
    public static LineBreakJudge? Of(ZyrelL10NLanguage language) => language switch
    {
        ZyrelL10NLanguage.Japanese => japanese,
        ZyrelL10NLanguage.English => null,
        _ => chinese,
    };

    private static bool EndsSentence(char earlier, char before) =>
        SentenceEnds.Contains(before) || Closings.Contains(before) && SentenceEnds.Contains(earlier);

    private static bool IsWrong(char before, char after) => SentenceEnds.Contains(after) || Pauses.Contains(after) || Closings.Contains(after) || Tails.Contains(after) || Openings.Contains(before);

    /// <summary>A phrase ends in hiragana, and the next one mostly begins with something else. "お" and "ご" belong to what follows.</summary>
    private static bool IsBetweenPhrases(char before, char after) =>
        IsHiragana(before) && before is not ('お' or 'ご') && !IsHiragana(after) && !SecondVerbs.Contains(after);

    private static bool IsHiragana(char letter) => letter is >= 'ぁ' and <= 'ゖ';
}
