namespace Zyrel;

/// <summary>The one way to write progress: into the save, where it concerns this visit into the session, and on to the screens.</summary>
public sealed partial class StageStorylinesSaveData
{
    private static ZyrelEventManager Screens => ZyrelEventManager.Instance;

    public void SetStageCheckpointUnlocked(int storylineID, int stageLocalID, int checkpointLocalID)
    {
        if (GetStageSaveByID(storylineID, stageLocalID, createIfNotFound: true) is not { } stage) return;
        var isNew = !stage.IsCheckpointUnlocked(checkpointLocalID);
        stage.SetCheckpointUnlocked(checkpointLocalID);
        ZData.Runtime.SetCurrentStageSessionCheckpoint(checkpointLocalID);
        Screens.NotifyStageCheckpointUnlocked(storylineID, stageLocalID, checkpointLocalID, isNew);
    }

    public void SetStageClueCollected(int storylineID, int stageLocalID, int clueLocalID)
    {
        if (GetStageSaveByID(storylineID, stageLocalID, createIfNotFound: true) is not { } stage) return;
        var isNew = !stage.IsClueCollected(clueLocalID);
        stage.SetClueCollected(clueLocalID);
        Screens.NotifyStageClueCollected(storylineID, stageLocalID, clueLocalID, isNew);
    }

    public void SetStageClueDiscarded(int storylineID, int stageLocalID, int clueLocalID)
    {
        if (GetStageSaveByID(storylineID, stageLocalID, createIfNotFound: true) is not { } stage) return;
        var isNew = !stage.IsClueDiscarded(clueLocalID);
        stage.SetClueDiscarded(clueLocalID);
        Screens.NotifyStageClueDiscarded(storylineID, stageLocalID, clueLocalID, isNew);
    }

    /// <summary>Counts a visit. Whoever comes again to a fast-forward flag may skip ahead.</summary>
    public void SetStageAccessFlag(int storylineID, int stageLocalID, int flagID)
    {
        if (GetStageSaveByID(storylineID, stageLocalID, createIfNotFound: true) is not { } stage) return;
        if (stage.IsAccessFlagTrue(flagID) && stage.IDPair.StageInfo?.GetAccessFlag(flagID) is { IsRuntimeFastForwardFlag: true })
            ZyrelTimeCenter.SetRuntimeFFAvailable(true, refreshIndicator: true);
        stage.SetAccessFlag(flagID);
    }

    public void SetStageTaskStatus(
        int storylineID, int stageLocalID, int taskLocalID, StageTaskStatus status, bool forceSetStatus, bool alsoSetCurrentStageSessionData)
    {
        if (GetStageSaveByID(storylineID, stageLocalID, createIfNotFound: true) is not { } stage) return;
        var before = alsoSetCurrentStageSessionData
            ? ZData.Runtime.GetCurrentStageSessionTaskStatus(taskLocalID)
            : stage.GetTaskStatusByLocalID(taskLocalID);
        stage.SetTaskStatus(taskLocalID, status, forceSetStatus);
        if (alsoSetCurrentStageSessionData) ZData.Runtime.SetCurrentStageSessionTaskStatus(taskLocalID, status);
        Screens.NotifyStageTaskStatusChanged(storylineID, stageLocalID, taskLocalID, before);
    }

    /// <param name="onEnd">Called once the player has seen it, or at once when there is nothing to see.</param>
    public void SetStageStoryEventActive(
        int storylineID, int stageLocalID, int eventID, int optionID, ZyrelVoidDelegate? onEnd, NewEventPopup.CallbackPhase callbackPhase)
    {
        var stage = GetStageSaveByID(storylineID, stageLocalID, createIfNotFound: true);
        var isNew = stage is not null && !stage.IsStoryEventActive(eventID, optionID);
        if (stage is null || !stage.SetStoryEventActive(eventID, optionID))
        {
            onEnd?.Invoke();
            return;
        }
        if (IsPlayed(stage)) ZData.Runtime.stageSession.SetStoryEventActive(eventID, optionID);
        Screens.NotifyStageStoryEventChanged(stage.IDPair, eventID, optionID, isNew, onEnd, callbackPhase);
    }

    /// <inheritdoc cref="SetStageStoryEventActive"/>
    public void SetStageQuestEventActive(int storylineID, int stageLocalID, int eventID, ZyrelVoidDelegate? onEnd, NewEventPopup.CallbackPhase callbackPhase)
    {
        var stage = GetStageSaveByID(storylineID, stageLocalID, createIfNotFound: true);
        var isNew = stage is not null && !stage.IsQuestEventActive(eventID, checkOverrideLevel: true);
        if (stage is null || !stage.SetQuestEventActive(eventID))
        {
            onEnd?.Invoke();
            return;
        }
        if (IsPlayed(stage)) ZData.Runtime.stageSession.SetQuestEventActive(eventID);
        Screens.NotifyStageQuestEventChanged(stage.IDPair, eventID, isNew, onEnd, callbackPhase);
    }

    public void SetStageButterflyEffectTriggered(int storylineID, int stageLocalID, int effectID, bool alsoSetCurrentStageSessionData)
    {
        if (GetStageSaveByID(storylineID, stageLocalID, createIfNotFound: true) is not { } stage) return;
        var isNew = !stage.IsButterflyEffectTriggered(effectID);
        stage.SetButterflyEffectTriggered(effectID);
        if (alsoSetCurrentStageSessionData) ZData.Runtime.SetCurrentStageSessionButterflyEffectTriggered(effectID);
        Screens.NotifyButterflyEffect(stage.IDPair, effectID, isNew);
    }

    public void SetStageStatus(int storylineID, int stageLocalID, StageSaveStatus status, bool alsoSetCurrentStageSessionData)
    {
        if (GetStageSaveByID(storylineID, stageLocalID, createIfNotFound: true) is not { } stage) return;
        stage.SetStageStatus(status, forceSet: false);
        if (alsoSetCurrentStageSessionData) ZData.Runtime.SetCurrentStageSessionStatus(status);
    }

    public void SetStageEnd(int storylineID, int stageLocalID, bool showPauseUI) =>
        GetStageSaveByID(storylineID, stageLocalID, createIfNotFound: false)?.SetStageEnd(showPauseUI);

    private static bool IsPlayed(StageInfo_SaveData stage) => ZData.Runtime.CurrentStage.Equals(stage.IDPair);
}
