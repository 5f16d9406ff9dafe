using System.Collections;

namespace Zyrel;

/// <summary>The desk with the journal as one sheet that comes nearer to show one thing on it, and darkens around what is to be seen.</summary>
public sealed class BookBaseRootPanel : Component
{
    public ZyrelHighlightLayer highlightMaskLayer;

    /// <summary>What lies beside the sheet, and comes nearer with it.</summary>
    public List<Rectangle> chainedZoomRectTransforms = [];

    /// <summary>The sheet itself comes first.</summary>
    private readonly List<(RectTransformZoomTweener Tweener, RoutineStub Zooming)> parts = [];

    public bool IsScaleZoomed => MathF.Abs(Object.Rect!.LocalScale.X - 1) > 0.001f;

    /// <summary>Lets a part of the journal fill the view; null shows it whole again.</summary>
    public void AnimateZoom(float transitionTime, Rectangle? zoomRT, ZyrelVoidDelegate? onEnd = null) =>
        StartZoom((part, end) => part.TweenRTRoutine(zoomRT, transitionTime, end), onEnd);

    public void AnimateZoom(float transitionTime, Vector2 offset, float scale, ZyrelVoidDelegate? onEnd = null) =>
        StartZoom((part, end) => part.TweenRTRoutine(offset, scale, transitionTime, end), onEnd);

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

    public void SetZoomed(Rectangle? zoomRT) => parts.ForEach(part => part.Tweener.SetRT(zoomRT));
    public void SetZoomed(Vector2 offset, float scale) => parts.ForEach(part => part.Tweener.SetRT(offset, scale));
    public void BreakAnimateZoom() => parts.ForEach(part => part.Zooming.Stop(this));

    public void AnimateMaskFade(float transitionTime, bool fadeIn, float? maxAlpha = null, ZyrelVoidDelegate? onEnd = null) =>
        highlightMaskLayer.AnimateMaskFade(transitionTime, fadeIn, maxAlpha, onEnd);

    /// <summary>Lifts a thing out of the dark, and returns what the player sees of it.</summary>
    public SceneObject? SetHighlightTarget(SceneObject? target) => highlightMaskLayer.SetDisplayHighlightTarget(target);

    private static (Vector2 Offset, float Scale) ViewOf(StoryGridStamp? stamp, bool deepZoom)
    {
        if (stamp is null) return (Vector2.Zero, 1);
        return deepZoom ? (stamp.GetCameraZoomOffset() * 0.36f, 1.2f) : (stamp.GetCameraZoomOffset() * 0.18f, 1.1f);
    }

    protected override void OnCreate()
    {
        foreach (var rectangle in chainedZoomRectTransforms.Prepend(Object.Rect!))
        {
            var tweener = new RectTransformZoomTweener();
            tweener.InitWithRectTransform(rectangle);
            parts.Add((tweener, new()));
        }
    }

    /// <summary>All arrive together; the first one says so.</summary>
    private void StartZoom(Func<RectTransformZoomTweener, ZyrelVoidDelegate?, IEnumerator> zoom, ZyrelVoidDelegate? onEnd)
    {
        foreach (var (i, part) in parts.Index()) part.Zooming.Start(zoom(part.Tweener, i == 0 ? onEnd : null), this);
    }
}
