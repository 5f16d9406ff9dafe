using System.Collections;

namespace Zyrel;

/// <summary>How boxes and bubbles pop up and go away.</summary>
public static class ZyrelCommonPopupTweener
{
    internal const float PopTime = 0.2f;
    internal const float SmallScale = 0.9f;
    private const float StripHeight = 16;

    /// <param name="waitBeforePopup">In seconds; none for no wait at all.</param>
    public static IEnumerator TweenPopupRoutine(Rectangle rectangle, bool isPopup, ZyrelVoidDelegate? onEnd, float? waitBeforePopup = null)
    {
        if (waitBeforePopup is { } wait) yield return RoutineYields.WaitForSeconds(wait);
        var (from, to) = isPopup ? (SmallScale, 1f) : (1f, SmallScale);
        var curve = isPopup ? ZyrelAnimationCurves.Presets.ExpoEaseOut : ZyrelAnimationCurves.Presets.ExpoEaseIn;
        yield return ZyrelTweenHelper.Tween(PopTime, curve, part =>
        {
            var scale = float.Lerp(from, to, part);
            rectangle.LocalScale = new(scale, scale, 1);
        }, onEnd);
    }

    public static IEnumerator TweenSizeDeltaRoutine(Rectangle rectangle, float transitionTime, Vector2 finalSize, ZyrelVoidDelegate? onEnd = null, Curve? curve = null)
    {
        var from = rectangle.Size;
        yield return ZyrelTweenHelper.Tween(transitionTime, curve ?? ZyrelAnimationCurves.EaseInOut,
            part => rectangle.Size = Vector2.Lerp(from, finalSize, part), onEnd);
    }

    /// <summary>Opens a sheet from a strip, or folds it up again.</summary>
    public static IEnumerator UnfoldRoutine(Rectangle sheet, Vector2 openSize, bool isPopup, float stripHeight = StripHeight)
    {
        var strip = openSize with { Y = stripHeight };
        sheet.Size = isPopup ? strip : openSize;
        var curves = ZyrelAnimationCurves.Presets;
        return TweenSizeDeltaRoutine(sheet, PopTime, isPopup ? openSize : strip, curve: isPopup ? curves.ExpoEaseOut : curves.ExpoEaseIn);
    }
}
