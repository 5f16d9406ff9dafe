namespace Zyrel;

/// <summary>Cards that hang together and move as one. Pegs lie over the cards that they hold.</summary>
public sealed class ZyrelMindmapPieceCluster
{
    private readonly Rectangle piecesRoot;
    private readonly Rectangle linksRoot;
    private Vector2 restingPlace;
    private Vector2 grip;

    public ZyrelMindmapPieceCluster(int id, SceneObject parent)
    {
        ID = id;
        clusterRoot = new SceneObject($"Cluster{id}", parent).Rect!;
        piecesRoot = new SceneObject("Nodes", clusterRoot.Object).Rect!;
        linksRoot = new SceneObject("Links", clusterRoot.Object).Rect!;
    }

    /// <summary>How far apart cards lie: the size of one.</summary>
    public static Vector2 UnitSize { get; } = new(160, 139);

    public int ID { get; }
    public Rectangle clusterRoot { get; }
    public List<ZyrelMindmapPiece> pieces { get; } = [];
    public List<ZyrelMindmapPieceLink> links { get; } = [];

    /// <summary>Where the group has been moved to, in whole cells.</summary>
    public ZyrelMindmapXY Shift => SnappedXY(clusterRoot.Anchored);

    public static Vector2 GetXYPosition(ZyrelMindmapXY xy) => new((xy.x - 0.5f * xy.y) * UnitSize.X, -xy.y * UnitSize.Y);

    /// <summary>The cell that a point is nearest to.</summary>
    public static ZyrelMindmapXY SnappedXY(Vector2 place)
    {
        var y = (int)MathF.Round(-place.Y / UnitSize.Y);
        return new((int)MathF.Round(place.X / UnitSize.X + 0.5f * y), y);
    }

    public void Place(ZyrelMindmapPiece piece, ZyrelMindmapXY xy)
    {
        if (!pieces.Contains(piece))
        {
            pieces.Add(piece);
            piece.Object.SetParent(piecesRoot.Object);
        }
        piece.Cell = xy;
        piece.rectTransform.Anchored = GetXYPosition(xy);
    }

    /// <summary>Puts a peg between a cell and its neighbour.</summary>
    public void Place(ZyrelMindmapPieceLink link, ZyrelMindmapXY from, int dir)
    {
        if (!links.Contains(link))
        {
            links.Add(link);
            link.Object.SetParent(linksRoot.Object);
        }
        link.Object.Rect!.Anchored = (GetXYPosition(from) + GetXYPosition(from.Adjacent(dir))) / 2;
        link.RotateToLinkDirection(dir);
    }

    /// <summary>Takes the group up at a pixel.</summary>
    public void Grab(Vector2 pixel)
    {
        (restingPlace, grip) = (clusterRoot.Anchored, Below(pixel));
        clusterRoot.Object.MoveToFront();
        SetGrab(true);
    }

    /// <summary>Keeps the place where it was taken under the hand.</summary>
    public void Follow(Vector2 pixel) => clusterRoot.Anchored = restingPlace + Below(pixel) - grip;

    public void LetGo() => SetGrab(false);

    /// <summary>The place to which the group would go back has moved, while the group stays in the hand.</summary>
    public void MoveRest(Vector2 way)
    {
        grip += way;
        clusterRoot.Anchored -= way;
    }

    public void Clear()
    {
        pieces.Clear();
        links.Clear();
    }

    private void SetGrab(bool isHeld)
    {
        foreach (var piece in pieces) piece.SetGrab(isHeld);
    }

    private Vector2 Below(Vector2 pixel) => clusterRoot.Object.Parent!.Rect!.FromScreen(pixel);
}
