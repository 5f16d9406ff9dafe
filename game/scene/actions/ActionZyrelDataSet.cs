namespace Zyrel;

/// <summary>Writes something into the story, and goes on once the player has seen it.</summary>
public sealed partial class ActionZyrelDataSet : ListAction
{
    /// <summary>What is new announces itself for so long.</summary>
    private const float PopupTime = 3.5f;
    private const float StageEndTime = 0.6f;

    private bool isWaitingForCallback;

    public ZyrelDataSetActionCategory dataCategory;

    /// <summary>The number of the event, task, clue and so on within its stage, or of a memory.</summary>
    public int localEntryID;
    public int optionID;
    public int storyGadgetID;
    public int geoNoteID;

    /// <summary>The tip to show; 0 says that what the last one asked for is done.</summary>
    public int tutorialNoteID;

    /// <summary>For stages that have no tips of their own.</summary>
    public int tutorialGroupID;

    public string gvarName = "";
    public string svarName = "";

    /// <summary>Under which key money is found.</summary>
    public string stringParam1 = "";

    /// <summary>Means the stage that is played, whatever the two numbers below say.</summary>
    public bool isCurrentStage = true;
    public int idStoryline;
    public int idLocalStage;

    public bool setBoolValue;
    public StageTaskStatus setTaskStatus;
    public StageSaveStatus setStageStatus;

    /// <summary>When to go on: as the notice of an event leaves, or as soon as it shows all events.</summary>
    public NewEventPopup.CallbackPhase eventPopupCallbackPhase;

    public override string Title => "Zyrel Data Set";
    public override string Description => "Set Zyrel Player Data.";

    public override float Run()
    {
        if (IsRunning) return isWaitingForCallback ? NextFrame : Done;
        IsRunning = true;
        if (IsKept) StageUI.Current?.HasNews = true;
        return SetZyrelData();
    }

    private static StageStorylinesSaveData Progress => ZData.Save.storylinesSave;

    /// <summary>Whether it outlasts the visit. A tip does, too, but nobody would miss it; events and memories are only news the first time, and say so themselves.</summary>
    private bool IsKept => dataCategory is not (ZyrelDataSetActionCategory.ZyrelSceneVariable or ZyrelDataSetActionCategory.AllowRuntimeFastForward
        or ZyrelDataSetActionCategory.TutorialTrigger or ZyrelDataSetActionCategory.StoryEvent or ZyrelDataSetActionCategory.Memorie);

    private float SetZyrelData()
    {
        switch (dataCategory)
        {
            case ZyrelDataSetActionCategory.StoryGadgetSetCollected:
                ZData.Save.storyGadgetSave.SetStoryGadgetCollected(storyGadgetID);
                break;
            case ZyrelDataSetActionCategory.GeographyNoteSetReveal:
                ZData.Save.geographyNoteSave.SetGeoNoteReveal(geoNoteID);
                break;
            case ZyrelDataSetActionCategory.ZyrelGlobalVariable:
                ZData.Save.globalVarSave.SetVarBoolValue(gvarName, setBoolValue);
                break;
            case ZyrelDataSetActionCategory.ZyrelSceneVariable:
                ZyrelSceneVariable.SetSceneVarBool(svarName, setBoolValue);
                break;
            case ZyrelDataSetActionCategory.TutorialTrigger when tutorialNoteID > 0:
                ZData.Save.tutorialSave.SetTutorialNoteUnlocked(ZData.Runtime.CurrentStageInfo?.GetAssociatedTutorialGroup()?.groupID ?? tutorialGroupID, tutorialNoteID);
                break;
            case ZyrelDataSetActionCategory.TutorialTrigger:
                StageUI.Current?.tutorialNoteContainer.CancelObjectiveHighlight();
                break;
            case ZyrelDataSetActionCategory.AllowRuntimeFastForward:
                ZyrelTimeCenter.SetRuntimeFFAvailable(setBoolValue, refreshIndicator: true);
                break;
            case ZyrelDataSetActionCategory.CurrencyDrop:
                ZData.Save.currencySave.TryObatainDrop(stringParam1);
                break;
            case ZyrelDataSetActionCategory.Memorie:
                isWaitingForCallback = true;
                ZData.Save.memoriesSave.SetCollected(localEntryID, GoOn);
                break;
            case ZyrelDataSetActionCategory.ButterflyEffectZone:
                Log.Error("ButterflyEffectZone action deprecated. Use TriggerHintRewriteHotspot instead.", ParentList);
                break;
            case ZyrelDataSetActionCategory.StageLoad when setBoolValue:
                ZyrelDataManager.Instance.LoadMainScene(forceReload: false);
                break;
            default:
                if (FindStage() is { StageInfo: { } info } stage) return SetStageData(stage, info);
                Log.Warning($"{ParentList}: {dataCategory} has no stage to write to", ParentList);
                break;
        }
        return NextFrame;
    }

