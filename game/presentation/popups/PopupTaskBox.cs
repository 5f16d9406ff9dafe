using System.Collections;

namespace Zyrel;

/// <summary>Tells how a task stands: an icon jumps in, a board opens behind it, and both close again.</summary>
public sealed class PopupTaskBox : PopupBox
{
    /// <summary>How long it takes altogether.</summary>
    public const float PopupTaskTransitionTime = 3.5f;

    private static readonly Vector3 closed = new(1, 0, 1);

    /// <summary>As high as its text.</summary>
    public bool autoFitHeight;

    /// <summary>Of the icons and marks only those of the task's status are seen.</summary>
    public Image? iconInProgress;
    public Image? iconFinished;
    public Image? iconFailed;
    public Image? markInProgress;
    public Image? markFinished;
    public Image? markFailed;

    public Rectangle? animateBackboard;
    public CanvasGroup? animateScaleIcon;
    public CanvasGroup? animateFadeContent;

    private ZyrelHighlightLayer? parentHighlightLayer;
    private Routine? popupRoutine;

    /// <summary>Heard when the board opens.</summary>
    public string PopupSoundEvent { get; set; } = "";

    /// <summary>On a layer that can dim the screen it does so, as long as it is seen.</summary>
    public override void Initialize()
    {
        base.Initialize();
        parentHighlightLayer ??= Object.GetAbove<ZyrelHighlightLayer>();
    }

    public override void Popup()
    {
        CancelAnimatePopupAndDismiss();
        popupRoutine = Start(AnimatePopupAndDismiss());
    }

    public void CancelAnimatePopupAndDismiss() => Stop(popupRoutine);

    public void SetTaskInfo(string taskInfo, StageTaskStatus taskStatus)
    {
        SetText(taskInfo, taskInfo);
        if (autoFitHeight && optionalInfoText is { } info)
            Object.Rect!.Size = Object.Rect.Size with { Y = info.PreferredHeight };
        Show(StageTaskStatus.InProgress, iconInProgress, markInProgress);
        Show(StageTaskStatus.Finished, iconFinished, markFinished);
        Show(StageTaskStatus.Failed, iconFailed, markFailed);

        void Show(StageTaskStatus status, Image? icon, Image? mark)
        {
            if (icon is not null) icon.Object.Active = status == taskStatus;
            if (mark is not null) mark.Object.Active = status == taskStatus;
        }
    }

    private IEnumerator AnimatePopupAndDismiss()
    {
        var curves = ZyrelAnimationCurves.Presets;
        var board = animateBackboard is null ? null : new ZyrelUITweener(animateBackboard, this);
        var icon = animateScaleIcon is null ? null : new ZyrelCanvasGroupTweener(animateScaleIcon, this);
        var content = animateFadeContent is null ? null : new ZyrelCanvasGroupTweener(animateFadeContent, this);
        var size = icon?.RefRectTransform.LocalScale ?? Vector3.One;

        icon?.SetRT(size * 1.2f, Vector2.Zero, true);
        board?.SetRT(closed, Vector2.Zero, true);
        content?.SetAlpha(0);
        parentHighlightLayer?.AlphaAniCurve = curves.ExpoEaseOut;
        parentHighlightLayer?.AnimateMaskFade(0.5f, fadeIn: true, maxAlpha: 0.4f);
        Scale(icon, size * 1.5f, 0.5f, curves.ExpoEaseOut);
        icon?.AnimateAlphaFade(0.1f, fadeIn: true);
        yield return RoutineYields.WaitForSeconds(0.5f);

        Scale(icon, size, 0.3f, curves.ExpoEaseIn);
        yield return RoutineYields.WaitForSeconds(0.3f);

        Scale(board, Vector3.One, 0.1f, curves.QuartEaseOut);
        ZyrelSoundManager.TriggerSound(PopupSoundEvent);
        yield return RoutineYields.WaitForSeconds(0.1f);

        content?.AnimateAlphaFade(0.1f, fadeIn: true);
        yield return Foreground.GiveTimeToRead(2.1f);

        Scale(icon, size * 1.5f, 0.3f, curves.QuartEaseIn);
        Scale(board, closed, 0.3f, curves.QuartEaseIn);
        yield return RoutineYields.WaitForSeconds(0.2f);

        content?.AnimateAlphaFade(0.1f, fadeIn: false);
        icon?.AnimateAlphaFade(0.1f, fadeIn: false);
        Start(ZyrelTweenHelper.WaitBeforeRoutine(0.1f, LightUp));
        yield return RoutineYields.WaitForSeconds(0.3f);
        Dismiss();
    }

    private void LightUp()
    {
        parentHighlightLayer?.AlphaAniCurve = ZyrelAnimationCurves.Linear;
        parentHighlightLayer?.AnimateMaskFade(0.2f, fadeIn: false);
    }

    private static void Scale(ZyrelUITweener? part, Vector3 scale, float time, Curve curve)
    {
        if (part is null) return;
        part.AniCurve = curve;
        part.AnimateRT(time, scale);
    }
}
