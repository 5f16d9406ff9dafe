namespace Zyrel;

public sealed partial class StageStorylinesSaveData
{
    private const int completableStorylines = 4;

    /// <summary>Lets the player begin somewhere.</summary>
    public void UnlockInitialStages()
    {
        foreach (var stage in ZData.Config.storylines.initialUnlockedStages ?? [new(1, 1)])
            GetStageSaveByID(stage.storylineID, stage.localStageID, createIfNotFound: true);
    }

    /// <summary>Opens the stages whose time has come, and takes away those that no longer happen.</summary>
    public void RefreshStageDependencies(StageIDPair finishedStage)
    {
        foreach (var dependency in ZData.Config.storylines.dependency.dependencyList)
        {
            var save = dependency.stageIDPair.StageSave;
            if (save is null or { IsLocked: true })
            {
                if (dependency.EvaluateUnlock()) dependency.stageIDPair.GetOrCreateStageSave?.SetStageUnlockable();
            }
            else if (save.IsAvailable && dependency.EvaluateDiscard()) save.SetStageDiscarded();
        }
    }

    /// <summary>The stages that have become possible and that the player has not heard of yet.</summary>
    public List<StageIDPair> GetNewlyUnlockedStages() =>
    [
        .. from storyline in storylinesSave
           where storyline.storylineID != 0
           from stage in storyline.stageSave
           where stage.IsUnlockableJustNow && stage.IDPair.IsValid
           select stage.IDPair,
    ];

    public int GetCheckedCompleteStorylineCount() => Math.Max(0, checkedCompleteStorylineCount);
    public void RecordCheckedCompleteStorylineCount() => SetCheckedCompleteStorylineCount(GetCurrentCompletedStorylineCount());

    public void SetCheckedCompleteStorylineCount(int count)
    {
        Log.Info($"StorylineSave: Record CheckedCompleteStorylineCount: {count}");
        checkedCompleteStorylineCount = count;
    }

    /// <summary>How many of the four protagonists have won every stage of their own. Those of the final chapter do not count.</summary>
    public int GetCurrentCompletedStorylineCount() => checkedCompleteStorylineCount == completableStorylines
        ? completableStorylines
        : Enumerable.Range(1, completableStorylines).Count(IsStorylineComplete);

    public bool IsStorylineComplete(int storylineID) => ZData.Config.storylines.GetStorylineByID(storylineID) is { } storyline
        && storyline.stages.TrueForAll(stage => stage.IDPair.AliasIDP.storylineID != storylineID || stage.IDPair.IsStageClearSuccess);
}
