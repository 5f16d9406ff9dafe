using System.Collections;

namespace Zyrel;

/// <summary>Looking elsewhere on the board. The middle of the picture is the cell (0,0), so whatever lies there moves.</summary>
public sealed partial class ZyrelMindmapGrid : IPointerDrag
{
    private const float CenteringTime = 0.5f;

    private static readonly ZyrelMindmapXY initialBound = new(3, 2);

    private readonly RoutineStub sliding = new();
    private Vector2 lastPixel;
    private bool isPanning;

    /// <summary>Empty cells behind the cards. They repeat, so a short way there looks like the whole one.</summary>
    public Rectangle placeholderGrid;

    /// <summary>Drawn around all that the player can look at.</summary>
    public Rectangle? borderBox;

    /// <summary>Arrows at the edges for what lies out of the picture: from the upper left one, row by row, without the middle.</summary>
    public List<Image> gridTracer = [];

    /// <summary>How far the player has looked aside, and how far that may be.</summary>
    private Vector2 Center => ZyrelMindmapPieceCluster.GetXYPosition(refSave.centerXy) + cards.Anchored;
    private Vector2 Bound => ZyrelMindmapPieceCluster.UnitSize * 2 * new Vector2(initialBound.x + refSave.borderExtend.x, initialBound.y + refSave.borderExtend.y);

    public void OnBeginDrag(Pointer pointer)
    {
        if (IsInteractionLocked || held is not null) return;
        (isPanning, lastPixel) = (true, pointer.PressPosition);
        sliding.Stop(this);
        OnDrag(pointer);
    }

    public void OnDrag(Pointer pointer)
    {
        if (!isPanning) return;
        var way = Object.Rect!.FromScreen(pointer.Position) - Object.Rect!.FromScreen(lastPixel);
        lastPixel = pointer.Position;
        if (!IsInteractionLocked && !UINavigator.IsUIBlocked()) MoveTo(cards.Anchored + Restrained(way));
    }

    public void OnEndDrag(Pointer pointer)
    {
        if (!isPanning) return;
        isPanning = false;
        var target = Vector2.Clamp(Center, -Bound, Bound) - Center + cards.Anchored;
        var shift = ZyrelMindmapPieceCluster.SnappedXY(target);
        var rest = cards.Anchored - ZyrelMindmapPieceCluster.GetXYPosition(shift);
        Pan(shift);
        sliding.Start(Settle(rest, MoveTo), this);
    }

    /// <summary>Moves the board by whole cells; what is held stays in the hand. False when the player has come to the end.</summary>
    public bool TryPan(ZyrelMindmapXY by)
    {
        var (from, to) = (Vector2.Abs(Center), Vector2.Abs(Center + ZyrelMindmapPieceCluster.GetXYPosition(by)));
        // Whoever is beyond the end can still come back.
        if (to.X > Math.Max(from.X, Bound.X) || to.Y > Math.Max(from.Y, Bound.Y)) return false;
        Pan(by);
        return true;
    }

    /// <summary>Brings a card into the middle of the picture, however far out it lies.</summary>
    public IEnumerator Ani_MakeNodeCenter(int id)
    {
        var cell = refSave.Get(id, autoCreate: false)!.mapXy;
        var way = -ZyrelMindmapPieceCluster.GetXYPosition(cell);
        var beyond = Vector2.Max(Vector2.Zero, Vector2.Abs(Center + way) - Bound) / ZyrelMindmapPieceCluster.UnitSize / 2;
        refSave.borderExtend += new ZyrelMindmapXY((int)MathF.Ceiling(beyond.X), (int)MathF.Ceiling(beyond.Y));
        sliding.Stop(this);
        var from = cards.Anchored;
        yield return ZyrelTweenHelper.Tween(CenteringTime, ZyrelAnimationCurves.Presets.QuartEaseInOut, part => MoveTo(Vector2.Lerp(from, way, part)));
        Pan(-cell);
    }

    private void LookForStart()
    {
        if (refMap.GetStartNode() is not { } start || refSave.IsMindmapFinished()) return;
        var cell = refSave.Get(start.id, autoCreate: false)!.mapXy;
        if (IsXYInDropSafeArea(cell)) return;
        Log.Info("auto pan on start node");
        Pan(ZyrelMindmapPieceCluster.SnappedXY(Vector2.Clamp(Center - ZyrelMindmapPieceCluster.GetXYPosition(cell), -Bound, Bound) - Center));
    }

    private void Pan(ZyrelMindmapXY by)
    {
        sliding.Stop(this);
        refSave.Pan(by);
        held?.MoveRest(ZyrelMindmapPieceCluster.GetXYPosition(by));
        Refresh();
        MoveTo(Vector2.Zero);
    }

    private void MoveTo(Vector2 place)
    {
        cards.Anchored = place;
        var unit = ZyrelMindmapPieceCluster.UnitSize * new Vector2(1, 2);
        var center = Center;
        placeholderGrid.Anchored = new(center.X % unit.X, center.Y % unit.Y);
        borderBox?.Anchored = center;
        borderBox?.Size = 2 * (Bound + ZyrelMindmapPieceCluster.UnitSize * new Vector2(initialBound.x, initialBound.y));
        RefreshClusterTracer();
    }

    /// <summary>Beyond the end the board hardly follows.</summary>
    private Vector2 Restrained(Vector2 way)
    {
        var target = Vector2.Abs(Center + way);
        return new(target.X > Bound.X ? way.X * 0.02f : way.X, target.Y > Bound.Y ? way.Y * 0.02f : way.Y);
    }

    private void RefreshClusterTracer()
    {
        var sides = 0;
        for (var i = 0; i < clusters.Count; i++) sides |= 1 << GetClusterTracerDirection(clusters[i]);
        for (var i = 0; i < gridTracer.Count; i++) gridTracer[i].Enabled = (sides & 1 << (i < 4 ? i : i + 1)) != 0;
    }

    /// <summary>Where a group lies, from 0 in the upper left to 8; 4 when any of it can be seen.</summary>
    private int GetClusterTracerDirection(ZyrelMindmapPieceCluster cluster)
    {
        const float almost = 32;
        var (room, sum) = (Object.Rect!.Area.Size / 2 + new Vector2(almost), Vector2.Zero);
        for (var i = 0; i < cluster.pieces.Count; i++)
        {
            var place = cluster.pieces[i].rectTransform.Anchored + cluster.clusterRoot.Anchored + cards.Anchored;
            if (MathF.Abs(place.X) < room.X && MathF.Abs(place.Y) < room.Y) return 4;
            sum += place;
        }
        if (cluster.pieces.Count == 0) return 4;
        var middle = sum / cluster.pieces.Count;
        return 4 + (middle.X >= room.X ? 1 : middle.X <= -room.X ? -1 : 0) - (middle.Y >= room.Y ? 3 : middle.Y <= -room.Y ? -3 : 0);
    }
}
