using System.Collections;

namespace Zyrel;

/// <summary>How the sheet comes and goes.</summary>
public sealed partial class ZyrelMindmapInfocard
{
    private const float MoveTime = 0.2f;

    /// <summary>A new thought steps forward.</summary>
    private static readonly Vector2 forward = new(60, 0);

    private readonly RoutineStub popupRoutine = new();
    private bool isGoing;

    /// <summary>Lies around the sheet while it tells of a new thought.</summary>
    public CanvasGroup? optionalGlow;

    private ZyrelCanvasGroupTweener tweener => field ??= new(canvasGroup, this) { ApplyTweenScale = false };
    private ZyrelCanvasGroupTweener? glowTweener => optionalGlow is null ? null : field ??= new(optionalGlow, this);

    public void AnimatePopup()
    {
        Rest();
        popupRoutine.Start(ZyrelCommonPopupTweener.TweenPopupRoutine(Object.Rect!, isPopup: true, null), this);
    }

    /// <summary>Goes, unless it is already on its way.</summary>
    public void AnimatedDeactivate()
    {
        if (isGoing || !Object.ActiveInTree) return;
        StepBack();
        glowTweener?.AnimateAlphaFadeTo(MoveTime, 0);
        popupRoutine.Start(ZyrelCommonPopupTweener.TweenPopupRoutine(Object.Rect!, isPopup: false, () => Object.Active = false), this);
    }

    public void AnimateNewInfer()
    {
        Rest();
        tweener.AniCurve = ZyrelAnimationCurves.Presets.ExpoEaseOut;
        tweener.AnimateRT(0.3f, 1, forward);
        glowTweener?.AnimateAlphaFadeTo(MoveTime, 1);
        popupRoutine.Start(ZyrelCommonPopupTweener.TweenPopupRoutine(Object.Rect!, isPopup: true, null), this);
    }

    /// <summary>Steps back and fades, for something greater is to come.</summary>
    public void AnimateQedPopoff()
    {
        StepBack();
        popupRoutine.Start(Fade(), this);
    }

    private void StepBack()
    {
        isGoing = true;
        tweener.AniCurve = ZyrelAnimationCurves.Presets.QuartEaseInOut;
        tweener.AnimateRT(MoveTime, 1);
    }

    private void Rest()
    {
        isGoing = false;
        Object.Active = true;
        tweener.Stop();
        tweener.RestoreRT();
        canvasGroup.Alpha = 1;
        glowTweener?.AnimateAlphaFadeTo(0, 0);
    }

    private IEnumerator Fade() => ZyrelTweenHelper.DelegateTweenRoutine(MoveTime, time => canvasGroup.Alpha = 1 - time, () => Object.Active = false);
}
