namespace Zyrel;

/// <summary>Makes the hotspot beside it a place where something can be put into the past.</summary>
public sealed class HotspotRewriteTarget : Component
{
    /// <summary>What fits in here; the first that is wanted and possible counts.</summary>
    [Main]
    public HotspotRewriteTargetInfo[] targetInfos = [];

    /// <summary>Its marker beats, for whoever has held other things in vain.</summary>
    [Runtime] public bool IsPointedOut { get; set; }

    /// <summary>Whether something was put in here, and nothing more can be at present.</summary>
    public bool HasRewritedAllAvailableTargets()
    {
        var hasRewrited = false;
        foreach (var target in targetInfos)
        {
            if (target.IsRewrited) hasRewrited = true;
            else if (target.IsRewritable) return false;
        }
        return hasRewrited;
    }

    /// <summary>Whether something can be put in, for whomever.</summary>
    public bool HasRoom => Array.Exists(targetInfos, static target => target is { IsRewritable: true, IsRewrited: false });

    /// <summary>Whether this is the right place for the quest of a stage, and something has to happen in this hour first.</summary>
    public bool IsTooEarlyFor(StageIDPair questStage) =>
        Array.Exists(targetInfos, target => target is { IsTrivial: false, IsRewritable: false, IsRewrited: false } && target.MatchQuestStage(questStage));

    /// <summary>Whether it waits for something that matters.</summary>
    public bool IsOpen => Array.Exists(targetInfos, static target => target is { IsTrivial: false, IsRewritable: true, IsRewrited: false });

    /// <summary>The same, and the player can see it.</summary>
    public bool IsOpenInSight => IsOpen && Get<Hotspot>() is { IsInSight: true };

    /// <summary>Something is in there now, and nobody has looked at it yet.</summary>
    public bool HasUnseenChange => Array.Exists(targetInfos, static target => target.IsUnseen);

    /// <summary>What a conclusion on a mind map points at, as long as there is room for it.</summary>
    public HotspotRewriteTargetInfo? GetHintedTarget() =>
        Array.Find(targetInfos, static target => target is { IsButterflyEventTriggered: false, IsRewrited: false } && target.HasAnyQuestStageHinted());

    /// <summary>What can be put in here for the quest of a stage.</summary>
    /// <param name="isSuperRewrite">Also finds what is only hinted at, or only changes a look.</param>
    public HotspotRewriteTargetInfo? GetTarget(StageIDPair questFromStage, bool isSuperRewrite) => Array.Find(targetInfos, target =>
        target.MatchQuestStage(questFromStage) && !target.IsRewrited
        && (target.IsRewritable || isSuperRewrite && (target.IsTrivial || target.HasAnyQuestStageHinted())));

    /// <summary>Lets every entry ask the story again.</summary>
    public void ClearTargetInfoCache()
    {
        foreach (var target in targetInfos) target.ClearCache();
    }

    public bool HasTrivialRewriteTag(string tag) => Array.Exists(targetInfos, target => target.IsTrivial && target.trivialRewriteTag == tag);

    public static HotspotRewriteTarget? FindTargetByTrivialRewriteTag(string tag) =>
        Scenes.FindAll<HotspotRewriteTarget>().FirstOrDefault(target => target.HasTrivialRewriteTag(tag));
}
