namespace Zyrel;

/// <summary>A question about a stage, answered by laying facts side by side.</summary>
public sealed partial class ZyrelMindMap : IThinkingTopic
{
    [Id] public int id;
    public string name = "";

    /// <summary>Played with everything upside down.</summary>
    public bool isChaosMode;
    public StageIDPair refStage;
    public MindmapUnlockMode unlockMode;
    public ZyrelMindmapXY startNodeXY;

    /// <summary>The order of the cards on the shelf, "4/3"; by number when empty.</summary>
    public string candidateIdSequence = "";

    /// <summary>The ways that led to each conclusion.</summary>
    public IDChain qedChains;
    public List<ZyrelMindNode> nodes = [];

    string IThinkingTopic.Question => name;
    StageIDPair IThinkingTopic.RefStage => refStage;
    bool IThinkingTopic.IsThoughtThrough => ZData.Save.mindmapSave.Get(id, autoCreate: false)?.IsMindmapFinished() ?? false;
    bool IThinkingTopic.HasAnswer => ZData.Save.mindmapSave.Get(id, autoCreate: false)?.HasConclusion() ?? false;
    bool IThinkingTopic.IsNew => ZyrelUnreadHelper.HasUnreadMindmapData(id);

    public bool IsRevealed() => unlockMode.IsReached(refStage, $"Mindmap#{id}");

    public IEnumerable<ZyrelMindNode> EnumerateNodes(bool checkCondition) => nodes.Where(node => !checkCondition || node.CheckCondition());
    public IEnumerable<ZyrelMindNode> EnumerateNodesByTag(string tags) => nodes.Where(node => node.MatchTag(tags));
    public IEnumerable<ZyrelMindNode> EnumerateQEDNodes() => nodes.Where(node => node.IsQED);
    public ZyrelMindNode? GetStartNode() => nodes.Find(node => node.IsStartNode);

    public ZyrelMindNode? FindNode(int id) => nodes.Find(node => node.id == id);

    /// <summary>Whether two cards are a question and an answer, be it the right one. On Dunvey's maps nobody can tell which is which.</summary>
    public bool IsExchange(ZyrelMindNode one, ZyrelMindNode other) => one.IsKeyOrLock && other.IsKeyOrLock && (isChaosMode || one.type != other.type);

    public ZyrelMindNode? GetNode(int id)
    {
        var found = FindNode(id);
        if (found is null) Log.Error($"NodeID #{id} not found");
        return found;
    }

    /// <summary>The node from which another one follows on the board.</summary>
    public ZyrelMindNode? GetParentNode(int id) => nodes.Find(node => node.link.HasOutlinkTo(id, includePos0: false));

    /// <summary>The first key or lock that follows from a node.</summary>
    public ZyrelMindNode? GetLinkedKeyLockNode(int id, bool checkUnlock) => GetNode(id)?.link.EnumerateOutlets()
        .Select(outlet => nodes.Find(node => node.id == outlet.linkedNodeID))
        .FirstOrDefault(node => node is { IsKeyOrLock: true } && (!checkUnlock || node.CheckCondition()));
}
