namespace Zyrel;

/// <summary>How far the player is in one storyline.</summary>
public sealed class StageStoryline_SaveData
{
    public int storylineID;
    public int lastFinishedLocalStageID;
    public int lastUnlockedLocalStageID;
    public StorylineState state = StorylineState.Unlocked;
    public List<StageInfo_SaveData> stageSave = [];

    public bool IsUnlocked => state != StorylineState.Locked;
    public bool ValidateStageLocalID(int stageLocalID) => ZData.Config.storylines.GetStageInfoByID(storylineID, stageLocalID) is not null;

    /// <summary>A stage that is made here can be opened at once.</summary>
    public StageInfo_SaveData? GetStageSaveByLocalID(int stageLocalID, bool createIfNotFound)
    {
        if (!ValidateStageLocalID(stageLocalID)) return null;
        var found = stageSave.Find(stageLocalID, static (stage, id) => stage.stageLocalID == id);
        if (found is not null || !createIfNotFound) return found;
        stageSave.Add(found = new(storylineID, stageLocalID) { stageLockState = StageLockState.UnlockableJustNow });
        Log.Info($"Storyline#{storylineID}: StageInfo_SaveData#{stageLocalID} CREATED.");
        Log.Info($"Unlocked Stage: {found.IDPair}");
        return found;
    }

    public StageInfo_SaveData? GetFirstUnlockedStageSave() => UnlockedStages.FirstOrDefault();
    public StageInfo_SaveData? GetLastUnlockedStageSave() => UnlockedStages.LastOrDefault(static stage => !stage.IDPair.IsStageFromFinalChapter);

    /// <summary>In the order of the story.</summary>
    private IEnumerable<StageInfo_SaveData> UnlockedStages =>
        from stage in ZData.Config.storylines.GetStorylineByID(storylineID)?.stages ?? []
        let save = GetStageSaveByLocalID(stage.localStageID, createIfNotFound: false)
        where save is { IsAlreadyUnlocked: true }
        select save;
}

public enum StorylineState { Locked, UnlockedJustNow, UnlockedNew, Unlocked }
