namespace Zyrel;

/// <summary>Odd things worth keeping.</summary>
[Config("gadgets")]
public sealed class StoryGadgetConfig
{
    public List<StoryGadgetInfo> storyGadgets = [];

    public StoryGadgetInfo? GetStoryGadget(int id) => storyGadgets.Find(row => row.storyGadgetID == id);
}

public sealed class StoryGadgetInfo
{
    [Id] public int storyGadgetID;
    public string storyGadgetName = "";
    public string storyGadgetDescription = "";
}
