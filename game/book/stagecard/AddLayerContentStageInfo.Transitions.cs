using System.Collections;

namespace Zyrel;

/// <remarks>How the card comes and goes, and how it tells what a visit has changed.</remarks>
public sealed partial class AddLayerContentStageInfo
{
    private const float ZoomTime = 1;
    private const float ScaleTime = 0.5f;
    private const float FadeTime = 0.2f;
    private const float TextFadeTime = 0.3f;
    private const float CrossfadeTime = 0.6f;

    private readonly RoutineStub popup = new();

    public void Popup(bool animate)
    {
        if (animate)
        {
            popup.Start(ShowRoutine(), this);
            return;
        }
        SetZoom(zoomIn: true, animate: false);
        layerContainer!.AnimateLightAndShadowGroup(0, shadowCanvasGroup, showAddLayer: true);
        layerContainer.RefreshBlurEffect();
        NotifyPopupEnd();
    }

    /// <summary>From now on the journal behind it can be used, and another card may come.</summary>
    [Callable]
    public void Dismiss()
    {
        if (isDismissed) return;
        isDismissed = true;
        layerContainer!.PreDetachLayerContent(this);
        popup.Start(HideRoutine(), this);
    }

    /// <summary>Goes from how the stage was before the visit to how it is now.</summary>
    /// <param name="hasNewAfterEnd">Other stages are waiting to be shown, so the card leaves some time to read.</param>
    public void AnimateInfoUpdate(ZyrelVoidDelegate? onEnd, bool hasNewAfterEnd)
    {
        if (isUsingBackupSave) Start(ShowNewDataRoutine(onEnd, hasNewAfterEnd));
        else onEnd?.Invoke();
    }

    /// <summary>The journal may not go on looking at the stamp of a card that somebody took away.</summary>
    public override void OnPostLayerDetach()
    {
        base.OnPostLayerDetach();
        if (!isDismissed) SetZoom(zoomIn: false, animate: true);
    }

    private void SetZoom(bool zoomIn, bool animate)
    {
        if (UINavigator.GetBookBaseRootPanel() is not { } book) return;
        var stamp = zoomIn ? RefStoryGridStamp.Alive() : null;
        if (animate) book.AnimateZoom(ZoomTime, stamp, deepZoom: false);
        else book.SetZoomed(stamp, deepZoom: false);
    }

    private IEnumerator ShowRoutine()
    {
        canvasGroup.Interactable = false;
        stageBoardRoot.Object.Active = false;
        SetZoom(zoomIn: true, animate: true);
        layerContainer!.AnimateLightAndShadowGroup(0, shadowCanvasGroup, showAddLayer: false);
        yield return RoutineYields.WaitForSeconds(0.5f);
        stageBoardRoot.Object.Active = true;
        ZyrelSoundManager.TriggerSound("stagecard_open");
        layerContainer.AnimateLightAndShadowGroup(FadeTime, shadowCanvasGroup, showAddLayer: true);
        ScaleBoard(SmallScale, 1, ScaleTime, ZyrelAnimationCurves.Presets.QuartEaseOut);
        Board.AnimateAlphaFade(FadeTime, fadeIn: true);
        yield return RoutineYields.WaitForSeconds(0.1f);
        layerContainer.RefreshBlurEffect();
        NotifyPopupEnd();
        canvasGroup.Interactable = true;
    }

    private IEnumerator HideRoutine()
    {
        canvasGroup.Interactable = false;
        ZyrelSoundManager.TriggerSound("stagecard_close");
        SetZoom(zoomIn: false, animate: true);
        ScaleBoard(1, SmallScale, ScaleTime, ZyrelAnimationCurves.Presets.QuartEaseIn);
        yield return RoutineYields.WaitForSeconds(0.3f);
        Board.AnimateAlphaFade(FadeTime, fadeIn: false);
        layerContainer!.RefreshBlurEffect();
        layerContainer.AnimateLightAndShadowGroup(FadeTime, shadowCanvasGroup, showAddLayer: false, DetachFromContainer);
    }

    private IEnumerator ShowNewDataRoutine(ZyrelVoidDelegate? onEnd, bool hasNewAfterEnd)
    {
        canvasGroup.Interactable = false;
        yield return RoutineYields.WaitForSeconds(0.8f);
        var (before, now) = (ZData.Runtime.GetStageSaveCopyBeforeEnter(stageIDPair), stageIDPair.StageSave);
        var (memory, news) = (before?.GetStageSummary(), now?.GetStageSummary());
        if (before?.stageStatus != now?.stageStatus || memory != news)
        {
            Start(CrossfadeSummaryImageRoutine(memory, news));
            yield return FadeSummaryTextsRoutine(fadeIn: false);
            RefreshUIWithRealSaveData();
            yield return FadeSummaryTextsRoutine(fadeIn: true);
        }
        if (hasNewAfterEnd) Log.Info("wait 1.5s before auto-closing StageInfoLayer");
        // Whoever still presses as in the talk just left does not want to begin the stage anew.
        yield return RoutineYields.WaitForSeconds(hasNewAfterEnd ? 1.5f : 1);
        canvasGroup.Interactable = true;
        onEnd?.Invoke();
    }

    private IEnumerator FadeSummaryTextsRoutine(bool fadeIn) => ZyrelTweenHelper.Tween(TextFadeTime, ZyrelAnimationCurves.Linear, part =>
    {
        var alpha = fadeIn ? part : 1 - part;
        stateBarGroup.Alpha = alpha;
        infoText.Color = infoText.Color.Fade(alpha);
    });

    /// <summary>The old picture lies below the new one until that is all there.</summary>
    private IEnumerator CrossfadeSummaryImageRoutine(StageSummary? before, StageSummary? now)
    {
        if (before == now) yield break;
        var old = stageScreenshot.Object.Copy(stageScreenshot.Object.Parent!);
        old.MoveToBack();
        ShowPicture(now);
        yield return ZyrelTweenHelper.Tween(CrossfadeTime, ZyrelAnimationCurves.Linear, part => ZyrelTweenHelper.SetImageAlpha(stageScreenshot, part));
        old.Destroy();
    }
}
