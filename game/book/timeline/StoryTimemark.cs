namespace Zyrel;

/// <summary>A moment of the story, shown once the player knows of it.</summary>
public sealed class StoryTimemark
{
    [Id] public int localId;
    public string mapSlot = "";

    /// <summary>Who was there: "korrin,plimm".</summary>
    public string roleKeys = "";
    public string infoText = "";
    public ZyrelSpriteRef infoPic = new();
    public StoryTimemarkUnlockInfo unlockInfo = new();

    public IEnumerable<string> EnumerateRoleKeys() => string.IsNullOrEmpty(roleKeys) ? [] : roleKeys.Split(',');
    public bool IsUnlockable() => unlockInfo.Evaluate();
}

/// <summary>What must have happened before a moment is shown.</summary>
public sealed class StoryTimemarkUnlockInfo
{
    public StageIDPair stage;
    public StoryTimemarkUnlockType type;
    public int storyEventID;
    public int storyEventOptionID;

    public bool Evaluate()
    {
        if (stage.StageSave is not { IsVisited: true } save) return false;
        return type switch
        {
            StoryTimemarkUnlockType.StageStart => true,
            StoryTimemarkUnlockType.StageSuccess when stage.StageInfo?.questChain.GetSuccessEvent() is not null => save.IsQuestComplete(anyComplete: true),
            StoryTimemarkUnlockType.StageSuccess => save.IsFinishedSuccess,
            StoryTimemarkUnlockType.StoryEvent => save.IsStoryEventActive(storyEventID, storyEventOptionID),
            _ => false,
        };
    }
}

public enum StoryTimemarkUnlockType { StageStart, StageSuccess, StoryEvent }
