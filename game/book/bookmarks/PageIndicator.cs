namespace Zyrel;

/// <summary>A row of dots, one for each page of something; the present one looks different. The dots are drawn by hand.</summary>
public sealed class PageIndicator : Component
{
    /// <summary>The dots are the children, whichever there are.</summary>
    public bool initWithChildren;
    public List<SceneObject> indicatorDots = [];

    /// <summary>Which child of a dot is seen when it is the present one, and which otherwise.</summary>
    public int activeStyleSiblingIndex;
    public int inactiveStyleSiblingIndex = 1;

    private bool hasInitialized;

    /// <summary>Tells its owner which one it is.</summary>
    [Runtime] public int ID { get; set; }

    public void InitDots()
    {
        if (hasInitialized) return;
        hasInitialized = true;
        if (!initWithChildren) return;
        indicatorDots.Clear();
        foreach (var dot in Object.Children) indicatorDots.Add(dot);
        if (indicatorDots.Count == 0) Log.Warning("PageIndicator: no page dots.", this);
    }

    public void SetCount(int count)
    {
        InitDots();
        for (var i = 0; i < indicatorDots.Count; i++) indicatorDots[i].Active = i < count;
    }

    public void SetActiveIndex(int index)
    {
        InitDots();
        for (var i = 0; i < indicatorDots.Count; i++) Light(indicatorDots[i], i == index, activeStyleSiblingIndex, inactiveStyleSiblingIndex);
    }

    internal static void Light(SceneObject dot, bool isPresent, int presentChild, int otherChild)
    {
        dot.Children[presentChild].Active = isPresent;
        dot.Children[otherChild].Active = !isPresent;
    }
}
