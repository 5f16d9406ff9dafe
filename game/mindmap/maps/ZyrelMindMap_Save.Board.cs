namespace Zyrel;

/// <summary>The board itself. All its rules are here; the screen shows what they bring about.</summary>
public sealed partial class ZyrelMindMap_Save
{
    /// <summary>The cards that can be seen on the board. One that the map no longer has keeps its place for later.</summary>
    public IEnumerable<ZyrelMindNode_Save> Pieces => nodes.Where(node => node is { isOnMap: true, isKeyInferred: false } && RefMap?.FindNode(node.id) is not null);

    private ZyrelMindMap? RefMap => ZData.Config.mindmapConfig.Get(id);

    /// <summary>Lays a card on the board with all that follows from it, and returns what is new there.</summary>
    public List<int> Place(int nodeId, ZyrelMindmapXY xy)
    {
        var cluster = nodes.Max(static node => (int?)node.clusterId) ?? 0;
        List<int> added = [];
        Add(nodeId, cluster + 1, xy, added);
        Follow(nodeId, added);
        return added;
    }

    /// <summary>Moves everything that hangs together.</summary>
    public void Move(int clusterId, ZyrelMindmapXY by)
    {
        foreach (var node in nodes)
            if (node.isOnMap && node.clusterId == clusterId) node.mapXy += by;
        foreach (var link in links)
            if (link.clusterId == clusterId) link.xy += by;
    }

    /// <summary>Moves the whole board under the eyes of the player, who always looks at the cell (0,0).</summary>
    public void Pan(ZyrelMindmapXY by)
    {
        foreach (var node in nodes)
            if (node.isOnMap) node.mapXy += by;
        foreach (var link in links) link.xy += by;
        centerXy += by;
    }

    /// <summary>Lays out what has come to follow from the cards on the board, and returns it in the order in which one thing leads to the next.</summary>
    public List<int> Follow()
    {
        RefreshUnlockableNodes(markNew: false);
        // The map's own question lies there from the beginning.
        var added = RefMap?.GetStartNode() is { } start && !HasOnMap(start.id) ? Place(start.id, RefMap.startNodeXY) : [];
        foreach (var piece in Pieces.ToList()) Follow(piece.id, added);
        return added;
    }

    /// <summary>What would follow from a card now, and in which directions. What lies on the board already stays where it is.</summary>
    public IEnumerable<ZyrelMindNodeLinkOutlet> FollowersOf(int nodeId) =>
        from outlet in RefMap?.FindNode(nodeId)?.link.EnumerateOutlets() ?? []
        where outlet.direction > 0 && RefMap!.FindNode(outlet.linkedNodeID) is { IsInfer: false } node && !HasOnMap(node.id) && (Has(node.id) || node.CheckCondition())
        select outlet;

    private void Follow(int nodeId, List<int> added)
    {
        var from = Get(nodeId, autoCreate: false)!;
        foreach (var (direction, follower) in FollowersOf(nodeId))
        {
            Add(follower, from.clusterId, from.mapXy.Adjacent(direction), added);
            GetLink(follower, autoCreate: true)!.Set(from.clusterId, from.mapXy, direction);
            Log.Info($"Link {follower} from cluster {from.clusterId} at {from.mapXy.x},{from.mapXy.y} direction {direction}");
            Follow(follower, added);
        }
    }

    private void Add(int nodeId, int clusterId, ZyrelMindmapXY xy, List<int> added)
    {
        Log.Info($"Add {nodeId} to cluster {clusterId} at {xy.x},{xy.y}");
        var node = Get(nodeId, autoCreate: true)!;
        (node.isOnMap, node.clusterId, node.mapXy) = (true, clusterId, xy);
        added.Add(nodeId);
    }
}
