using System.Collections;

namespace Zyrel;

public sealed partial class ZyrelMindmapPiece
{
    private const float PopTime = 0.2f;
    private const float SmallScale = 0.6f;

    private readonly RoutineStub showing = new();

    /// <summary>Flares up: a thought was made.</summary>
    public void AnimateFlash() => Start(Flash());

    /// <param name="pitchShift">One after another sounds best when each is a little higher.</param>
    public void AnimateShowUp(float pitchShift)
    {
        ZyrelSoundManager.TriggerSound("pop_click", finalPitchShift: pitchShift);
        showing.Start(ZyrelTweenHelper.DelegateTweenRoutine(PopTime, time =>
        {
            var scale = time < 1 ? float.Lerp(SmallScale, 1, ZyrelAnimationCurves.Presets.QuartEaseOut.At(time)) : 1;
            rectTransform.LocalScale = new(scale, scale, 1);
            canvasGroup.Alpha = time;
        }), this);
    }

    private IEnumerator Flash()
    {
        Show(glowFlash, true);
        yield return ZyrelTweenHelper.DelegateTweenRoutine(0.1f, time => glowFlash.Alpha = time);
        yield return ZyrelTweenHelper.Tween(0.7f, ZyrelAnimationCurves.Presets.CubicEaseInOut, part => glowFlash.Alpha = 1 - part, () => Show(glowFlash, false));
    }
}
