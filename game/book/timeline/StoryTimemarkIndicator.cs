namespace Zyrel;

/// <summary>Lies over a person on the map: how much there is to tell, and whom it was shared with.</summary>
public sealed class StoryTimemarkIndicator : Component, ITimemarkSign
{
    public PageIndicatorFlex pageIndicator;
    public Rectangle switchMark;
    public Rectangle linkArrow;

    [Runtime] public string? MapSlot { get; set; }
    [Runtime] public string? RoleKey { get; set; }

    public Rectangle rectTransform => Object.Rect!;

    public void ClearIdentifier() => MapSlot = RoleKey = null;
    public void SetSwitchMark(bool isShown) => switchMark.Object.Active = isShown;
    public void SetAlpha(float alpha) => Object.GetOrAdd<CanvasGroup>().Alpha = alpha;
    public void SetPageIndicatorCount(int count) => pageIndicator.SetCount(count);
    public void SetPageIndicatorIndex(int index) => pageIndicator.SetActiveIndex(index);

    /// <summary>Points at somebody who was there too; null takes the arrow away.</summary>
    public void SetLinkArrow(StoryTimemarkIndicator? target)
    {
        linkArrow.Object.Active = target is not null;
        if (target is null) return;
        var way = target.rectTransform.Anchored - rectTransform.Anchored;
        linkArrow.Angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
    }
}
