namespace Zyrel;

/// <summary>Names a stage by its storyline and its number there: 1-2.</summary>
public partial struct StageIDPair(int storylineID, int localStageID)
{
    public int storylineID = storylineID;
    public int localStageID = localStageID;
}
