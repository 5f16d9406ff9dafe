namespace Zyrel;

/// <summary>The face beside the notices that leads to what somebody wrote.</summary>
public sealed class ZyrelCrewBBSAvatarIcon : Component
{
    private const float SlideTime = 0.2f;
    private static readonly Vector2 currentOffset = new(29, 0);

    private ZyrelUITweener? offsetTweener;
    private bool isCurrent;

    public Button roleButton;

    /// <summary>Slides out while its notice is read.</summary>
    public Rectangle offsetRoot;
    public Image roleImage;
    public Image focusImage;

    public void SetCurrent(bool current)
    {
        if (isCurrent == current) return;
        focusImage.Enabled = isCurrent = current;
        offsetTweener ??= new(offsetRoot, this);
        offsetTweener.AnimateRT(SlideTime, 1, current ? currentOffset : Vector2.Zero);
    }
}
