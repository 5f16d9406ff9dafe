namespace Zyrel;

/// <summary>A peg that holds a card to the one it follows from.</summary>
public sealed class ZyrelMindmapPieceLink : Component
{
    /// <summary>The number of the node that it leads to.</summary>
    [Runtime] public int ID { get; set; }

    public void RotateToLinkDirection(int dir) => Object.Rect!.Angle = (dir - 2) * -60;
    public void AnimatePopup() => Start(ZyrelCommonPopupTweener.TweenPopupRoutine(Object.Rect!, isPopup: true, null));
}
