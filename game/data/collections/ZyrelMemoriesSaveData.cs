namespace Zyrel;

/// <summary>The memories found or looked at, in their order.</summary>
public sealed partial class ZyrelMemoriesSaveData
{
    public List<MemorieInfo_Save> memoriesSave = [];
}

public sealed partial class MemorieInfo_Save
{
    public int id;
    public MemorieInfoUnlockState state;
    public bool newMark;
}

public enum MemorieInfoUnlockState { Locked, UnlockedNew, Unlocked }
