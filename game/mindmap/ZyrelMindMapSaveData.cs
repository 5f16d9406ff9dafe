namespace Zyrel;

/// <summary>How far the player is on each mind map, and what lies where on its board.</summary>
public sealed partial class ZyrelMindMapSaveData
{
    public List<ZyrelMindMap_Save> maps = [];
}

public sealed partial class ZyrelMindMap_Save
{
    public int id;
    public ZyrelMindmapXY centerXy;
    public ZyrelMindmapXY borderExtend;
    public List<ZyrelMindNode_Save> nodes = [];
    public List<ZyrelMindNodeLink_Save> links = [];
}

public sealed partial class ZyrelMindNode_Save
{
    public int id;
    public bool unlocked = true;
    public bool isNew;
    public bool isOnMap;
    public int clusterId;
    public ZyrelMindmapXY mapXy;

    /// <summary>Used up by an inference: it keeps its place but is no longer shown.</summary>
    public bool isKeyInferred;
}

public sealed partial class ZyrelMindNodeLink_Save
{
    public int instanceId;
    public int clusterId;
    public ZyrelMindmapXY xy;
    public int dir;
}
