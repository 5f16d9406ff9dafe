namespace Zyrel;

/// <summary>What the player can be proud of.</summary>
[Config("achievements")]
public sealed partial class ZyrelAchievementConfig
{
    public AchievementSyncPlatform platform;
    public List<ZyrelAchievementInfo> achievements = [];

    public void ReEvaluateType(ZyrelAchievementType type, bool submit) { }
}

public sealed partial class ZyrelAchievementInfo
{
    public string name = "";
    public ZyrelAchievementType type;
    public string syncKey = "";

    /// <summary>How many, or which group; -1 for all.</summary>
    public int intParam;
}

public enum ZyrelAchievementType { ManualSet, QuestComplete, MindmapComplete, MemoriesGroup, GeoNote, Platinum, AllSpecialNpcs }
public enum AchievementSyncPlatform { None, Store }
