namespace Zyrel;

/// <summary>The guides through a screen that have run.</summary>
public sealed class UIGuideSaveData
{
    public List<UIGuideGroup_Save> groups = [];

    public UIGuideGroup_Save? GetGuideGroupSave(int groupID, bool createIfNotFound) =>
        groups.Find(groupID, static (group, id) => group.guideGroupID == id, createIfNotFound, static id => new() { guideGroupID = id });

    public bool IsGuideGroupTriggered(int groupID) => GetGuideGroupSave(groupID, createIfNotFound: false) is { isTriggered: true };
    public void SetGuideGroupTriggered(int groupID) => GetGuideGroupSave(groupID, createIfNotFound: true)!.isTriggered = true;
}

public sealed class UIGuideGroup_Save
{
    public int guideGroupID;
    public bool isTriggered;
}
