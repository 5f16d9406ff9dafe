namespace Zyrel;

/// <summary>The line over the mat, on which the events hang that have no place yet. Those not found out yet hang on their faces.</summary>
public sealed partial class ZyrelMindmapShelf : Component
{
    /// <summary>How far the line hangs down at its ends less than in the middle, for each unit to the side.</summary>
    private const float Sag = 0.0000255f;

    private readonly List<MindmapHook> hooks = [];
    private readonly List<int> candidateIds = [];

    public GridPanelFlex eventPanel;
    public Template hookTemplate;
    public Template pieceTemplate;
    public Template linkTemplate;

    [Runtime] public ZyrelIntDelegate? onHoverNode { get; set; }

    /// <summary>Told what hangs from the hand and where, as long as it is carried; nothing when it is let go.</summary>
    [Runtime] public Action<ZyrelMindmapPieceCluster?, Vector2>? onCarry { get; set; }

    /// <summary>Told of a card that was let go, and where it is seen.</summary>
    [Runtime] public Action<int, Vector2>? clusterDropDelegate { get; set; }

    [Runtime] public ZyrelMindMap refMap { get; private set; }
    [Runtime] public ZyrelMindMap_Save refSave { get; private set; }

    public IEnumerable<ZyrelMindmapPiece> EnumeratePieces() => hooks.Select(static hook => hook.piece);
    public ZyrelMindmapPiece? GetPiece(int id) => hooks.Find(hook => hook.piece.ID == id)?.piece;

    public void InitWithMap(ZyrelMindMap map, ZyrelMindMap_Save save)
    {
        LetGo(isCancelled: true);
        (refMap, refSave) = (map, save);
        foreach (var hook in hooks) eventPanel.Remove(hook.Object.Rect!, destroy: true);
        hooks.Clear();
        RefreshCandidates();
    }

    public void RefreshCandidates()
    {
        refSave.RefreshUnlockableNodes(markNew: false);
        candidateIds.Clear();
        candidateIds.AddRange(from node in refMap.nodes
                              where node.IsEvent && !refSave.HasOnMap(node.id) && (refSave.Has(node.id) || node.CheckRevealed())
                              select node.id);
        SortCandidates();
        foreach (var hook in hooks.FindAll(hook => !candidateIds.Contains(hook.piece.ID)))
        {
            hooks.Remove(hook);
            eventPanel.Remove(hook.Object.Rect!, destroy: true);
        }
        eventPanel.SetGridScale(0, 0, 0, candidateIds.Count - 1);
        for (var i = 0; i < candidateIds.Count; i++)
        {
            var hook = hooks.Find(hook => hook.piece.ID == candidateIds[i]) ?? MakeHook(candidateIds[i]);
            hook.piece.SetFlipped(!refSave.Has(candidateIds[i]));
            eventPanel.Add(hook.Object.Rect!, 0, i);
            var place = hook.Object.Rect!.Anchored;
            hook.Object.Rect.Anchored = place with { Y = place.X * place.X * Sag };
        }
        // From left to right, for whoever goes along the line with keys.
        hooks.Sort((one, other) => candidateIds.IndexOf(one.piece.ID) - candidateIds.IndexOf(other.piece.ID));
    }

    /// <summary>In the order that the map wishes; the others follow by their numbers.</summary>
    private void SortCandidates()
    {
        var order = Array.ConvertAll(refMap.candidateIdSequence.Split('/'), static id => int.TryParse(id, out var number) ? number : 0);
        candidateIds.Sort((one, other) => (PlaceOf(one), one).CompareTo((PlaceOf(other), other)));

        int PlaceOf(int id) => Array.IndexOf(order, id) is >= 0 and var place ? place : int.MaxValue;
    }

    private MindmapHook MakeHook(int id)
    {
        var hook = hookTemplate.Make<MindmapHook>(eventPanel.Object);
        // No two cards hang equally straight.
        hook.Object.Rect!.Angle = id * 7 % 5 * 0.9f - 1.8f;
        var piece = hook.piece;
        piece.SetNode(refMap.FindNode(id)!, refMap.isChaosMode);
        piece.Object.Name = $"Pick#{id}";
        piece.holder = this;
        piece.SetHoverDelegate(OnHover);
        hooks.Add(hook);
        return hook;
    }

    private void OnHover(HoverableUI piece, bool isIn)
    {
        if (hand is null) onHoverNode?.Invoke(isIn ? ((ZyrelMindmapPiece)piece).ID : 0);
    }
}
