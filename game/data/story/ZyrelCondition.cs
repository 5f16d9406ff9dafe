namespace Zyrel;

/// <summary>One question to the player's progress; what the numbers mean depends on its type.</summary>
public sealed partial class ZyrelCondition
{
    public ZyrelConditionType conditionType;
    public StageIDPair stageIDPair;
    public int intParam1;
    public int intParam2;
    public string stringParam = "";

    /// <summary>A stage that the player has not reached answers no.</summary>
    public bool Evaluate() => conditionType == ZyrelConditionType.Undefined || (ZyrelConditionKind.Of(conditionType)?.Asks(this) ?? false);

    /// <summary>Whether what it asks about exists in the story; for the checks of the content.</summary>
    public bool NamesSomething() => ZyrelConditionKind.Of(conditionType)?.Exists(this) ?? false;
}

public enum ZyrelConditionType
{
    StageSuccess,
    StageFailed,
    ButterflyEffectTriggered,
    TaskFinished,
    TaskFailed,
    ClueCollected,
    GeoNoteCollected,
    StoryEventActive,
    QuestEventActive,
    QuestEventOverride,
    MindmapNode,
    MindmapTag,
    Undefined,
}