    /// <summary>Only some things can be written into a stage that is not played.</summary>
    private StageIDPair FindStage() =>
        !isCurrentStage && dataCategory
            is ZyrelDataSetActionCategory.StoryEvent or ZyrelDataSetActionCategory.StageClueSetDiscarded or ZyrelDataSetActionCategory.StageLoad
            ? new StageIDPair(idStoryline, idLocalStage).OriginalIDP
            : ZData.Runtime.CurrentStage;

    private float SetStageData(StageIDPair stage, StageInfo info)
    {
        var (line, local) = (stage.storylineID, stage.localStageID);
        var isNew = false;
        switch (dataCategory)
        {
            case ZyrelDataSetActionCategory.StageTaskSetStatus:
                isNew = ZData.Runtime.GetCurrentStageSessionTaskStatus(localEntryID) != setTaskStatus;
                Progress.SetStageTaskStatus(line, local, localEntryID, setTaskStatus, forceSetStatus: false, alsoSetCurrentStageSessionData: true);
                break;
            case ZyrelDataSetActionCategory.StageClueSetCollected:
                isNew = !Progress.IsStageClueCollected(line, local, localEntryID);
                Progress.SetStageClueCollected(line, local, localEntryID);
                break;
            case ZyrelDataSetActionCategory.StageClueSetDiscarded:
                Progress.SetStageClueDiscarded(line, local, localEntryID);
                break;
            case ZyrelDataSetActionCategory.StageCheckpointSetUnlocked:
                Progress.SetStageCheckpointUnlocked(line, local, localEntryID);
                break;
            case ZyrelDataSetActionCategory.StageButterflyEffect:
                isNew = !ZData.Runtime.IsCurrentStageSessionButterflyEffectTriggered(localEntryID);
                Progress.SetStageButterflyEffectTriggered(line, local, localEntryID, alsoSetCurrentStageSessionData: true);
                break;
            case ZyrelDataSetActionCategory.SetAccessFlag:
                Progress.SetStageAccessFlag(line, local, localEntryID);
                break;
            case ZyrelDataSetActionCategory.StoryEvent:
                isWaitingForCallback = true;
                Progress.SetStageStoryEventActive(line, local, localEntryID, optionID, GoOn, eventPopupCallbackPhase);
                // The room in the past has been filled, so nobody has to be led there any more.
                if (info.GetStoryEvent(localEntryID) is { IsButterflyEffect: true }) StageUI.Current?.SetEffectAreaIndicator(null);
                break;
            case ZyrelDataSetActionCategory.QuestEvent:
                isWaitingForCallback = true;
                Progress.SetStageQuestEventActive(line, local, localEntryID, GoOn, eventPopupCallbackPhase);
                break;
            case ZyrelDataSetActionCategory.StageEnd:
                Progress.SetStageStatus(line, local, setStageStatus, alsoSetCurrentStageSessionData: true);
                Progress.SetStageEnd(line, local, showPauseUI: !setBoolValue);
                // Many leave the game when they have read how it went.
                ZyrelDataManager.Instance.SaveCurrentPlayerData();
                return StageEndTime;
            case ZyrelDataSetActionCategory.StageLoad:
                ZyrelDataManager.Instance.LoadZyrelStage(info, isRestart: isCurrentStage, ZyrelRuntimeData.CheckpointIDNull);
                break;
        }
        return isNew ? PopupTime : NextFrame;
    }

    private void GoOn() => isWaitingForCallback = false;
}
