namespace Zyrel;

/// <summary>The one way to write progress: into the save, where it concerns this visit into the session, and on to the screens.</summary>
public sealed partial class StageStorylinesSaveData
{
    private static ZyrelEventManager Screens => ZyrelEventManager.Instance;

    public void SetStageCheckpointUnlocked(int storylineID, int stageLocalID, int checkpointLocalID)
    {
        if (!Open(storylineID, stageLocalID, out var save, out var visit)) return;
        var isNew = !save.IsCheckpointUnlocked(checkpointLocalID);
        save.SetCheckpointUnlocked(checkpointLocalID);
        visit?.CheckpointID = checkpointLocalID;
        Screens.NotifyStageCheckpointUnlocked(storylineID, stageLocalID, checkpointLocalID, isNew);
    }

    public void SetStageClueCollected(int storylineID, int stageLocalID, int clueLocalID)
    {
        if (!Open(storylineID, stageLocalID, out var save, out _)) return;
        var isNew = !save.IsClueCollected(clueLocalID);
        save.SetClueCollected(clueLocalID);
        Screens.NotifyStageClueCollected(storylineID, stageLocalID, clueLocalID, isNew);
    }

    public void SetStageClueDiscarded(int storylineID, int stageLocalID, int clueLocalID)
    {
        if (!Open(storylineID, stageLocalID, out var save, out _)) return;
        var isNew = !save.IsClueDiscarded(clueLocalID);
        save.SetClueDiscarded(clueLocalID);
        Screens.NotifyStageClueDiscarded(storylineID, stageLocalID, clueLocalID, isNew);
    }

    /// <summary>Counts a visit. Whoever comes again to a fast-forward flag may skip ahead.</summary>
    public void SetStageAccessFlag(int storylineID, int stageLocalID, int flagID)
    {
        if (!Open(storylineID, stageLocalID, out var save, out _)) return;
        if (save.IsAccessFlagTrue(flagID) && save.IDPair.StageInfo?.GetAccessFlag(flagID) is { IsRuntimeFastForwardFlag: true })
            ZyrelTimeCenter.SetRuntimeFFAvailable(true, refreshIndicator: true);
        save.SetAccessFlag(flagID);
    }

    public void SetStageTaskStatus(
        int storylineID, int stageLocalID, int taskLocalID, StageTaskStatus status, bool forceSetStatus, bool alsoSetCurrentStageSessionData)
    {
        if (!Open(storylineID, stageLocalID, out var save, out var visit, alsoSetCurrentStageSessionData)) return;
        var before = visit?.GetTaskStatus(taskLocalID) ?? save.GetTaskStatusByLocalID(taskLocalID);
        save.SetTaskStatus(taskLocalID, status, forceSetStatus);
        visit?.SetTaskStatus(taskLocalID, status);
        Screens.NotifyStageTaskStatusChanged(storylineID, stageLocalID, taskLocalID, before);
    }

    /// <param name="onEnd">Called once the player has seen it, or at once when there is nothing to see.</param>
    public void SetStageStoryEventActive(
        int storylineID, int stageLocalID, int eventID, int optionID, ZyrelVoidDelegate? onEnd, NewEventPopup.CallbackPhase callbackPhase)
    {
        var isKnown = Open(storylineID, stageLocalID, out var save, out var visit);
        var isNew = isKnown && !save.IsStoryEventActive(eventID, optionID);
        if (!isKnown || !save.SetStoryEventActive(eventID, optionID))
        {
            onEnd?.Invoke();
            return;
        }
        visit?.SetStoryEventActive(eventID, optionID);
        // What was put into the past stays there, even if the power goes in the midst of this hour.
        if (isNew && save.IDPair.StageInfo?.GetStoryEvent(eventID) is { IsButterflyEffect: true }) ZyrelDataManager.Instance.SaveCurrentPlayerData();
        Screens.NotifyStageStoryEventChanged(save.IDPair, eventID, optionID, isNew, onEnd, callbackPhase);
    }

    /// <inheritdoc cref="SetStageStoryEventActive"/>
    public void SetStageQuestEventActive(int storylineID, int stageLocalID, int eventID, ZyrelVoidDelegate? onEnd, NewEventPopup.CallbackPhase callbackPhase)
    {
        var isKnown = Open(storylineID, stageLocalID, out var save, out var visit);
        var isNew = isKnown && !save.IsQuestEventActive(eventID, checkOverrideLevel: true);
        if (!isKnown || !save.SetQuestEventActive(eventID))
        {
            onEnd?.Invoke();
            return;
        }
        visit?.SetQuestEventActive(eventID);
        Screens.NotifyStageQuestEventChanged(save.IDPair, eventID, isNew, onEnd, callbackPhase);
    }

    public void SetStageButterflyEffectTriggered(int storylineID, int stageLocalID, int effectID, bool alsoSetCurrentStageSessionData)
    {
        if (!Open(storylineID, stageLocalID, out var save, out var visit, alsoSetCurrentStageSessionData)) return;
        var isNew = !save.IsButterflyEffectTriggered(effectID);
        save.SetButterflyEffectTriggered(effectID);
        visit?.SetButterflyEffectTriggered(effectID);
        Screens.NotifyButterflyEffect(save.IDPair, effectID, isNew);
    }

    public void SetStageStatus(int storylineID, int stageLocalID, StageSaveStatus status, bool alsoSetCurrentStageSessionData)
    {
        if (!Open(storylineID, stageLocalID, out var save, out var visit, alsoSetCurrentStageSessionData)) return;
        save.SetStageStatus(status, forceSet: false);
        visit?.SetStageStatus(status);
    }

    public void SetStageEnd(int storylineID, int stageLocalID, bool showPauseUI) =>
        GetStageSaveByID(storylineID, stageLocalID, createIfNotFound: false)?.SetStageEnd(showPauseUI);

    /// <summary>The first step of every change: what to write to. The visit is given only when it is to this very stage.</summary>
    private bool Open(int storylineID, int stageLocalID, out StageInfo_SaveData save, out ZyrelRuntimeData_StageSession? visit, bool withVisit = true)
    {
        save = GetStageSaveByID(storylineID, stageLocalID, createIfNotFound: true)!;
        visit = withVisit && save is not null && ZData.Runtime.CurrentStage.Equals(save.IDPair) ? ZData.Runtime.stageSession : null;
        return save is not null;
    }
}
