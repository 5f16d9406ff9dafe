using System.Collections;

namespace Zyrel;

/// <summary>Moves and scales one thing of a screen, and knows where it belongs.</summary>
public class ZyrelUITweener
{
    private readonly RoutineStub moving = new();
    private Vector3 initLocalScale;

    public ZyrelUITweener(Rectangle rectangle, Component host)
    {
        (RefRectTransform, Host) = (rectangle, host);
        SetInitRT(rectangle.LocalScale, rectangle.Anchored);
    }

    public ZyrelUITweener(SceneObject thing, Component host) : this(thing.Rect!, host) { }

    public Rectangle RefRectTransform { get; }
    public Vector2 InitAnchoredPosition { get; private set; }

    /// <summary>For moves; quart in and out when not set.</summary>
    public Curve? AniCurve { get; set; }

    /// <summary>Shows the thing when it begins to move.</summary>
    public bool AutoActivateSceneObject { get; set; } = true;
    public bool ApplyTweenPosition { get; set; } = true;
    public bool ApplyTweenScale { get; set; } = true;

    /// <summary>Runs the tweens; they end when it does.</summary>
    protected Component Host { get; }

    public void SetInitRT(Vector3 scale, Vector2 anchoredPosition) => (initLocalScale, InitAnchoredPosition) = (scale, anchoredPosition);

    public void SetRT(float scale, Vector2 offset, bool offsetFromInitAp) => SetRT(Flat(scale), offset, offsetFromInitAp);

    public void SetRT(Vector3 scale, Vector2 offset, bool offsetFromInitAp)
    {
        RefRectTransform.Anchored = (offsetFromInitAp ? InitAnchoredPosition : RefRectTransform.Anchored) + offset;
        RefRectTransform.LocalScale = scale;
    }

    public void RestoreRT() => SetRT(initLocalScale, Vector2.Zero, true);

    public Wait? AnimateRT(float transitionTime, float finalScale, Vector2 offset = default, ZyrelVoidDelegate? onEnd = null) =>
        AnimateRT(transitionTime, Flat(finalScale), offset, onEnd);

    /// <summary>To a place seen from where the thing belongs. A new move takes over from the last one, whose end is not told.</summary>
    /// <returns>The time it takes, for a routine: <c>yield return card.AnimateRT(0.2f, 1.1f);</c></returns>
    public Wait? AnimateRT(float transitionTime, Vector3 finalScale, Vector2 offset = default, ZyrelVoidDelegate? onEnd = null)
    {
        if (AutoActivateSceneObject) RefRectTransform.Object.Active = true;
        var (fromScale, fromPosition, position) = (RefRectTransform.LocalScale, RefRectTransform.Anchored, InitAnchoredPosition + offset);
        moving.Start(ZyrelTweenHelper.Tween(transitionTime, AniCurve ?? ZyrelAnimationCurves.Presets.QuartEaseInOut, part =>
        {
            if (ApplyTweenPosition) RefRectTransform.Anchored = Vector2.Lerp(fromPosition, position, part);
            if (ApplyTweenScale) RefRectTransform.LocalScale = Vector3.Lerp(fromScale, finalScale, part);
        }, onEnd), Host);
        return RoutineYields.WaitForSeconds(transitionTime);
    }

    public void AnimateRTAndDeactivate(float transitionTime, float finalScale, Vector2 offset = default, ZyrelVoidDelegate? onEnd = null) =>
        AnimateRT(transitionTime, finalScale, offset, () =>
        {
            RefRectTransform.Object.Active = false;
            onEnd?.Invoke();
        });

    public Wait? AnimateRestoreRT(float transitionTime, ZyrelVoidDelegate? onEnd = null) =>
        AnimateRT(transitionTime, initLocalScale, Vector2.Zero, onEnd);

    /// <summary>Slides in from outside.</summary>
    public Wait? ComeFrom(Vector2 outside, float transitionTime, ZyrelVoidDelegate? onEnd = null)
    {
        SetRT(initLocalScale, outside, offsetFromInitAp: true);
        return ComeHome(transitionTime, onEnd);
    }

    /// <summary>The same from wherever it is now.</summary>
    public Wait? ComeHome(float transitionTime, ZyrelVoidDelegate? onEnd = null)
    {
        AniCurve = ZyrelAnimationCurves.Presets.QuartEaseOut;
        return AnimateRestoreRT(transitionTime, onEnd);
    }

    public Wait? Leave(Vector2 outside, float transitionTime, ZyrelVoidDelegate? onEnd = null)
    {
        AniCurve = ZyrelAnimationCurves.Presets.QuartEaseIn;
        return AnimateRT(transitionTime, initLocalScale, outside, onEnd);
    }

    /// <summary>To one side, to the other, and home again.</summary>
    public IEnumerator Shake(float transitionTime, float way)
    {
        for (var move = 0; move < 4; move++)
            yield return AnimateRT(transitionTime, initLocalScale, new(move == 3 ? 0 : move % 2 == 0 ? -way : way, 0));
    }

    public void Stop() => moving.Stop(Host);

    private static Vector3 Flat(float scale) => new(scale, scale, 1);
}
