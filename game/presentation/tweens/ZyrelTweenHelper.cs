using System.Collections;

namespace Zyrel;

/// <summary>Small moves that many screens need. They allocate when they begin, never while they run.</summary>
public static class ZyrelTweenHelper
{
    /// <summary>Leads from 0 to 1 along a curve. What has no time to take is done before the call that starts it returns.</summary>
    public static IEnumerator Tween(float transitionTime, Curve curve, ZyrelFloatDelegate apply, ZyrelVoidDelegate? onEnd = null) =>
        DelegateTweenRoutine(transitionTime, time => apply(time < 1 ? Math.Clamp(curve.At(time), 0, 1) : 1), onEnd);

    /// <summary>Tells again and again which part of the time is over, and at last exactly 1.</summary>
    public static IEnumerator DelegateTweenRoutine(float transitionTime, ZyrelFloatDelegate step, ZyrelVoidDelegate? onEnd = null)
    {
        for (var elapsed = 0f; elapsed < transitionTime; elapsed += Clock.Delta)
        {
            step(elapsed / transitionTime);
            yield return null;
        }
        step(1);
        onEnd?.Invoke();
    }

    public static IEnumerator WaitBeforeRoutine(float time, ZyrelVoidDelegate onEnd)
    {
        yield return RoutineYields.WaitForSeconds(time);
        onEnd();
    }

    /// <summary>Turns for ever, in degrees a second.</summary>
    public static IEnumerator AniRotation(Rectangle rectangle, float speed)
    {
        while (true)
        {
            // Without a limit it would stand still after some days.
            rectangle.Angle = (rectangle.Angle + speed * Clock.Delta) % 360;
            yield return null;
        }
    }

    public static void SetImageAlpha(Graphic graphic, float alpha) => graphic.Color = graphic.Color.Fade(alpha);

    public static void SetImageBrightness(Graphic graphic, float brightness) =>
        graphic.Color = ZyrelImageTweener.ColorWithBrightness(graphic.Color, brightness);
}
