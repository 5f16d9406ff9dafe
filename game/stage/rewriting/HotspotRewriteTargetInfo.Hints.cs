namespace Zyrel;

public sealed partial class HotspotRewriteTargetInfo
{
    /// <summary>Whether a conclusion about one of the quests lies on its mind map and points here.</summary>
    public bool HasAnyQuestStageHinted() => EnumerateQuestStages().Any(IsHintedBy);

    private bool IsHintedBy(StageIDPair questStage)
    {
        if (questStage.RefMindmap is not { } map || ZData.Save.mindmapSave.Get(map.id, autoCreate: false) is not { } mapSave) return false;
        if (IsMinigame && MatchHushingRuleSet() is { } rules)
        {
            Log.Info($"RewriteHint suppressed from {minigameKey}:{rules.name}");
            return false;
        }
        return map.EnumerateQEDNodes().Any(qed => mapSave.HasOnMap(qed.id)
            && qed.extra.qedJumpToStage.Equals(ZData.Runtime.CurrentStage) && qed.extra.qedTargetButterflyEventId == unlockButterflyEventID);
    }

    /// <summary>The ending that a minigame stands at, if nobody has to be sent there any more.</summary>
    private MinigameRuleSet? MatchHushingRuleSet() =>
        ZData.Runtime.stageSession.GetMinigameSave(minigameKey) is { } left
        && ZData.Config.minigameConfig.GetMinigameVar(minigameKey)?.logicInfo.MatchRuleSet(left.data) is { suppressRewriteHintOnMatch: true } rules ? rules : null;
}
