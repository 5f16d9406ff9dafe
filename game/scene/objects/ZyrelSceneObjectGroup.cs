namespace Zyrel;

/// <summary>Things of a scene in named groups, for whoever wants to show one group and hide the others.</summary>
public sealed class ZyrelSceneObjectGroup : Component
{
    public delegate void ZyrelSceneObjectGroupDelegate(SceneObject thing, bool inGroup);

    public List<ZyrelSceneObjectGroupData> groups = [];

    public ZyrelSceneObjectGroupData? GetGroup(string key) => groups.Find(group => group.key == key);

    /// <summary>Visits every thing of every group, and says whether that group is the one meant.</summary>
    public void ApplyGroupAction(string targetGroup, ZyrelSceneObjectGroupDelegate? dl)
    {
        if (dl is null) return;
        foreach (var group in groups)
            foreach (var thing in group.list) dl(thing, group.key == targetGroup);
    }
}

public sealed class ZyrelSceneObjectGroupData
{
    [Id] public string key = "";
    public List<SceneObject> list = [];
}
