namespace Zyrel;

/// <summary>What the player looks at, and the click that follows a conclusion.</summary>
public sealed partial class ZyrelMindmapGrid
{
    private HoverableUI? lastTouchedPiece;
    private HoverableUI? rawHoverinNode;

    /// <summary>Says again what lies under the pointer, which may have come there while the board was locked.</summary>
    public void RefreshHoveringFocus() => onHoverNode?.Invoke(rawHoverinNode.Alive() is ZyrelMindmapPiece piece ? piece.ID : 0);

    private void OnHover(HoverableUI piece, bool isIn)
    {
        if (!isIn && piece == lastTouchedPiece) lastTouchedPiece = null;
        if (isIn) rawHoverinNode = piece;
        else if (rawHoverinNode == piece) rawHoverinNode = null;
        else return;
        if (held is null && !IsInteractionLocked) RefreshHoveringFocus();
    }

    /// <summary>A finger first reads what it touches.</summary>
    private void OnClickPiece(ZyrelMindmapPiece piece)
    {
        if (!piece.isClickable) return;
        if (ZyrelUI.IsTouch && lastTouchedPiece != piece) lastTouchedPiece = piece;
        else onQEDNodeJump?.Invoke(piece.ID);
    }
}
