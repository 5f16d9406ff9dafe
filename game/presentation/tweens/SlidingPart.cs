namespace Zyrel;

/// <summary>A part of a screen that slides out of the picture, and back to where it belongs.</summary>
public sealed class SlidingPart(Rectangle part, Vector2 away, Component host)
{
    private const float SlideTime = 0.2f;

    private readonly ZyrelUITweener tweener = new(part, host);

    /// <summary>What is away is switched off, so that nothing finds it.</summary>
    public void Show(bool show, bool animate = true)
    {
        if (!show && !part.Object.Active) return;
        var curves = ZyrelAnimationCurves.Presets;
        tweener.AniCurve = show ? curves.QuartEaseOut : curves.QuartEaseIn;
        tweener.AnimateRT(animate ? SlideTime : 0, 1, show ? Vector2.Zero : away, () => part.Object.Active = show);
    }
}
