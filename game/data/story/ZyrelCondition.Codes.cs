namespace Zyrel;

/// <summary>Conditions in one word, for where a whole group would be too much: "success:1-2", "event:1-1:2:20", "mindtag:1:b".</summary>
public sealed partial class ZyrelCondition
{
    /// <summary>What is missing or no number stays 0. An unknown first word makes a condition that always holds.</summary>
    public static ZyrelCondition FromConditionCode(string code)
    {
        var words = code.Split(':');
        var condition = new ZyrelCondition { conditionType = TypeFromString(words[0]) };
        switch (condition.conditionType)
        {
            case ZyrelConditionType.MindmapNode:
                condition.intParam1 = NumberAt(1);
                condition.intParam2 = NumberAt(2);
                break;
            case ZyrelConditionType.MindmapTag:
                condition.intParam1 = NumberAt(1);
                condition.stringParam = words.ElementAtOrDefault(2) ?? "";
                break;
            case ZyrelConditionType.Undefined:
                Log.Warning($"Nobody knows the condition \"{code}\".");
                break;
            default:
                condition.stageIDPair = new(words.ElementAtOrDefault(1));
                condition.intParam1 = NumberAt(2);
                condition.intParam2 = NumberAt(3);
                break;
        }
        return condition;

        int NumberAt(int place) => int.TryParse(words.ElementAtOrDefault(place), out var number) ? number : 0;
    }

    /// <summary>Reads a code from a content file; null when its first word is unknown.</summary>
    public static ZyrelCondition? Parse(string code) =>
        TypeFromString(code.Split(':')[0]) == ZyrelConditionType.Undefined ? null : FromConditionCode(code);

    public static ZyrelConditionType TypeFromString(string word) => word.ToLowerInvariant() switch
    {
        "success" => ZyrelConditionType.StageSuccess,
        "failed" => ZyrelConditionType.StageFailed,
        "event" => ZyrelConditionType.StoryEventActive,
        "quest" => ZyrelConditionType.QuestEventActive,
        "mindnode" => ZyrelConditionType.MindmapNode,
        "mindtag" => ZyrelConditionType.MindmapTag,
        _ => ZyrelConditionType.Undefined,
    };
}
