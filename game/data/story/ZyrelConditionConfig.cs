namespace Zyrel;

/// <summary>Questions to the player's progress, by number.</summary>
[Config("conditions")]
public sealed partial class ZyrelConditionConfig
{
    public ZyrelConditionGroup[] conditionGroups = [];
    public ZyrelHiddenStoryEventInfo[] hiddenStoryEvents = [];
    public ZyrelUnrevealableStoryEventInfo[] unrevealableStoryEvents = [];
}

/// <summary>Conditions of which all, or any, must hold.</summary>
public sealed partial class ZyrelConditionGroup
{
    public int groupID;
    public string comments = "";
    public ZyrelConditionGroupMode logicMode;
    public ZyrelCondition[] conditions = [];

    /// <summary>Other groups that count like a condition.</summary>
    public int[] subGroups = [];

    public static ZyrelConditionGroup FromConditionCode(string code) => new();
    public bool IsEmptyCondition() => conditions.Length == 0 && subGroups.Length == 0;
    public StageIDPair GetInferredRefStage() => Array.Find(conditions, condition => !condition.stageIDPair.IsNull)?.stageIDPair ?? StageIDPair.Null;
    public bool Evaluate(bool emptyIsTrue) => emptyIsTrue;
}

public enum ZyrelConditionGroupMode { And, Or }

/// <summary>One question to the player's progress; what the numbers mean depends on its type.</summary>
public sealed partial class ZyrelCondition
{
    public ZyrelConditionType conditionType;
    public StageIDPair stageIDPair;
    public int intParam1;
    public int intParam2;
    public string stringParam = "";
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

/// <summary>A story event whose card stays away until a condition group holds.</summary>
public sealed partial class ZyrelHiddenStoryEventInfo
{
    public StageIDPair stage;
    public int storyEventID;
    public int revealConditionGroupID;
}

public sealed partial class ZyrelUnrevealableStoryEventInfo
{
    public StageIDPair stage;
    public int storyEventID;
    public string conditionCode = "";
}
