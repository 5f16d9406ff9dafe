namespace Zyrel;

/// <summary>The guides through a screen that have run.</summary>
public sealed partial class UIGuideSaveData
{
    public List<UIGuideGroup_Save> groups = [];
}

public sealed class UIGuideGroup_Save
{
    public int guideGroupID;
    public bool isTriggered;
}
