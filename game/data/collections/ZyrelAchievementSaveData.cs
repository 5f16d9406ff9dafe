namespace Zyrel;

/// <summary>The achievements earned, in their order.</summary>
public sealed partial class ZyrelAchievementSaveData
{
    public List<ZyrelAchievementInfo_Save> saves = [];
}

public sealed partial class ZyrelAchievementInfo_Save
{
    public string name = "";
    public bool collected;
    public bool synced;
}
