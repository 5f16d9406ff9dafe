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

    /// <summary>Leans over a stage's stamp, or sits back when there is none.</summary>
    public void AnimateZoom(float transitionTime, StoryGridStamp? gridStamp, bool deepZoom, ZyrelVoidDelegate? onEnd = null)
    {
        var (offset, scale) = ViewOf(gridStamp, deepZoom);
        AnimateZoom(transitionTime, offset, scale, onEnd);
    }

    public void SetZoomed(StoryGridStamp? gridStamp, bool deepZoom)
    {
        var (offset, scale) = ViewOf(gridStamp, deepZoom);
        SetZoomed(offset, scale);
    }

    public void SetZoomed(Rectangle? zoomRT) => zoomTweener.SetRT(zoomRT);
    public void SetZoomed(Vector2 offset, float scale) => zoomTweener.SetRT(offset, scale);
    public void BreakAnimateZoom() => zooming.Stop(this);

    public void AnimateMaskFade(float transitionTime, bool fadeIn, float? maxAlpha = null, ZyrelVoidDelegate? onEnd = null) =>
        highlightMaskLayer.AnimateMaskFade(transitionTime, fadeIn, maxAlpha, onEnd);

    /// <summary>Lifts a thing out of the dark, and returns what the player sees of it.</summary>
    public SceneObject? SetHighlightTarget(SceneObject? target) => highlightMaskLayer.SetDisplayHighlightTarget(target);

    private static (Vector2 Offset, float Scale) ViewOf(StoryGridStamp? stamp, bool deepZoom)
    {
        if (stamp is null) return (Vector2.Zero, 1);
        return deepZoom ? (stamp.GetCameraZoomOffset() * 0.36f, 1.2f) : (stamp.GetCameraZoomOffset() * 0.18f, 1.1f);
    }

    protected override void OnCreate() => zoomTweener.InitWithRectTransform(Object.Rect!);
}
