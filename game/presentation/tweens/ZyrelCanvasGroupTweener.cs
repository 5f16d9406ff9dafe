namespace Zyrel;

/// <summary>Fades a whole group, beside moving it.</summary>
public sealed class ZyrelCanvasGroupTweener : ZyrelUITweener
{
    private readonly RoutineStub fading = new();
    private readonly CanvasGroup canvasGroup;
    private readonly float initAlpha;

    public ZyrelCanvasGroupTweener(SceneObject thing, Component host) : base(thing, host)
    {
        canvasGroup = thing.GetOrAdd<CanvasGroup>();
        initAlpha = canvasGroup.Alpha;
    }

    public ZyrelCanvasGroupTweener(CanvasGroup group, Component host) : this(group.Object, host) { }
    public ZyrelCanvasGroupTweener(Rectangle rectangle, Component host) : this(rectangle.Object, host) { }

    /// <summary>For fades; even when not set.</summary>
    public Curve? AlphaAniCurve { get; set; }

    public void SetAlpha(float alpha) => canvasGroup.Alpha = alpha;
    public void SetInteractable(bool interactable) => canvasGroup.Interactable = interactable;

    /// <summary>Fades in from nothing, or out from what can be seen: it may still have been coming.</summary>
    public Wait? AnimateAlphaFade(float transitionTime, bool fadeIn, ZyrelVoidDelegate? onEnd = null) =>
        Fade(transitionTime, fadeIn ? 0 : canvasGroup.Alpha, fadeIn ? 1 : 0, onEnd);

    public Wait? AnimateAlphaFadeTo(float transitionTime, float alpha, ZyrelVoidDelegate? onEnd = null) =>
        Fade(transitionTime, canvasGroup.Alpha, alpha, onEnd);

    public void AnimateRestoreAlphaFade(float transitionTime, ZyrelVoidDelegate? onEnd = null) =>
        AnimateAlphaFadeTo(transitionTime, initAlpha, onEnd);

    public void StopAlphaRoutine() => fading.Stop(Host);

    private Wait? Fade(float time, float from, float to, ZyrelVoidDelegate? onEnd)
    {
        fading.Start(ZyrelTweenHelper.Tween(time, AlphaAniCurve ?? ZyrelAnimationCurves.Linear, part => canvasGroup.Alpha = float.Lerp(from, to, part), onEnd), Host);
        return RoutineYields.WaitForSeconds(time);
    }
}
