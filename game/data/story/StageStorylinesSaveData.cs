namespace Zyrel;

/// <summary>How far the player is in every storyline reached so far. Stages go by their own names here, never by those of the final chapter.</summary>
public sealed partial class StageStorylinesSaveData
{
    public List<StageStoryline_SaveData> storylinesSave = [];

    /// <summary>How many completed storylines the player was already shown.</summary>
    public int checkedCompleteStorylineCount;

    /// <summary>The hour that the player is in, as long as it is not over. One that still stands here another day was cut short.</summary>
    public StageIDPair stageUnderWay;

    public StageStoryline_SaveData? GetStorylineSaveByID(int storylineID, bool createIfNotFound) => !ValidateStorylineID(storylineID) ? null :
        storylinesSave.Find(storylineID, static (row, id) => row.storylineID == id, createIfNotFound, static id =>
        {
            Log.Info($"StageStoryline_SaveData#{id} CREATED.");
            return new() { storylineID = id };
        });

    public StageInfo_SaveData? GetStageSaveByID(int storylineID, int localStageID, bool createIfNotFound) =>
        GetStorylineSaveByID(storylineID, createIfNotFound)?.GetStageSaveByLocalID(localStageID, createIfNotFound);

    public static bool ValidateStorylineID(int storylineID)
    {
        var isKnown = ZData.Config.storylines.GetStorylineByID(storylineID) is not null;
        if (!isKnown) Log.Error($"Storyline#{storylineID} Not found in config.");
        return isKnown;
    }
}
