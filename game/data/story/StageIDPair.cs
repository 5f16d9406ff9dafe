namespace Zyrel;

/// <summary>Names a stage by its storyline and its number there: 1-2.</summary>
public partial struct StageIDPair(int storylineID, int localStageID)
{
    public int storylineID = storylineID;
    public int localStageID = localStageID;

    public static StageIDPair Null => default;
    public readonly bool IsNull => storylineID == 0 && localStageID == 0;
    public override readonly string ToString() => $"{storylineID}-{localStageID}";

    /// <summary>Reads "1-2" from a content file; null for anything else.</summary>
    public static StageIDPair? Parse(string text) =>
        text.Split('-') is [var storyline, var stage] && int.TryParse(storyline, out var storylineID) && int.TryParse(stage, out var localStageID)
            ? new(storylineID, localStageID)
            : null;
}
