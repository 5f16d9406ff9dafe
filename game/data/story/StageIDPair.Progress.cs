namespace Zyrel;

/// <summary>What is told about the stage, and how far the player is in it.</summary>
public partial struct StageIDPair
{
    public readonly StageInfo? StageInfo
    {
        get
        {
            var own = OriginalIDP;
            return ZData.Config.storylines.GetStageInfoByID(own.storylineID, own.localStageID);
        }
    }

    public readonly bool IsValid => !IsNull && StageInfo is not null;

    /// <summary>Null as long as the player has not come so far.</summary>
    public readonly StageInfo_SaveData? StageSave => FindSave(createIfNotFound: false);
    public readonly StageInfo_SaveData? GetOrCreateStageSave => FindSave(createIfNotFound: true);

    public readonly bool IsUnlocked => StageSave is { IsAlreadyUnlocked: true };
    public readonly bool IsStageClearSuccess => StageSave is { IsFinishedSuccess: true };
    public readonly bool IsQuestStarted => StageSave?.IsQuestStarted() ?? false;
    public readonly bool IsQuestComplete => StageSave?.IsQuestComplete(anyComplete: true) ?? false;

    public readonly ZyrelMindMap? RefMindmap => ZData.Config.mindmapConfig.Get(this);
    public readonly bool IsMindmapRevealed => RefMindmap?.IsRevealed() ?? false;

    /// <summary>The next number of the storyline, whether or not there is such a stage.</summary>
    public readonly StageIDPair NextStageIDPair(bool validate) => Neighbour(1, validate);
    public readonly StageIDPair PrevStageIDPair(bool validate) => Neighbour(-1, validate);

    private readonly StageIDPair Neighbour(int step, bool validate)
    {
        if (validate && !IsValid) return Null;
        var own = OriginalIDP;
        return new(own.storylineID, own.localStageID + step);
    }

    private readonly StageInfo_SaveData? FindSave(bool createIfNotFound)
    {
        var own = OriginalIDP;
        return ZData.Save.storylinesSave.GetStageSaveByID(own.storylineID, own.localStageID, createIfNotFound);
    }
}
