namespace Zyrel;

/// <summary>Taking a card off the line, with all that hangs on it.</summary>
public sealed partial class ZyrelMindmapShelf : ICardHolder
{
    private ZyrelMindmapPieceCluster? hand;
    private MindmapHook? emptyHook;

    /// <summary>What is held lies in front of the mat until it lands there.</summary>
    public Rectangle handRoot;

    public bool IsHolding => hand is not null;

    public void Take(ZyrelMindmapPiece piece, Vector2 pixel)
    {
        LetGo(isCancelled: true);
        if (hooks.Find(hook => hook.piece == piece) is not { } hook) return;
        ZyrelSoundManager.TriggerSound("typewriter_type");
        emptyHook = hook;
        hook.SetEmpty(true);
        hand = new(0, handRoot.Object);
        hand.clusterRoot.Anchored = hand.clusterRoot.AnchoredOver(piece.rectTransform);
        hand.Place(piece, default);
        piece.rectTransform.Angle = 0;
        HangOn(piece.ID, default, [piece.ID]);
        hand.Grab(pixel);
    }

    public void Carry(Vector2 pixel)
    {
        if (hand is null) return;
        hand.Follow(pixel);
        onCarry?.Invoke(hand, hand.clusterRoot.ToScreen());
    }

    /// <summary>A card lands where it is seen, and not where the hand holds it.</summary>
    public void LetGo(bool isCancelled)
    {
        if (hand is not { } held || emptyHook is not { } hook) return;
        (hand, emptyHook) = (null, null);
        ZyrelSoundManager.TriggerSound("typewriter_click");
        var (id, place) = (hook.piece.ID, held.clusterRoot.ToScreen());
        // The card is made anew: whoever was dragged is told the end of it, also after it is gone.
        hooks.Remove(hook);
        eventPanel.Remove(hook.Object.Rect!, destroy: true);
        held.clusterRoot.Object.Destroy();
        onCarry?.Invoke(null, default);
        // Nobody looks at it any more. What a finger took can still be read.
        if (!ZyrelUI.IsTouch) onHoverNode?.Invoke(0);
        if (!isCancelled) clusterDropDelegate?.Invoke(id, place);
        RefreshCandidates();
        // On the line again, it stays lit as long.
        if (ZyrelUI.IsTouch) GetPiece(id)?.NotifyHover(true);
    }

    /// <summary>Shows what would follow on the mat.</summary>
    private void HangOn(int id, ZyrelMindmapXY xy, HashSet<int> seen)
    {
        foreach (var (direction, follower) in refSave.FollowersOf(id))
        {
            if (!seen.Add(follower)) continue;
            var piece = pieceTemplate.Make<ZyrelMindmapPiece>(handRoot.Object);
            piece.SetNode(refMap.FindNode(follower)!, refMap.isChaosMode);
            hand!.Place(piece, xy.Adjacent(direction));
            hand.Place(linkTemplate.Make<ZyrelMindmapPieceLink>(handRoot.Object), xy, direction);
            HangOn(follower, xy.Adjacent(direction), seen);
        }
    }
}
