namespace Zyrel;

/// <summary>What a change to the past leaves behind: room for a butterfly event, a new look, or whatever its minigame decides.</summary>
public enum HotspotRewriteTargetType { Critical, Trivial, Minigame }

/// <summary>One thing that can be put into the past, and whose quest needs it.</summary>
public sealed partial class HotspotRewriteTargetInfo
{
    private bool? cached_IsRewritable;
    private bool? cached_IsRewrited;

    public string minigameKey = "";

    /// <summary>What the change comes to, for those who write the scene. The game does not show it.</summary>
    public string rewriteSuccessTips = "";
    public HotspotRewriteTargetType type;

    /// <summary>The event of the stage being played that becomes possible; 0 for none.</summary>
    public int unlockButterflyEventID;

    /// <summary>The name under which a new look is remembered.</summary>
    public string trivialRewriteTag = "";

    /// <summary>The stage whose quest needs this, and others that need it too.</summary>
    public StageIDPair targetQuestStage;
    public List<StageIDPair> alternativeQuestStages = [];

    /// <summary>Has to have happened before.</summary>
    public DraftRefEventInfo optionalConditionEvent;

    /// <summary>Has to be noted down in the scene.</summary>
    public string optionalConditionSceneVar = "";

    public bool IsCritical => type == HotspotRewriteTargetType.Critical;
    public bool IsTrivial => type == HotspotRewriteTargetType.Trivial;
    public bool IsMinigame => type == HotspotRewriteTargetType.Minigame;

    public bool IsQuestStarted => HasAnyQuestStageStarted();
    public bool IsHinted => HasAnyQuestStageHinted();
    public bool IsButterflyEventTriggered => unlockButterflyEventID != 0 && (PlayedStageSave?.IsStoryEventActive(unlockButterflyEventID, 0) ?? false);

    /// <summary>Whether somebody needs this now, and nothing stands in its way. Asked in every frame, so the answer is kept.</summary>
    public bool IsRewritable => cached_IsRewritable ??= HasAnyQuestStageStarted()
        && (optionalConditionEvent.IsNull || optionalConditionEvent.CheckEventActive())
        && (optionalConditionSceneVar == "" || ZyrelSceneVariable.GetSceneVarBool(optionalConditionSceneVar));

    /// <summary>Whether it is there already, since this visit or an earlier one. A minigame that makes no room for an event, or makes it and stays open, can be played until its ending says otherwise.</summary>
    public bool IsRewrited => IsMinigame && ZData.Runtime.stageSession.IsMinigameRewriteEnd(minigameKey)
        || (cached_IsRewrited ??= !StaysOpen && PlayedStageSave is { } save
            && (IsTrivial ? save.CheckTrivialRewriteTag(trivialRewriteTag) : IsButterflyEventTriggered || save.IsStoryEventEffectAllowed(unlockButterflyEventID)));

    /// <summary>The event is possible now, and waits for the player.</summary>
    public bool IsUnseen => unlockButterflyEventID != 0 && !IsButterflyEventTriggered && PlayedStageSave is { } save && save.IsStoryEventEffectAllowed(unlockButterflyEventID);

    private bool StaysOpen => IsMinigame && ZData.Config.minigameConfig.GetMinigameVar(minigameKey) is { } minigame
        && minigame.logicInfo.ruleSets.Exists(static ending => ending is { setAllowButterflyEvent: true, disableRewriteAfterCutscene: false });

    private static StageInfo_SaveData? PlayedStageSave => ZData.Runtime.CurrentStage.StageSave;

    public IEnumerable<StageIDPair> EnumerateQuestStages() => alternativeQuestStages.Prepend(targetQuestStage);
    public bool MatchQuestStage(StageIDPair stage) => EnumerateQuestStages().Any(served => served.Equals(stage));
    public bool HasAnyQuestStageStarted() => EnumerateQuestStages().Any(static served => served.IsQuestStarted);

    /// <summary>Puts it into the past of the stage being played.</summary>
    public void RewriteTarget()
    {
        if (PlayedStageSave is not { } save) Log.Error("HotspotRewriteTarget: current stage not found.");
        else if (IsTrivial) save.SetTrivialRewriteTag(trivialRewriteTag);
        else if (IsCritical) SetAllowCriticalEventEffect();
    }

    /// <summary>From now on it has always been there, also for whoever leaves before it could tell what came of it. A minigame does this when its ending says so.</summary>
    public void SetAllowCriticalEventEffect() => PlayedStageSave?.eventSave.DecideStoryEvent(unlockButterflyEventID);

    public void ClearCache() => cached_IsRewritable = cached_IsRewrited = null;
}
