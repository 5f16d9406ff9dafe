namespace Zyrel;

/// <summary>How far the player is in every storyline reached so far.</summary>
public sealed partial class StageStorylinesSaveData
{
    public List<StageStoryline_SaveData> storylinesSave = [];

    /// <summary>How many completed storylines the player was already shown.</summary>
    public int checkedCompleteStorylineCount;

    public StageInfo_SaveData? GetStageSaveByID(int storylineID, int localStageID, bool createIfNotFound) => storylinesSave
        .Find(storylineID, static (row, id) => row.storylineID == id)?.stageSave
        .Find(localStageID, static (stage, id) => stage.stageLocalID == id);

    /// <summary>Lets the player begin somewhere.</summary>
    public void UnlockInitialStages() { }
}

public sealed partial class StageStoryline_SaveData
{
    public int storylineID;
    public int lastFinishedLocalStageID;
    public int lastUnlockedLocalStageID;
    public StorylineState state = StorylineState.Unlocked;
    public List<StageInfo_SaveData> stageSave = [];
}

public enum StorylineState { Locked, UnlockedJustNow, UnlockedNew, Unlocked }
