using System.Collections;

namespace Zyrel;

/// <summary>How the sheet, its text and its cards come and go.</summary>
public sealed partial class NewEventPopup
{
    private const float Dimmed = 0.4f;
    private const float ClosedHeight = 16;

    private readonly RoutineStub unfolding = new();
    private ZyrelImageTweener backgroundTweener;
    private ZyrelImageTweener bannerTweener;
    private ZyrelCanvasGroupTweener infoGroupTweener;

    private void PrepareUIAnimate()
    {
        (backgroundTweener, bannerTweener, infoGroupTweener) = (new(backgroundMask, this), new(bannerMask, this), new(infoTextGroup, this));
        backgroundTweener.SetAlpha(0);
        bannerTweener.SetAlpha(0);
        infoGroupTweener.SetAlpha(0);
        foreach (var stamp in bannerStamps) stamp.SetAlpha(0);
        if (layoutType == LayoutType.Full) PrepareSign();
    }

    private IEnumerator OpenBanner()
    {
        // Slides have left the stage dark, empty and out of focus, and so it stays.
        FadeBackground(popupType == PopupType.QuestInfluence ? Dimmed : 0, Dimmed, 0.2f);
        Foreground.SetBlur(this, true);
        FadeInBanner();
        ZyrelSoundManager.TriggerSound("story_event");
        yield return RoutineYields.WaitForSeconds(0.2f);
        yield return infoGroupTweener.AnimateAlphaFade(0.1f, fadeIn: true);
        PopInStamps();
    }

    /// <summary>Takes away all but the dark, which goes last.</summary>
    private IEnumerator CloseBanner()
    {
        bannerTweener.AnimateAlphaFade(0.1f, fadeIn: false);
        FadeOutContent();
        yield return RoutineYields.WaitForSeconds(0.1f);
    }

    private void FadeBackground(float from, float to, float time)
    {
        backgroundTweener.SetAlpha(from);
        backgroundTweener.AnimateAlphaFadeTo(time, to);
    }

    /// <summary>It unfolds from a narrow strip.</summary>
    private void FadeInBanner()
    {
        var size = bannerMask.Rect.Size;
        bannerMask.Rect.Size = size with { Y = ClosedHeight };
        bannerTweener.AnimateAlphaFade(0.1f, fadeIn: true);
        Unfold(size.Y, 0.2f, ZyrelAnimationCurves.Presets.ExpoEaseOut);
    }

    private void Unfold(float height, float time, Curve curve) => unfolding.Start(
        ZyrelCommonPopupTweener.TweenSizeDeltaRoutine(bannerMask.Rect, time, bannerMask.Rect.Size with { Y = height }, curve: curve), this);

    private void FadeOutContent()
    {
        infoGroupTweener.AnimateAlphaFade(0.1f, fadeIn: false);
        foreach (var stamp in bannerStamps)
        {
            stamp.canvasGroup.BlocksPointer = false;
            Start(ZyrelTweenHelper.DelegateTweenRoutine(0.1f, part => stamp.SetAlpha(1 - part)));
        }
        questEventGrid.ClearChainLinks();
    }

    private void PopInStamps()
    {
        foreach (var stamp in bannerStamps) Start(PopIn(stamp));
        if (bannerStamps is [var changed, var cause]) questEventGrid.LinkStamps(cause, changed);
    }

    /// <summary>A little too large, a little too small, and then right.</summary>
    private static IEnumerator PopIn(StageEventStamp stamp)
    {
        var curves = ZyrelAnimationCurves.Presets;
        stamp.SetAlpha(1);
        yield return Scale(0, 1.16f, curves.ExpoEaseOut);
        yield return Scale(1.16f, 0.92f, curves.CubicEaseInOut);
        yield return Scale(0.92f, 1, curves.CubicEaseInOut);

        IEnumerator Scale(float from, float to, Curve curve) =>
            ZyrelTweenHelper.Tween(0.1f, curve, part => stamp.SetScale(float.Lerp(from, to, part)));
    }
}
