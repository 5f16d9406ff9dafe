namespace Zyrel;

/// <summary>All mind maps. The first of a stage gives the hints for rewriting it.</summary>
[Config("mindmaps")]
public sealed partial class ZyrelMindmapConfig
{
    public List<ZyrelMindMap> maps = [];
}

/// <summary>A question about a stage, answered by laying facts side by side.</summary>
public sealed partial class ZyrelMindMap
{
    public int id;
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
}

public enum MindmapUnlockMode { QuestStart, QuestFailed, StageStart }
