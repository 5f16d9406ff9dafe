namespace Zyrel;

/// <summary>One mind map as the player left it.</summary>
public sealed partial class ZyrelMindMap_Save
{
    public int id;
    public ZyrelMindmapXY centerXy;
    public ZyrelMindmapXY borderExtend;

    /// <summary>The cards the player has, in the order in which they came.</summary>
    public List<ZyrelMindNode_Save> nodes = [];
    public List<ZyrelMindNodeLink_Save> links = [];

    /// <summary>Noted with the cards, for the journal asks in every frame.</summary>
    private bool hasGift;

    /// <summary>Nobody can look at a map that the game no longer has.</summary>
    public bool HasNewNode => RefMap is not null && (hasGift || nodes.Exists(static node => node.isNew));

    public bool Has(int nodeId) => Get(nodeId, autoCreate: false) is not null;
    public bool HasOnMap(int nodeId) => Get(nodeId, autoCreate: false) is { isOnMap: true };

    public ZyrelMindNode_Save? Get(int nodeId, bool autoCreate) =>
        nodes.Find(nodeId, static (node, id) => node.id == id, autoCreate, static id => new() { id = id });

    public ZyrelMindNodeLink_Save? GetLink(int instanceId, bool autoCreate) =>
        links.Find(instanceId, static (link, id) => link.instanceId == id, autoCreate, static id => new() { instanceId = id });

    /// <summary>Hands out the cards whose conditions hold. Nobody has to give one back.</summary>
    public void RefreshUnlockableNodes(bool markNew)
    {
        if (RefMap is not { } map) return;
        foreach (var node in map.EnumerateNodes(checkCondition: true)) TryUnlock(node.id, markNew);
        hasGift = map.HasGift(this);
    }

    /// <summary>Whether every conclusion lies on the board.</summary>
    public bool IsMindmapFinished() => ZData.Config.mindmapConfig.Get(id)?.EnumerateQEDNodes().All(node => HasOnMap(node.id)) ?? false;

    public bool HasConclusion() => ZData.Config.mindmapConfig.Get(id)?.EnumerateQEDNodes().Any(node => HasOnMap(node.id)) ?? false;

    public void MarkAsRead() => nodes.ForEach(static node => node.MarkAsRead());

    public void Dev_ClearSave()
    {
        links.Clear();
        nodes.Clear();
    }

    internal bool TryUnlock(int nodeId, bool markNew)
    {
        if (Has(nodeId)) return false;
        Get(nodeId, autoCreate: true)!.isNew = markNew;
        Log.Info($"Mindmap#{id}: Unlock#{nodeId}");
        return true;
    }
}

public sealed class ZyrelMindNode_Save
{
    public int id;
    public bool unlocked = true;
    public bool isNew;
    public bool isOnMap;
    public int clusterId;
    public ZyrelMindmapXY mapXy;

    /// <summary>Used up by an inference: it keeps its place but is no longer shown.</summary>
    public bool isKeyInferred;

    public void MarkAsRead() => isNew = false;
}

/// <summary>A line on the board, from a cell to the node it is named after.</summary>
public sealed class ZyrelMindNodeLink_Save
{
    public int instanceId;
    public int clusterId;
    public ZyrelMindmapXY xy;
    public int dir;

    public void Set(int cluster, ZyrelMindmapXY xy, int direction) => (clusterId, this.xy, dir) = (cluster, xy, direction);
}
