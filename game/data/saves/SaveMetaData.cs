namespace Zyrel;

/// <summary>What the list of save slots tells about one game.</summary>
public struct SaveMetaData
{
    /// <summary>Local time of the last save, in ticks.</summary>
    public long saveTimeTicks;
    public StageIDPair lastUnlockedStage;
    public string version;

    public readonly string Version => version;

    public void RefreshSaveTime() => saveTimeTicks = DateTime.Now.Ticks;
    public void RefreshVersion() => version = ZyrelDefine.AppVersion;
    public readonly DateTime GetSaveTime() => new(Math.Clamp(saveTimeTicks, 0, DateTime.MaxValue.Ticks));

    public void SetLastUnlockedStage(StageIDPair stage)
    {
        Log.Info($"SaveMetaData: LastUnlockedStage: {stage}");
        lastUnlockedStage = stage;
    }
}
