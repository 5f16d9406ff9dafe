namespace Zyrel;

/// <summary>The tips that the player was given, by group.</summary>
public sealed class TutorialSaveData
{
    public List<TutorialGroup_Save> saveGroups = [];

    public TutorialGroup_Save? GetTutorialGroupSaveByGroupID(int groupID, bool createIfNotFound) =>
        saveGroups.Find(groupID, static (group, id) => group.groupID == id, createIfNotFound, static id => new() { groupID = id });

    public TutorialGroup_Save? GetTutorialGroupSaveByStage(int storylineID, int localStageID, bool createIfNotFound) =>
        ZData.Config.storylines.GetStageInfoByID(storylineID, localStageID)?.GetAssociatedTutorialGroup() is { } group
            ? GetTutorialGroupSaveByGroupID(group.groupID, createIfNotFound)
            : null;

    public bool IsTutorialNoteUnlocked(int groupID, int noteID) =>
        GetTutorialGroupSaveByGroupID(groupID, createIfNotFound: false)?.unlockedNoteIDs.Contains(noteID) ?? false;

    public void SetTutorialNoteUnlocked(int groupID, int noteID)
    {
        var isNew = !IsTutorialNoteUnlocked(groupID, noteID);
        if (isNew) GetTutorialGroupSaveByGroupID(groupID, createIfNotFound: true)!.unlockedNoteIDs.Add(noteID);
        ZyrelEventManager.Instance.NotifyTutorialTriggered(groupID, noteID, isNew);
    }
}

public sealed class TutorialGroup_Save
{
    public int groupID;

    /// <summary>In the order in which they came.</summary>
    public List<int> unlockedNoteIDs = [];
}
