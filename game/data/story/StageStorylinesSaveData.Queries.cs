namespace Zyrel;

/// <summary>Questions to the progress. None of them changes it.</summary>
public sealed partial class StageStorylinesSaveData
{
    public StageSaveStatus GetStageStatus(int storylineID, int stageLocalID) => Find(storylineID, stageLocalID)?.stageStatus ?? StageSaveStatus.Default;
    public StageLockState GetStageLockStatus(int storylineID, int stageLocalID) => Find(storylineID, stageLocalID)?.stageLockState ?? StageLockState.Locked;

    public StageTaskStatus GetStageTaskStatus(int storylineID, int stageLocalID, int taskLocalID) =>
        Find(storylineID, stageLocalID)?.GetTaskStatusByLocalID(taskLocalID) ?? StageTaskStatus.NotAvailable;

    public bool IsStageCheckpointUnlocked(int storylineID, int stageLocalID, int checkpointLocalID) =>
        Find(storylineID, stageLocalID)?.IsCheckpointUnlocked(checkpointLocalID) ?? false;

    public bool IsStageClueCollected(int storylineID, int stageLocalID, int clueLocalID) =>
        Find(storylineID, stageLocalID)?.IsClueCollected(clueLocalID) ?? false;

    public bool IsStageClueDiscarded(int storylineID, int stageLocalID, int clueLocalID) =>
        Find(storylineID, stageLocalID)?.IsClueDiscarded(clueLocalID) ?? false;

    public bool IsStageAccessFlagTrue(int storylineID, int stageLocalID, int flagID) =>
        Find(storylineID, stageLocalID)?.IsAccessFlagTrue(flagID) ?? false;

    public bool IsStageStoryEventActive(int storylineID, int stageLocalID, int eventID, int optionID) =>
        Find(storylineID, stageLocalID)?.IsStoryEventActive(eventID, optionID) ?? false;

    public bool IsStageQuestEventActive(int storylineID, int stageLocalID, int eventID) =>
        Find(storylineID, stageLocalID)?.IsQuestEventActive(eventID, checkOverrideLevel: true) ?? false;

    public bool IsStageButterflyEffectTriggered(int storylineID, int stageLocalID, int effectID) =>
        Find(storylineID, stageLocalID)?.IsButterflyEffectTriggered(effectID) ?? false;

    public bool IsStorylineUnlocked(int storylineID) => GetStorylineSaveByID(storylineID, createIfNotFound: false) is { IsUnlocked: true };

    public bool StorylineHasAnyUnlockedStage(int storylineID)
    {
        if (storylineID == ZData.Config.storylines.finalChapterStorylineID) return FinalChapterHasAnyUnlockedStage();
        return GetStorylineSaveByID(storylineID, createIfNotFound: false) is { IsUnlocked: true } storyline
            && storyline.stageSave.Exists(static stage => stage.IsAlreadyUnlocked);
    }

    public bool FinalChapterHasAnyUnlockedStage() =>
        ZData.Config.book.GetFinalChapterPageInfo()?.Content?.finalChapterInfo.designatedStages.Exists(static stage => stage.IsUnlocked) ?? false;

    public bool HasAnyStartedQuest() => storylinesSave.Exists(static storyline => storyline.stageSave.Exists(static stage => stage.IsQuestStarted()));

    /// <summary>The stages whose quests may need something from the past. Where no other hour can help, nothing would ever fit.</summary>
    public StageIDPair[] GetRewriteTaskCandidateStages()
    {
        var found = new List<StageIDPair>();
        foreach (var stage in storylinesSave.SelectMany(static storyline => storyline.stageSave))
        {
            if (stage.IDPair.StageInfo is not { } info) Log.Error($"Stage{stage.IDPair} NotFound");
            else if (stage.IsQuestStarted() && info.changedBy.Length > 0) found.Add(stage.IDPair);
        }
        return [.. found];
    }

    private StageInfo_SaveData? Find(int storylineID, int stageLocalID) => GetStageSaveByID(storylineID, stageLocalID, createIfNotFound: false);
}
