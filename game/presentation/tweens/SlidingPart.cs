namespace Zyrel;

/// <summary>A part of a screen that slides out of the picture, and back to where it belongs.</summary>
/// <remarks>What is away is switched off, so that nothing finds it, unless it has to go on meanwhile.</remarks>
public sealed class SlidingPart(Rectangle part, Vector2 away, Component host, bool staysActive = false)
{
    private const float SlideTime = 0.2f;

    private readonly ZyrelUITweener tweener = new(part, host);

    /// <summary>Also while it is still on its way out.</summary>
    public bool IsAway { get; private set; }

    /// <summary>It goes on from wherever it is now, and cannot be used on its way out. What is switched off already is left alone, and comes from outside.</summary>
    public void Show(bool show, bool animate = true, ZyrelVoidDelegate? onEnd = null)
    {
        IsAway = !show;
        part.Object.GetOrAdd<CanvasGroup>().Interactable = show;
        var time = animate ? SlideTime : 0;
        if (show && !part.Object.Active) tweener.ComeFrom(away, time, onEnd);
        else if (show) tweener.ComeHome(time, onEnd);
        else if (part.Object.Active) tweener.Leave(away, time, () =>
        {
            part.Object.Active = staysActive;
            onEnd?.Invoke();
        });
    }
}
