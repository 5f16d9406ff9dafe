namespace Zyrel;

/// <summary>The places where a store would hear of achievements. The game is not connected to any.</summary>
public sealed partial class ZyrelAchievementSaveData
{
    public void MarkAsSynced(string syncKey)
    {
        Log.Info($"ZyrelAchievements: MarkSynced: {syncKey}");
        if (ZData.Config.achievementConfig.GetBySyncKey(syncKey) is { } achievement && Get(achievement.name, autoCreate: false) is { collected: true } row)
            row.synced = true;
    }

    public void Sync(string name) { }
    public void SubmitSync() { }
    public void ResyncIfNecessary(string name) => Get(name, autoCreate: false)?.TrySync();
}

public sealed partial class ZyrelAchievementInfo_Save
{
    public void TrySync() { }
}
