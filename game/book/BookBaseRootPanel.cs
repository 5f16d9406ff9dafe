namespace Zyrel;

/// <summary>The desk with the journal as one sheet that comes nearer to show one thing on it, and darkens around what is to be seen.</summary>
public sealed class BookBaseRootPanel : Component
{
    public ZyrelHighlightLayer highlightMaskLayer;

    private readonly RectTransformZoomTweener zoomTweener = new();
    private readonly RoutineStub zooming = new();

    public bool IsScaleZoomed => MathF.Abs(Object.Rect!.LocalScale.X - 1) > 0.001f;

    /// <summary>Lets a part of the journal fill the view; null shows it whole again.</summary>
    public void AnimateZoom(float transitionTime, Rectangle? zoomRT, ZyrelVoidDelegate? onEnd = null) =>
        zooming.Start(zoomTweener.TweenRTRoutine(zoomRT, transitionTime, onEnd), this);

    public void AnimateZoom(float transitionTime, Vector2 offset, float scale, ZyrelVoidDelegate? onEnd = null) =>
        zooming.Start(zoomTweener.TweenRTRoutine(offset, scale, transitionTime, onEnd), this);

    public void SetZoomed(Rectangle? zoomRT) => zoomTweener.SetRT(zoomRT);
    public void SetZoomed(Vector2 offset, float scale) => zoomTweener.SetRT(offset, scale);
    public void BreakAnimateZoom() => zooming.Stop(this);

    public void AnimateMaskFade(float transitionTime, bool fadeIn, float? maxAlpha = null, ZyrelVoidDelegate? onEnd = null) =>
        highlightMaskLayer.AnimateMaskFade(transitionTime, fadeIn, maxAlpha, onEnd);

    /// <summary>Lifts a thing out of the dark, and returns what the player sees of it.</summary>
    public SceneObject? SetHighlightTarget(SceneObject? target) => highlightMaskLayer.SetDisplayHighlightTarget(target);

    protected override void OnCreate() => zoomTweener.InitWithRectTransform(Object.Rect!);
}
