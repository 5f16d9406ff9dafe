namespace Zyrel;

/// <summary>The achievements earned, in their order.</summary>
public sealed partial class ZyrelAchievementSaveData
{
    public List<ZyrelAchievementInfo_Save> saves = [];

    public ZyrelAchievementInfo_Save? Get(string name, bool autoCreate) =>
        saves.Find(name, static (row, name) => row.name == name, autoCreate, static name => new() { name = name });

    public bool IsCollected(string name) => Get(name, autoCreate: false) is { collected: true };

    public void SetCollected(string name, bool trySync)
    {
        Log.Info($"ZyrelAchievements: SetCollected: {name}");
        Get(name, autoCreate: true)!.collected = true;
    }
}

public sealed partial class ZyrelAchievementInfo_Save
{
    public string name = "";
    public bool collected;

    /// <summary>A store knows of it.</summary>
    public bool synced;
}
