using System.Collections;

namespace Zyrel;

/// <summary>Tells in a few cards how something small came to matter elsewhere.</summary>
public sealed class EffectChainUI : Component
{
    private const float ClosedHeight = 16;

    private readonly RoutineStub showing = new();
    private readonly RoutineStub unfolding = new();
    private Vector2 gridMaskInitSize;
    private Layer layer;
    private TooltipBox infoTooltip;

    public EffectChainGrid grid;
    public Image closeMask;

    /// <summary>The sheet behind the cards.</summary>
    public Image gridMask;
    public Rectangle infoBox;

    private CanvasGroup canvasGroup => field ??= Object.GetOrAdd<CanvasGroup>();

    public void InitWithChain(StageEffectChain chain)
    {
        grid.InitWithChain(chain);
        layer.Navi.SetCandidates(grid.EnumerateStamps());
        if (ZyrelUI.IsController) layer.Navi.SelectFirstSelectable();
    }

    [Callable]
    public void Dismiss()
    {
        if (canvasGroup.Interactable) AnimatePopup(popup: false, Object.Destroy);
    }

    public void AnimatePopup(bool popup, ZyrelVoidDelegate? onEnd)
    {
        canvasGroup.Interactable = false;
        showing.Start(AnimatePopupRoutine(popup, onEnd), this);
    }

    protected override void OnCreate()
    {
        layer = Get<Layer>()!;
        infoTooltip = infoBox.Object.Get<TooltipBox>()!;
        infoTooltip.Initialize();
        infoTooltip.SetActive(false);
        gridMaskInitSize = gridMask.Rect.Size;
        grid.hoverEventDelegate = OnHoverEvent;
    }

    protected override void OnUpdate()
    {
        if (layer.Takes(ZyrelInput.confirm) || layer.Takes(ZyrelInput.cancel)) Dismiss();
    }

    private void OnHoverEvent(StageEffectChainEvent? ev)
    {
        if (ev is not null)
        {
            infoTooltip.SetActive(true);
            infoTooltip.SetText(ev.info.text, animatePopup: true);
        }
        else if (infoTooltip.Object.Active) infoTooltip.AnimatedDeactivate();
    }

    private IEnumerator AnimatePopupRoutine(bool popup, ZyrelVoidDelegate? onEnd)
    {
        var curves = ZyrelAnimationCurves.Presets;
        var (backdrop, sheet) = (new ZyrelImageTweener(closeMask, this), new ZyrelImageTweener(gridMask, this));
        var (closed, open) = (gridMaskInitSize with { Y = ClosedHeight }, gridMaskInitSize + new Vector2(0, grid.GetGridHeight()));
        ZyrelSoundManager.TriggerSound(popup ? "paper_cut1" : "paper_cut2");
        gridMask.Rect.Size = popup ? closed : open;
        unfolding.Start(ZyrelCommonPopupTweener.TweenSizeDeltaRoutine(
            gridMask.Rect, 0.2f, popup ? open : closed, curve: popup ? curves.ExpoEaseOut : curves.ExpoEaseIn), this);
        backdrop.SetAlpha(popup ? 0 : 0.4f);
        backdrop.AnimateAlphaFadeTo(0.2f, popup ? 0.4f : 0);
        grid.AnimateGridFade(popup);
        if (popup)
        {
            sheet.AnimateAlphaFade(0.1f, fadeIn: true);
            yield return RoutineYields.WaitForSeconds(0.2f);
            canvasGroup.Interactable = true;
        }
        else
        {
            yield return RoutineYields.WaitForSeconds(0.1f);
            sheet.AnimateAlphaFade(0.1f, fadeIn: false);
            yield return RoutineYields.WaitForSeconds(0.1f);
        }
        onEnd?.Invoke();
    }
}
