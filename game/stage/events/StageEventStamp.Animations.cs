using System.Collections;

namespace Zyrel;

/// <summary>How a stamp comes, goes, is chosen and is right or wrong.</summary>
public sealed partial class StageEventStamp
{
    private const float PopTime = 0.2f;
    private const float SmallScale = 0.6f;
    private const float JumpHeight = 30;

    private readonly RoutineStub showing = new();
    private readonly RoutineStub selecting = new();
    private readonly RoutineStub jumping = new();

    public CanvasGroup glowSelected;
    public CanvasGroup glowCorrect;
    public CanvasGroup glowError;
    public CanvasGroup? glowSelectedInfer;

    /// <param name="pitchShift">One after another sounds best when each is a little higher.</param>
    public void AnimateShowUp(bool showup, float pitchShift)
    {
        if (showup && FanfareOf(stampType) is { } fanfare) ZyrelSoundManager.TriggerSound(fanfare);
        ZyrelSoundManager.TriggerSound(showup ? "pop_click" : "event_fadeout", finalPitchShift: pitchShift);
        var curves = ZyrelAnimationCurves.Presets;
        var (from, to, curve) = showup ? (SmallScale, 1f, curves.QuartEaseOut) : (1f, SmallScale, curves.QuartEaseIn);
        // It stays solid while it shrinks: a paler card would look as if it were still there.
        SetAlpha(showup ? 0 : 1);
        showing.Start(ZyrelTweenHelper.DelegateTweenRoutine(PopTime, time =>
        {
            SetScale(time < 1 ? float.Lerp(from, to, curve.At(time)) : to);
            if (showup) SetAlpha(time);
            else if (time == 1) SetAlpha(0);
        }), this);
    }

    /// <summary>Lights a card that was picked.</summary>
    public void AnimateSelected(bool selected)
    {
        var glow = IsInference && glowSelectedInfer is not null ? glowSelectedInfer : glowSelected;
        Show(glowSelected, selected && glow == glowSelected);
        Show(glowSelectedInfer, selected && glow == glowSelectedInfer);
        if (selected) selecting.Start(Pulse(glow), this);
        else selecting.Stop(this);
    }

    /// <summary>Jumps for joy: it was put where it may belong.</summary>
    public void AnimateFillIcon() => jumping.Start(Jump(), this);

    public void AnimateCheckAnswer(bool correct)
    {
        AnimateSelected(false);
        Start(correct ? Flash() : Blink());
    }

    private static string? FanfareOf(StampType type) => type switch
    {
        StampType.ButterflyEffect => "event_fadein_bfx",
        StampType.QuestFailed => "event_fadein_fail",
        StampType.QuestComplete => "event_fadein_success",
        _ => null,
    };

    /// <summary>Comes and goes every two seconds.</summary>
    private static IEnumerator Pulse(CanvasGroup group)
    {
        for (var time = 0f;; time = (time + Clock.Delta) % 2)
        {
            group.Alpha = Math.Clamp((128 * MathF.Sin(MathF.PI * time) + 128) / 255, 0, 1);
            yield return null;
        }
    }

    private IEnumerator Jump()
    {
        var curves = ZyrelAnimationCurves.Presets;
        yield return ZyrelTweenHelper.Tween(0.2f, curves.QuartEaseOut, part => SetAnchoredPosition(new(0, JumpHeight * part)));
        yield return ZyrelTweenHelper.Tween(0.3f, curves.QuartEaseInOut, part => SetAnchoredPosition(new(0, JumpHeight * (1 - part))));
    }

    private IEnumerator Flash()
    {
        Show(glowCorrect, true);
        yield return Fade(glowCorrect, 0.1f, ZyrelAnimationCurves.Linear, 1);
        yield return Fade(glowCorrect, 0.7f, ZyrelAnimationCurves.Presets.CubicEaseInOut, 0);
    }

    private IEnumerator Blink()
    {
        Show(glowError, true);
        for (var times = 0; times < 2; times++)
        {
            yield return Fade(glowError, 0.1f, ZyrelAnimationCurves.Linear, 1);
            yield return Fade(glowError, 0.2f, ZyrelAnimationCurves.Linear, 0);
        }
    }

    private static IEnumerator Fade(CanvasGroup group, float time, Curve curve, float to) =>
        ZyrelTweenHelper.Tween(time, curve, part => group.Alpha = float.Lerp(1 - to, to, part));
}
