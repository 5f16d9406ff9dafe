namespace Zyrel;

/// <summary>Conditions in one word, for where a whole group would be too much: "success:1-2", "event:1-1:2:20", "mindtag:1:b".</summary>
public sealed partial class ZyrelCondition
{
    /// <summary>An unknown first word makes a condition that always holds.</summary>
    public static ZyrelCondition FromConditionCode(string code)
    {
        var words = code.Split(':');
        if (ZyrelConditionKind.Of(words[0]) is { } kind) return kind.Read(words);
        Log.Warning($"Nobody knows the condition \"{code}\".");
        return new() { conditionType = ZyrelConditionType.Undefined };
    }

    /// <summary>Reads a code from a content file; null when its first word is unknown.</summary>
    public static ZyrelCondition? Parse(string code) => ZyrelConditionKind.Of(code.Split(':')[0])?.Read(code.Split(':'));

    public static ZyrelConditionType TypeFromString(string word) => ZyrelConditionKind.Of(word)?.Type ?? ZyrelConditionType.Undefined;
}
