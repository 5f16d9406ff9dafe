namespace Zyrel;

/// <summary>The same for any number of pages: it makes its dots after the first one, and keeps them in the middle.</summary>
public sealed class PageIndicatorFlex : Component
{
    public Rectangle dotTemplate;
    public float xInterval;
    public int activeStyleSiblingIndex;
    public int inactiveStyleSiblingIndex = 1;

    private readonly List<Rectangle> dots = [];
    private int layoutCount;

    [Runtime] public int ID { get; set; }

    public void SetCount(int count) => PrepareDots(count);

    public void PrepareDots(int layoutCount)
    {
        this.layoutCount = layoutCount;
        if (dots.Count == 0) dots.Add(dotTemplate);
        while (dots.Count < layoutCount) dots.Add(dotTemplate.Object.Copy(Object).Rect!);
        for (var i = 0; i < dots.Count; i++)
        {
            dots[i].Object.Active = i < layoutCount;
            dots[i].Anchored = dots[i].Anchored with { X = (i - (layoutCount - 1) / 2f) * xInterval };
        }
    }

    public void SetActiveIndex(int index)
    {
        if (dots.Count == 0) Log.Error("PageIndicatorFlex: SetIndex called before SetCount.", this);
        else
            for (var i = 0; i < layoutCount; i++) SetDotActive(i, i == index);
    }

    public void SetDotActive(int index, bool active) => PageIndicator.Light(dots[index].Object, active, activeStyleSiblingIndex, inactiveStyleSiblingIndex);
}
