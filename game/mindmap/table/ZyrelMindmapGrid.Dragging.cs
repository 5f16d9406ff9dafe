using System.Collections;

namespace Zyrel;

/// <summary>Taking groups of cards up, carrying them and laying them down.</summary>
public sealed partial class ZyrelMindmapGrid : ICardHolder
{
    /// <summary>A card that lies farther out than this cannot be laid down: nobody would find it again.</summary>
    private const float Rim = 16;

    private readonly RoutineStub settling = new();
    private ZyrelMindmapPieceCluster? held;

    /// <summary>The card by which the hand has taken its group.</summary>
    private ZyrelMindmapPiece taken;
    private (ZyrelMindmapPiece? Held, ZyrelMindmapPiece? Below) match;

    /// <summary>Dashes where the cards in hand would lie.</summary>
    public MindmapLanding landing;

    public bool IsHolding => held is not null;

    public void Take(ZyrelMindmapPiece piece, Vector2 pixel)
    {
        if (clusters.Find(cluster => cluster.pieces.Contains(piece)) is not { } cluster) return;
        LetGo(isCancelled: true);
        settling.Stop(this);
        foreach (var each in clusters) each.clusterRoot.Anchored = Vector2.Zero;
        ZyrelSoundManager.TriggerSound("typewriter_type");
        (held, taken) = (cluster, piece);
        held.Grab(pixel);
        RefreshOverlaps();
    }

    public void Carry(Vector2 pixel)
    {
        if (held is null) return;
        held.Follow(pixel);
        Preview(StaysThere(held) ? held : null, held.Shift);
        RefreshClusterTracer();
    }

    public void LetGo(bool isCancelled)
    {
        if (held is not { } cluster) return;
        held = null;
        cluster.LetGo();
        Preview(null, default);
        ZyrelSoundManager.TriggerSound("typewriter_click");
        var shift = !isCancelled && StaysThere(cluster) ? cluster.Shift : default;
        refSave.Move(cluster.ID, shift);
        var (root, from) = (cluster.clusterRoot, cluster.clusterRoot.Anchored - ZyrelMindmapPieceCluster.GetXYPosition(shift));
        settling.Start(Settle(from, place =>
        {
            root.Anchored = place;
            RefreshClusterTracer();
        }), this);
        Refresh();
        // What went back to another place is not looked at any more.
        RefreshHoveringFocus();
        if (shift != default) onDrop?.Invoke([.. cluster.pieces.Select(static piece => piece.ID)]);
    }

    /// <summary>Shows where cards would lie, and what they would go with. They may come off the line.</summary>
    public void Preview(ZyrelMindmapPieceCluster? hand, ZyrelMindmapXY shift)
    {
        if (hand is null) landing.Hide();
        else landing.Show(hand, shift);
        RefreshKeyLockMatchInfo(hand, shift);
    }

    /// <summary>The cell that a pixel shows.</summary>
    public ZyrelMindmapXY GetXYOnScreen(Vector2 pixel) => ZyrelMindmapPieceCluster.SnappedXY(cards.FromScreen(pixel));
    public Vector2 GetXYScreenPosition(ZyrelMindmapXY xy) => cards.ToScreen(ZyrelMindmapPieceCluster.GetXYPosition(xy));

    public bool IsXYInDropSafeArea(ZyrelMindmapXY xy)
    {
        var (place, room) = (Vector2.Abs(ZyrelMindmapPieceCluster.GetXYPosition(xy)), Object.Rect!.Area.Size / 2 - new Vector2(Rim));
        return place.X < room.X && place.Y < room.Y;
    }

    /// <summary>A group goes back to where it was if the card in the hand would be out of sight.</summary>
    private bool StaysThere(ZyrelMindmapPieceCluster cluster) => IsXYInDropSafeArea(taken.Cell + cluster.Shift);

    private bool IsHeld(ZyrelMindmapPiece piece) => held is not null && held.pieces.Contains(piece);

    /// <summary>Looks for a question and an answer that lie over one another, and lights up the lower one.</summary>
    private void RefreshKeyLockMatchInfo(ZyrelMindmapPieceCluster? hand, ZyrelMindmapXY shift)
    {
        ZyrelMindmapPiece? source = null, target = null;
        for (var i = 0; target is null && i < hand?.pieces.Count; i++)
        {
            if (!hand.pieces[i].refNode.IsKeyOrLock) continue;
            source = hand.pieces[i];
            target = FindPartner(hand, source.refNode, source.Cell + shift);
        }
        if (target is null) source = null;
        if (match == (source, target)) return;
        match.Held.Alive()?.SetMatch(false);
        match.Below.Alive()?.SetMatch(false);
        source?.SetMatch(true);
        target?.SetMatch(true);
        match = (source, target);
        onKeyLockInfoMatch?.Invoke(source?.ID ?? 0, target?.ID ?? 0);
    }

    /// <summary>Only a card that lies alone can be the other half.</summary>
    private ZyrelMindmapPiece? FindPartner(ZyrelMindmapPieceCluster hand, ZyrelMindNode node, ZyrelMindmapXY xy)
    {
        ZyrelMindmapPiece? found = null;
        for (var i = 0; i < pieces.Count; i++)
        {
            if (pieces[i].Cell != xy || hand.pieces.Contains(pieces[i])) continue;
            if (found is not null || !refMap.IsExchange(node, pieces[i].refNode)) return null;
            found = pieces[i];
        }
        return found;
    }

    /// <summary>Slides the last bit to where something belongs.</summary>
    private static IEnumerator Settle(Vector2 from, Action<Vector2> move) =>
        ZyrelTweenHelper.Tween(0.1f, ZyrelAnimationCurves.Presets.QuartEaseOut, part => move(from * (1 - part)));
}
