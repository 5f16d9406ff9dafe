namespace Zyrel;

/// <summary>The story gadgets collected so far.</summary>
public sealed class StoryGadgetSaveData
{
    public List<StoryGadgetInfo_Save> storyGadgetsSave = [];

    public StoryGadgetInfo_Save? GetSave(int id) => storyGadgetsSave.Find(row => row.storyGadgetID == id);
    public bool IsStoryGadgetCollected(int id) => GetSave(id) is { isCollected: true };

    public void SetStoryGadgetCollected(int id)
    {
        var isNew = !IsStoryGadgetCollected(id);
        if (GetSave(id) is { } row) row.isCollected = true;
        else storyGadgetsSave.Add(new() { storyGadgetID = id, isCollected = true });
        ZyrelEventManager.Instance.NotifyStoryGadgetCollected(id, isNew);
    }
}

public sealed class StoryGadgetInfo_Save
{
    public int storyGadgetID;
    public bool isCollected;
}
