namespace Zyrel;

/// <summary>The mat: shows the board of one map as its save has it, and lets the player move what lies there.</summary>
public sealed partial class ZyrelMindmapGrid : Component
{
    private readonly List<ZyrelMindmapPieceCluster> clusters = [];
    private readonly List<ZyrelMindmapPiece> pieces = [];
    private readonly List<ZyrelMindmapPieceLink> links = [];

    public Template pieceTemplate;
    public Template linkTemplate;

    /// <summary>All cards lie on it. It moves when the player looks elsewhere, and otherwise rests in the middle.</summary>
    public Rectangle cards;

    [Runtime] public ZyrelMindMap refMap { get; private set; }
    [Runtime] public ZyrelMindMap_Save refSave { get; private set; }

    /// <summary>Told which card the player looks at; 0 for none.</summary>
    [Runtime] public ZyrelIntDelegate? onHoverNode { get; set; }

    /// <summary>Told which question and answer lie over one another while a hand holds one of them there; twice 0 for none.</summary>
    [Runtime] public Action<int, int>? onKeyLockInfoMatch { get; set; }

    /// <summary>Told which cards were laid down somewhere.</summary>
    [Runtime] public Action<IReadOnlyCollection<int>>? onDrop { get; set; }

    /// <summary>Told which conclusion the player wants to follow.</summary>
    [Runtime] public ZyrelIntDelegate? onQEDNodeJump { get; set; }

    /// <summary>The whole screen has one lock.</summary>
    public bool IsInteractionLocked => !CanvasGroup.LetUse(Object);

    public void InitWithMap(ZyrelMindMap map, ZyrelMindMap_Save save)
    {
        LetGo(isCancelled: true);
        (refMap, refSave) = (map, save);
        foreach (var cluster in clusters) cluster.clusterRoot.Object.Destroy();
        clusters.Clear();
        pieces.Clear();
        links.Clear();
        sliding.Stop(this);
        cards.Anchored = Vector2.Zero;
        Refresh();
        MoveTo(Vector2.Zero);
        LookForStart();
    }

    /// <summary>Brings the mat up to date with the save.</summary>
    public void Refresh()
    {
        foreach (var cluster in clusters) cluster.Clear();
        foreach (var record in refSave.Pieces) GetCluster(record.clusterId).Place(GetPiece(record.id) ?? MakePiece(record.id), record.mapXy);
        foreach (var link in refSave.links.Where(link => link.dir > 0 && refMap.FindNode(link.instanceId) is not null))
            clusters.Find(cluster => cluster.ID == link.clusterId)?.Place(GetLink(link.instanceId) ?? MakeLink(link.instanceId), link.xy, link.dir);
        foreach (var used in pieces.FindAll(piece => !clusters.Exists(cluster => cluster.pieces.Contains(piece))))
        {
            pieces.Remove(used);
            used.Object.Destroy();
        }
        foreach (var joined in clusters.FindAll(static cluster => cluster.pieces.Count == 0))
        {
            clusters.Remove(joined);
            joined.clusterRoot.Object.Destroy();
        }
        RefreshOverlaps();
        RefreshClusterTracer();
    }

    public ZyrelMindmapPiece? GetPiece(int id) => pieces.Find(piece => piece.ID == id);
    public ZyrelMindmapPieceLink? GetLink(int id) => links.Find(link => link.ID == id);

    /// <summary>The card in front on a cell.</summary>
    public ZyrelMindmapPiece? GetTopPieceByXY(ZyrelMindmapXY xy) => pieces.Where(piece => piece.Cell == xy && piece.Object.Active).MaxBy(PlaceInFront);

    /// <summary>Whether a card lies in a row, or would when it is let go. The row in the middle of the mat is 0.</summary>
    public bool HasCardInRow(int y) => pieces.Find(y, static (piece, y) => piece.Cell.y == y) is not null || landing.IsInRow(y);

    /// <summary>Hides what is new until its time has come, with the peg that holds it. Then it lies in front.</summary>
    public void SetShown(int id, bool isShown)
    {
        GetPiece(id)?.Object.Active = isShown;
        GetLink(id)?.Object.Active = isShown;
        if (isShown) clusters.Find(cluster => cluster.pieces.Exists(piece => piece.ID == id))?.clusterRoot.Object.MoveToFront();
        RefreshOverlaps();
    }

    /// <summary>Red teeth for what lies in the way of something else.</summary>
    private void RefreshOverlaps()
    {
        foreach (var piece in pieces)
            piece.SetOverlap(Lies(piece) && pieces.Exists(other => other != piece && other.Cell == piece.Cell && Lies(other)));

        bool Lies(ZyrelMindmapPiece piece) => piece.Object.Active && !IsHeld(piece);
    }

    private ZyrelMindmapPieceCluster GetCluster(int id)
    {
        if (clusters.Find(cluster => cluster.ID == id) is { } found) return found;
        var made = new ZyrelMindmapPieceCluster(id, cards.Object);
        clusters.Add(made);
        return made;
    }

    private ZyrelMindmapPiece MakePiece(int id)
    {
        var piece = pieceTemplate.Make<ZyrelMindmapPiece>(cards.Object);
        var node = refMap.FindNode(id)!;
        // Guides look by its name for a conclusion that can still be used.
        piece.Object.Name = node.IsQED && !node.IsQEDButterflyEffectEventTriggered() ? "QEDNode" : $"{id}";
        piece.SetNode(node, refMap.isChaosMode);
        piece.holder = this;
        piece.SetHoverDelegate(OnHover);
        piece.onClick = () => OnClickPiece(piece);
        pieces.Add(piece);
        return piece;
    }

    private ZyrelMindmapPieceLink MakeLink(int id)
    {
        var link = linkTemplate.Make<ZyrelMindmapPieceLink>(cards.Object);
        link.ID = id;
        links.Add(link);
        return link;
    }

    private int PlaceInFront(ZyrelMindmapPiece piece) => clusters.Find(cluster => cluster.pieces.Contains(piece))!.clusterRoot.Object.SiblingIndex;
}
