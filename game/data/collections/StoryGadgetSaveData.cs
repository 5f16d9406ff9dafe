namespace Zyrel;

/// <summary>The story gadgets collected so far.</summary>
public sealed partial class StoryGadgetSaveData
{
    public List<StoryGadgetInfo_Save> storyGadgetsSave = [];
}

public sealed class StoryGadgetInfo_Save
{
    public int storyGadgetID;
    public bool isCollected;
}
