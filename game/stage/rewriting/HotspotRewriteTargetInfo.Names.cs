namespace Zyrel;

public sealed partial class HotspotRewriteTargetInfo : INamesThings
{
    public string? FindFault(string file) => EnumerateQuestStages().Select(static stage => new StoryNames(stage.storylineID, stage.localStageID).MissStage())
        .Append(unlockButterflyEventID == 0 ? null : new StoryNames(file).MissButterflyEffect(unlockButterflyEventID))
        .FirstOrDefault(static fault => fault is not null);
}
