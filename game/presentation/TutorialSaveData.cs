namespace Zyrel;

/// <summary>The tips that the player was given, by group.</summary>
public sealed partial class TutorialSaveData
{
    public List<TutorialGroup_Save> saveGroups = [];
}

public sealed class TutorialGroup_Save
{
    public int groupID;
    public List<int> unlockedNoteIDs = [];
}
