namespace Zyrel;

public sealed partial class ZyrelEventManager
{
    public void NotifyStageEnd(int storylineID, int localStageID, bool showPauseUI)
    {
        if (ZData.Config.storylines.GetStageInfoByID(storylineID, localStageID) is not { } stage) return;
        Log.Info($"Stage{stage.IDPair} END");
        OnStageEnd?.Invoke(stage, showPauseUI);
    }

    public void NotifyStageRoleChange(string? roleName)
    {
        Log.Info($"RoleChange: {roleName}");
        OnStageRoleChange?.Invoke(roleName);
    }

    public void NotifyButterflyEffect(StageIDPair stage, int effectID, bool isNew)
    {
        Log.Info($"ButterflyEffect#{effectID}");
        OnStageButterflyEffect?.Invoke(stage, effectID, isNew);
    }

    public void NotifyStageTaskStatusChanged(int storylineID, int localStageID, int localTaskID, StageTaskStatus prevStatus)
    {
        Log.Info($"Task#{localTaskID}: {prevStatus} => {ZData.Runtime.GetCurrentStageSessionTaskStatus(localTaskID)}");
        OnStageTaskStatusChange?.Invoke(storylineID, localStageID, localTaskID, prevStatus);
    }

    public void NotifyStageClueCollected(int storylineID, int localStageID, int localClueID, bool isNew)
    {
        Log.Info($"Clue#{localClueID} (isNew:{isNew})");
        OnStageClueCollected?.Invoke(storylineID, localStageID, localClueID, isNew);
    }

    /// <summary>A clue leaves as quietly as it was wrong: no screen hears of it.</summary>
    public void NotifyStageClueDiscarded(int storylineID, int localStageID, int localClueID, bool isNew) { }

    public void NotifyStageCheckpointUnlocked(int storylineID, int localStageID, int localCheckpointID, bool isNew)
    {
        Log.Info($"Checkpoint#{localCheckpointID} (isNew:{isNew})");
        OnStageCheckpointUnlocked?.Invoke(storylineID, localStageID, localCheckpointID, isNew);
    }

    public void NotifyStoryGadgetCollected(int storyGadgetID, bool isNew)
    {
        Log.Info($"StoryGadget#{storyGadgetID} (isNew:{isNew})");
        OnStoryGadgetCollected?.Invoke(storyGadgetID, isNew);
    }

    public void NotifyGeographyNoteReveal(int geoNoteID, bool isNew)
    {
        Log.Info($"GeographyNote#{geoNoteID}: (isNew:{isNew})");
        OnGeographyNoteReveal?.Invoke(geoNoteID, isNew);
    }

    public void NotifyCurrencyFound(CurrencyType type, int amount)
    {
        Log.Info($"{type} found: {amount}");
        OnCurrencyFound?.Invoke(type, amount);
    }

    public void NotifyMindmapQED(int id, bool isNew)
    {
        Log.Info($"MindmapQED#{id}");
        OnMindmapQED?.Invoke(id, isNew);
    }

    public void NotifyTutorialTriggered(int tutorialGroupID, int tutorialNoteID, bool isNew)
    {
        Log.Info($"Tutorial#{tutorialGroupID}.{tutorialNoteID} (isNew:{isNew})");
        OnTutorialTriggeredEvent?.Invoke(tutorialGroupID, tutorialNoteID, isNew);
    }

    // Where no screen listens, nobody would ever let the waiting story go on.

    public void NotifyMemorieCollected(int id, bool isNew, ZyrelVoidDelegate? onEnd)
    {
        Log.Info($"Memorie#{id}");
        if (OnMemorieCollected is null) onEnd?.Invoke();
        else OnMemorieCollected(id, isNew, onEnd);
    }

    public void NotifyStageStoryEventChanged(
        StageIDPair stage, int eventID, int optionID, bool isNew, ZyrelVoidDelegate? onEnd, NewEventPopup.CallbackPhase callbackPhase)
    {
        Log.Info($"StoryEvent#{eventID}_option#{optionID}");
        if (OnStageStoryEventChange is null) onEnd?.Invoke();
        else OnStageStoryEventChange(stage, eventID, optionID, isNew, onEnd, callbackPhase);
    }

    public void NotifyStageQuestEventChanged(StageIDPair stage, int eventID, bool isNew, ZyrelVoidDelegate? onEnd, NewEventPopup.CallbackPhase callbackPhase)
    {
        Log.Info($"QuestEvent#{eventID}");
        if (OnStageQuestEventChange is null) onEnd?.Invoke();
        else OnStageQuestEventChange(stage, eventID, isNew, onEnd, callbackPhase);
    }
}
