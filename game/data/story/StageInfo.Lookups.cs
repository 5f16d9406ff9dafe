namespace Zyrel;

public sealed partial class StageInfo
{
    public StageIDPair IDPair => new(GetStorylineID(), localStageID);
    public int GetStorylineID() => ZData.Config.storylines.GetStorylineByStageInfo(this)?.storylineID ?? 0;

    public bool HasButterflyEffect => effects.Length > 0;

    public StageStoryEvent? GetStoryEvent(int id)
    {
        var found = Array.Find(storyEvents, ev => ev.id == id);
        if (found is null) Log.Error($"StoryEvent #{id} NotFound");
        return found;
    }

    public IEnumerable<StageStoryEvent> EnumerateButterflyEvents() => storyEvents.Where(static ev => ev.IsButterflyEffect);
    public StageQuestEvent? GetQuestEvent(int id) => questChain.GetEvent(id);

    /// <summary>What the card of a quest event says, or the small one beside it: that of a butterfly effect tells what led to it.</summary>
    public string GetQuestEventText(StageQuestEvent ev, bool isExtraStamp) =>
        !isExtraStamp ? ev.info.text
        : ev.IsEffect ? GetEffectChain(ev.effectChainID)?.GetEndOfChain()?.info.text ?? ""
        : ev.ExtraText;

    /// <summary>What other hours have not done for this one yet. Of the good ends of one hour, any is enough.</summary>
    public IEnumerable<ZyrelCondition> MissingChanges => changedBy.Where(static change =>
        !change.Evaluate() && change is not { conditionType: ZyrelConditionType.QuestEventActive, stageIDPair.IsQuestComplete: true });

    public StageSubScene? GetSubScene(string key) => Array.Find(subScenes, scene => scene.key == key);
    public string? GetSubSceneKeyBySceneFilename(string filename) => Array.Find(subScenes, scene => scene.filename == filename)?.key;

    public StageButterflyEffect? GetButterflyEffectByLocalID(int id) => Array.Find(effects, effect => effect.id == id);
    public StageEffectChain? GetEffectChain(int id) => Array.Find(effectChains, chain => chain.id == id);
    public StageEffectSlideChain? GetEffectSlideChain(int id) => Array.Find(effectChainsV2, chain => chain.id == id);
    public StageTask? GetTaskByLocalID(int localID) => Array.Find(tasks, task => task.localTaskID == localID);
    public StageClue? GetClueByLocalID(int localID) => Array.Find(clues, clue => clue.localClueID == localID);
    public StageCheckpoint? GetCheckpointByLocalID(int localID) => Array.Find(checkpoints, checkpoint => checkpoint.localCheckpointID == localID);
    public StageAccessFlag? GetAccessFlag(int flagID) => Array.Find(accessFlags, flag => flag.flagID == flagID);

    public TutorialGroup? GetAssociatedTutorialGroup() =>
        associatedTutorialGroupID > 0 ? ZData.Config.tutorialConfig.GetGroup(associatedTutorialGroupID) : null;

    public StageSummary GetStageSummary(bool isClear, bool isFailed) => isFailed ? failedSummary : isClear ? successSummary : defaultSummary;
    public StageSummary GetStageSummaryDefault() => defaultSummary;

    /// <summary>The key of how a stage stands, as the journal tells it: what is on the screen follows its language.</summary>
    public static string StatusTextOf(StageInfo_SaveData? save) =>
        save is { stageStatus: StageSaveStatus.Default, IsVisited: true } ? ZData.Config.storylines.StageStatusText_Begun
        : StageSaveStatusToText(save?.stageStatus ?? StageSaveStatus.Default) ?? "";

    public static string? StageSaveStatusToText(StageSaveStatus status) => status switch
    {
        StageSaveStatus.Default => ZData.Config.storylines.StageStatusText_Default,
        StageSaveStatus.Failed => ZData.Config.storylines.StageStatusText_Failed,
        StageSaveStatus.Success => ZData.Config.storylines.StageStatusText_Success,
        _ => null,
    };
}
