using System.Collections;

namespace Zyrel;

/// <summary>Zooms a whole sheet, such as the open journal, onto one part of it. The routines run on whoever starts them.</summary>
public sealed class RectTransformZoomTweener
{
    private Rectangle? thisRT;
    private RTTransitionValue initValue;

    /// <summary>Quart in and out when not set.</summary>
    public Curve? AniCurve { get; set; }

    public bool IsInitialized => thisRT is not null;

    /// <summary>Where a sheet lies, and how large.</summary>
    public record struct RTTransitionValue(Vector2 anchoredPosition, Vector3 localScale)
    {
        public RTTransitionValue(Rectangle rectangle) : this(rectangle.Anchored, rectangle.LocalScale) { }
    }

    public void InitWithRectTransform(Rectangle rectangle) => (thisRT, initValue) = (rectangle, new(rectangle));

    /// <summary>Lets a part fill the view at once; null shows the whole sheet again.</summary>
    public void SetRT(Rectangle? targetRT) => Apply(CalculateRTTransitionValueFromSubRT(targetRT));

    public void SetRT(Vector2 offset, float scale) => Apply(CalculateRTTransitionValueFromOffset(offset, scale));

    public IEnumerator TweenRTRoutine(Rectangle? targetRT, float transitionTime, ZyrelVoidDelegate? onEnd = null)
    {
        yield return TweenRTRoutine(CalculateRTTransitionValueFromSubRT(targetRT), transitionTime, onEnd);
    }

    public IEnumerator TweenRTRoutine(Vector2 offset, float scale, float transitionTime, ZyrelVoidDelegate? onEnd = null)
    {
        yield return TweenRTRoutine(CalculateRTTransitionValueFromOffset(offset, scale), transitionTime, onEnd);
    }

    public IEnumerator TweenRTRoutine(RTTransitionValue target, float transitionTime, ZyrelVoidDelegate? onEnd = null)
    {
        var from = new RTTransitionValue(thisRT!);
        yield return ZyrelTweenHelper.Tween(transitionTime, AniCurve ?? ZyrelAnimationCurves.Presets.QuartEaseInOut, part => Apply(new(
            Vector2.Lerp(from.anchoredPosition, target.anchoredPosition, part),
            Vector3.Lerp(from.localScale, target.localScale, part))), onEnd);
    }

    private RTTransitionValue CalculateRTTransitionValueFromSubRT(Rectangle? part)
    {
        if (part is null) return initValue;
        // A part that is just popping up may have no size yet.
        var scale = new Vector2(part.LocalScale.X == 0 ? 1 : part.LocalScale.X, part.LocalScale.Y == 0 ? 1 : part.LocalScale.Y);
        var rest = initValue.anchoredPosition;
        return new(rest - (part.Anchored - rest) / scale, new(Vector2.One / scale, 1));
    }

    private RTTransitionValue CalculateRTTransitionValueFromOffset(Vector2 offset, float scale) =>
        new(initValue.anchoredPosition - offset, new(scale, scale, 1));

    private void Apply(RTTransitionValue value) => (thisRT!.Anchored, thisRT.LocalScale) = (value.anchoredPosition, value.localScale);
}

/// <summary>Lets a sheet zoom onto its parts by itself.</summary>
public sealed class TweenRectTransform : Component
{
    private readonly RectTransformZoomTweener tweener = new();
    private readonly RoutineStub zooming = new();

    public void AnimateZoomRT(Rectangle? rt, float transitionTime, ZyrelVoidDelegate? onEnd = null) =>
        zooming.Start(tweener.TweenRTRoutine(rt, transitionTime, onEnd), this);

    protected override void OnCreate() => tweener.InitWithRectTransform(Object.Rect!);
}
