namespace Zyrel;

/// <summary>What the player can be proud of.</summary>
[Config("achievements")]
public sealed class ZyrelAchievementConfig
{
    public AchievementSyncPlatform platform;
    public List<ZyrelAchievementInfo> achievements = [];

    private static ZyrelAchievementSaveData Earned => ZData.Save.achievementSave;

    public ZyrelAchievementInfo? Get(string name) => achievements.Find(name, static (row, name) => row.name == name);
    public ZyrelAchievementInfo? GetBySyncKey(string key) => achievements.Find(key, static (row, key) => row.syncKey == key);

    /// <summary>For the few moments that no counting can tell.</summary>
    public static void ManualSet(string name)
    {
        Earned.SetCollected(name, trySync: true);
        Earned.SubmitSync();
    }

    public void ReEvaluateAll()
    {
        achievements.ForEach(ReEvaluate);
        Earned.SubmitSync();
    }

    /// <summary>Looks whether one kind is due, and with it perhaps the last one of all.</summary>
    public void ReEvaluateType(ZyrelAchievementType type, bool submit)
    {
        achievements.FindAll(row => row.type == type).ForEach(ReEvaluate);
        if (Get(ZyrelAchievementAccess.Platinum) is { } platinum) ReEvaluate(platinum);
        Earned.SubmitSync();
    }

    /// <summary>A game that was played twice can have both endings.</summary>
    public static void ReEvaluateGameClear()
    {
        if (!ZyrelGlobalVarAccess.IsGameClear) return;
        if (ZyrelGlobalVarAccess.IsQuarlSleep) ManualSet(ZyrelAchievementAccess.FinAsleep);
        if (ZyrelGlobalVarAccess.IsTellQuarlTruth) ManualSet(ZyrelAchievementAccess.FinAwake);
    }

    private static void ReEvaluate(ZyrelAchievementInfo achievement)
    {
        if (Earned.IsCollected(achievement.name)) Earned.ResyncIfNecessary(achievement.name);
        else if (achievement.Evaluate()) Earned.SetCollected(achievement.name, trySync: true);
    }
}

public enum AchievementSyncPlatform { None, Store }
