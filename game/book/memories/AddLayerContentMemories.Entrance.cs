using System.Collections;

namespace Zyrel;

/// <remarks>The row opens from a strip, and its stamps rise into it.</remarks>
public sealed partial class AddLayerContentMemories
{
    private const float DarkAlpha = 0.4f;
    private static readonly Vector2 below = new(0, -200);

    /// <summary>What lies behind everything, behind the row, and the row itself.</summary>
    public Image closeMask;
    public CanvasGroup backDecoration;
    public Image gridMask;
    public SceneObject stampRoot;

    private Vector2 gridMaskInitSize;
    private ZyrelCanvasGroupTweener stampRootTweener;
    private ZyrelCanvasGroupTweener backDecoTweener;
    private ZyrelImageTweener closeMaskTweener;
    private ZyrelImageTweener gridMaskTweener;
    private bool isClosing;

    public override void OnPreLayerAttach()
    {
        layer = Get<Layer>()!;
        gridMaskInitSize = gridMask.Rect.Size;
        (textTweener, imgTweener) = (new(textCanvasGroup, this), new(imgCanvasGroup, this));
        (stampRootTweener, backDecoTweener) = (new(stampRoot, this), new(backDecoration, this));
        (closeMaskTweener, gridMaskTweener) = (new(closeMask, this), new(gridMask, this));
        textTweener.SetAlpha(0);
        imgTweener.SetAlpha(0);
        handSign.Object.Active = false;
    }

    public override void OnPostLayerAttach()
    {
        base.OnPostLayerAttach();
        WhileEnabled(() => ZyrelUI.OnInputMethodChange += RefreshStampLabels, () => ZyrelUI.OnInputMethodChange -= RefreshStampLabels);
        WhileEnabled(() => L10N.OnLocaleChanged += RefreshPage, () => L10N.OnLocaleChanged -= RefreshPage);
        Start(PopupRoutine());
    }

    public override void OnPostLayerDetach()
    {
        base.OnPostLayerDetach();
        ZyrelDataManager.Instance.SaveWhatWasRead();
    }

    [Callable]
    public void Dismiss()
    {
        if (canvasGroup.Interactable) Start(CloseRoutine());
    }

    protected override void OnDestroy() => addrs.ReleaseAll();

    private void RefreshPage() => SetPageIndex(currentMemoriePageIndex, animate: false);

    private IEnumerator PopupRoutine()
    {
        canvasGroup.Interactable = false;
        ZyrelSoundManager.TriggerSound("paper_cut1");
        stampRootTweener.SetAlpha(0);
        AniPopup_Background(popup: true);
        yield return RoutineYields.WaitForSeconds(0.2f);
        Start(AniStampRootSlide());
        yield return RoutineYields.WaitForSeconds(0.4f);
        canvasGroup.Interactable = true;
        // The row may have come up under the mouse.
        RefreshStampLabels();
    }

    private IEnumerator CloseRoutine()
    {
        isClosing = true;
        canvasGroup.Interactable = false;
        ZyrelSoundManager.TriggerSound("paper_cut2");
        imgTweener.AnimateAlphaFadeTo(FadeTime, 0);
        textTweener.AnimateAlphaFadeTo(FadeTime, 0);
        stampRootTweener.Leave(below, 0.4f);
        stampRootTweener.AnimateAlphaFadeTo(0.4f, 0);
        yield return RoutineYields.WaitForSeconds(0.3f);
        AniPopup_Background(popup: false);
        yield return RoutineYields.WaitForSeconds(0.2f);
        DetachFromContainer();
    }

    private void AniPopup_Background(bool popup)
    {
        Start(ZyrelCommonPopupTweener.UnfoldRoutine(gridMask.Rect, gridMaskInitSize, popup));
        closeMaskTweener.SetAlpha(popup ? 0 : DarkAlpha);
        closeMaskTweener.AnimateAlphaFadeTo(FadeTime, popup ? DarkAlpha : 0);
        backDecoTweener.AnimateAlphaFade(FadeTime, popup);
        gridMaskTweener.AnimateAlphaFade(0.1f, popup);
    }

    /// <summary>Goes a little too far, and settles.</summary>
    private IEnumerator AniStampRootSlide()
    {
        stampRootTweener.AniCurve = ZyrelAnimationCurves.Presets.QuartEaseOut;
        stampRootTweener.SetRT(1, below, offsetFromInitAp: true);
        stampRootTweener.AnimateAlphaFade(FadeTime, fadeIn: true);
        yield return stampRootTweener.AnimateRT(0.3f, 1, new(0, 12));
        stampRootTweener.AnimateRestoreRT(0.1f);
    }
}
