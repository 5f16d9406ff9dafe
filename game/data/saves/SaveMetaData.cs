namespace Zyrel;

/// <summary>What the list of save slots tells about one game.</summary>
public partial struct SaveMetaData
{
    /// <summary>Local time of the last save, in ticks.</summary>
    public long saveTimeTicks;
    public StageIDPair lastUnlockedStage;
    public string version;
}
