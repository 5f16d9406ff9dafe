namespace Zyrel;

/// <summary>A panel that lays things out in rows and columns. Rows go down.</summary>
public abstract class GridPanel : Component
{
    private const float FadeTime = 0.2f;

    /// <summary>What lies on the panel, in the order in which it came.</summary>
    protected readonly List<Rectangle> elements = [];
    private ZyrelCanvasGroupTweener? tweener;

    public Rectangle rectTransform => Object.Rect!;
    public CanvasGroup canvasGroup => Object.GetOrAdd<CanvasGroup>();

    public void AnimateGridFade(bool fadeIn) => (tweener ??= new(canvasGroup, this)).AnimateAlphaFade(FadeTime, fadeIn);

    /// <summary>Forgets what lies here, and leaves it where it is.</summary>
    public void ClearElementReferences() => elements.Clear();

    protected void DestroyElements()
    {
        foreach (var element in elements) element.Object.Destroy();
        elements.Clear();
    }

    /// <summary>Takes something over the first time that it comes. Its place counts from the middle of the panel.</summary>
    protected void Hold(Rectangle rect)
    {
        if (!elements.Contains(rect))
        {
            rect.Object.SetParent(Object);
            elements.Add(rect);
        }
        rect.AnchorMin = rect.AnchorMax = new(0.5f);
    }
}
