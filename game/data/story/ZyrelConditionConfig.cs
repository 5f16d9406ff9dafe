namespace Zyrel;

/// <summary>Questions to the player's progress, by number.</summary>
[Config("conditions")]
public sealed class ZyrelConditionConfig
{
    public ZyrelConditionGroup[] conditionGroups = [];
    public ZyrelHiddenStoryEventInfo[] hiddenStoryEvents = [];
    public ZyrelUnrevealableStoryEventInfo[] unrevealableStoryEvents = [];

    public ZyrelConditionGroup? GetConditionGroup(int groupID) => Array.Find(conditionGroups, group => group.groupID == groupID);
    public bool EvaluateGroup(int groupID) => GetConditionGroup(groupID)?.Evaluate(emptyIsTrue: false) ?? false;

    /// <summary>Whether the card of a story event may be seen yet.</summary>
    public bool IsStoryEventRevealable(StageIDPair stage, int storyEventID) =>
        Array.Find(hiddenStoryEvents, row => row.storyEventID == storyEventID && row.stage.Equals(stage))?.IsRevealed() ?? true;

    /// <summary>Every event that has happened may be seen.</summary>
    public bool IsStoryEventRevealed(StageIDPair stage, int storyEventID) => true;
}

/// <summary>A story event whose card stays away until a condition group holds.</summary>
public sealed class ZyrelHiddenStoryEventInfo
{
    public StageIDPair stage;
    public int storyEventID;
    public int revealConditionGroupID;

    public bool IsRevealed() => ZData.Config.conditionConfig.EvaluateGroup(revealConditionGroupID);
}

public sealed class ZyrelUnrevealableStoryEventInfo
{
    private ZyrelConditionGroup? cachedConditionGroup;

    public StageIDPair stage;
    public int storyEventID;
    public string conditionCode = "";

    public bool IsRevealable() => (cachedConditionGroup ??= ZyrelConditionGroup.FromConditionCode(conditionCode)).Evaluate(emptyIsTrue: false);
}
