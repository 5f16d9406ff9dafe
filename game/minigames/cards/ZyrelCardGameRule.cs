namespace Zyrel;

/// <summary>What a comparison means to whoever attacks.</summary>
public enum ZyrelCardComparisonResult { Undefined, Win, Lose, Draw }

/// <summary>The answer beats the question. A card without a key is blank.</summary>
[ShortForm("{answerKey} beats {questionKey}"), ShortForm("{answerKey} makes {questionKey} {resultKey}")]
public sealed class ZyrelCardKeyMatchPair
{
    public const string Any = "*";

    public string questionKey = "";
    public string answerKey = "";

    /// <summary>The card that shows what came of it.</summary>
    public string resultKey = "";

    public bool Match(string question, string answer, bool wildcard) =>
        Fits(questionKey, question, wildcard) && Fits(answerKey, answer, wildcard);

    private static bool Fits(string own, string key, bool wildcard) => own == key || wildcard && own == Any;
}

/// <summary>Which card beats which.</summary>
public sealed class ZyrelCardGameRule
{
    public ZyrelCardKeyMatchPair[] matches = [];

    public ZyrelCardComparisonResult CompareCard(string attack, string defence)
    {
        if (attack == defence) return ZyrelCardComparisonResult.Draw;
        if (attack == "") return ZyrelCardComparisonResult.Lose;
        if (defence == "" || Match(defence, attack)) return ZyrelCardComparisonResult.Win;
        return Match(attack, defence) ? ZyrelCardComparisonResult.Lose : ZyrelCardComparisonResult.Undefined;
    }

    public bool Match(string question, string answer) => GetMatchResult(question, answer, wildcard: false) is not null;

    public ZyrelCardKeyMatchPair? GetMatchResult(string question, string answer, bool wildcard) =>
        Array.Find(matches, row => row.Match(question, answer, wildcard));

    /// <summary>A card that this one beats.</summary>
    public string? GetWeaknessForKey(string key) => key == "" ? null : Array.Find(matches, row => row.answerKey == key)?.questionKey;

    /// <summary>A card that beats this one.</summary>
    public string? GetToughnessForKey(string key) => key == "" ? null : Array.Find(matches, row => row.questionKey == key)?.answerKey;
}
