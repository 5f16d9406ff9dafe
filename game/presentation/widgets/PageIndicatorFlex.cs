namespace Zyrel;

/// <summary>A row of dots, one for each page, that grows with the number of pages.</summary>
public sealed class PageIndicatorFlex : Component
{
    /// <summary>The first dot; the others are copies of it. One of its children shows the open page, another one all the rest.</summary>
    public Rectangle dotTemplate;
    public float xInterval;
    public int activeStyleSiblingIndex;
    public int inactiveStyleSiblingIndex = 1;

    private readonly List<Rectangle> dots = [];
    private int? layoutCount;

    public void SetCount(int count)
    {
        layoutCount = count;
        if (dots.Count == 0) dots.Add(dotTemplate);
        while (dots.Count < count) dots.Add(dotTemplate.Object.Copy(Object).Rect!);
        for (var i = 0; i < dots.Count; i++)
        {
            dots[i].Object.Active = i < count;
            dots[i].Anchored = dots[i].Anchored with { X = (i - (count - 1) / 2f) * xInterval };
        }
    }

    public void SetActiveIndex(int index)
    {
        if (layoutCount is not { } count)
        {
            Log.Error("PageIndicatorFlex: SetIndex called before SetCount.", this);
            return;
        }
        for (var i = 0; i < count; i++) SetDotActive(i, i == index);
    }

    public void SetDotActive(int index, bool active)
    {
        dots[index].Object.Children[activeStyleSiblingIndex].Active = active;
        dots[index].Object.Children[inactiveStyleSiblingIndex].Active = !active;
    }
}
