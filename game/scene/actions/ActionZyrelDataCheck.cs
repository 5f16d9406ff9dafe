namespace Zyrel;

/// <summary>Asks how the story stands, and goes on in one of two ways.</summary>
public sealed partial class ActionZyrelDataCheck : ConditionAction
{
    public ZyrelDataCheckActionCategory dataCategory;
    public int localEntryID;
    public int optionID;
    public int storyGadgetID;
    public int geoNoteID;
    public string gvarName = "";
    public string svarName = "";

    /// <summary>The key of money that can be found, or the tag of a small change to the past.</summary>
    public string stringParam1 = "";

    /// <summary>Means the stage that is played, whatever the two numbers below say.</summary>
    public bool isCurrentStage = true;
    public int storylineID;
    public int localStageID;
    public StageTaskStatus checkTaskStatus;

    /// <summary>Counts what happened on earlier visits to the stage as well.</summary>
    public bool checkHistoryRecord;

    public override string Title => "Zyrel Data Check";
    public override string Description => "Check Zyrel Player Data.";

    private StageIDPair Stage => isCurrentStage && !ZData.Runtime.CurrentStage.IsNull ? ZData.Runtime.CurrentStage : new(storylineID, localStageID);

    protected override bool Check()
    {
        var (session, save) = (ZData.Runtime.stageSession, Stage.StageSave);
        var asksSession = isCurrentStage && !checkHistoryRecord;
        return dataCategory switch
        {
            ZyrelDataCheckActionCategory.StageTaskCheckStatus => checkTaskStatus ==
                (isCurrentStage ? session.GetTaskStatus(localEntryID) : save?.GetTaskStatusByLocalID(localEntryID) ?? StageTaskStatus.NotAvailable),
            ZyrelDataCheckActionCategory.StageClueCheckCollected => save?.IsClueCollected(localEntryID) ?? false,
            ZyrelDataCheckActionCategory.StageCheckpointCheckUnlocked => save?.IsCheckpointUnlocked(localEntryID) ?? false,
            ZyrelDataCheckActionCategory.StageCheckButterflyEffect =>
                isCurrentStage ? session.IsButterflyEffectTriggered(localEntryID) : save?.IsButterflyEffectTriggered(localEntryID) ?? false,
            ZyrelDataCheckActionCategory.StoryGadgetCheckCollected => ZData.Save.storyGadgetSave.IsStoryGadgetCollected(storyGadgetID),
            ZyrelDataCheckActionCategory.GeographyNoteCheckCollected => ZData.Save.geographyNoteSave.IsGeoNoteCollected(geoNoteID),
            ZyrelDataCheckActionCategory.ZyrelGlobalVariable => ZData.Save.globalVarSave.GetVarBoolValue(gvarName),
            ZyrelDataCheckActionCategory.ZyrelSceneVariable => ZyrelSceneVariable.GetSceneVarBool(svarName),
            ZyrelDataCheckActionCategory.CheckAccessFlag => save?.IsAccessFlagTrue(localEntryID) ?? false,
            ZyrelDataCheckActionCategory.StoryEvent =>
                asksSession ? session.IsStoryEventActive(localEntryID, optionID) : save?.IsStoryEventActive(localEntryID, optionID) ?? false,
            ZyrelDataCheckActionCategory.QuestEvent => asksSession
                ? session.IsQuestEventActive(localEntryID, checkOverrideLevel: true)
                : save?.IsQuestEventActive(localEntryID, checkOverrideLevel: true) ?? false,
            ZyrelDataCheckActionCategory.ButterflyEffectPermit => save?.IsStoryEventEffectAllowed(localEntryID) ?? false,
            ZyrelDataCheckActionCategory.TrivialRewriteTag => ZData.Runtime.CurrentStage.StageSave?.CheckTrivialRewriteTag(stringParam1) ?? false,
            ZyrelDataCheckActionCategory.CurrencyDropCollected => ZData.Save.currencySave.IsDropObtained(stringParam1),
            ZyrelDataCheckActionCategory.MinigameRefSceneVar => ZyrelMinigameSaveData.CheckMinigameVar(stringParam1),
            ZyrelDataCheckActionCategory.Memorie => ZData.Save.memoriesSave.IsCollected(localEntryID),
            ZyrelDataCheckActionCategory.StageSettled => save?.IsSettled ?? false,
            _ => true,
        };
    }
}
