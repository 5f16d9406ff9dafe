using System.Collections;

namespace Zyrel;

/// <summary>The edges slide in, and the envelope between them unfolds.</summary>
public sealed partial class QuestCenterUI
{
    private const float SlideTime = 0.2f;
    private const float Away = 200;
    private const float Folded = 100;

    private readonly RoutineStub opening = new();
    private readonly RoutineStub unfolding = new();
    private Vector2 gridMaskInitSize;
    private ZyrelUITweener? topTweener;
    private ZyrelUITweener? bottomTweener;
    private ZyrelUITweener? sideTweener;
    private ZyrelImageTweener? closeMaskTweener;
    private ZyrelImageTweener? gridMaskTweener;
    private ZyrelCanvasGroupTweener? labelTweener;

    public Rectangle topGroup;
    public Rectangle bottomGroup;
    public Rectangle sideGroup;
    public Image closeMask;
    public Image gridMask;

    public void AnimatePopup(bool popup, ZyrelVoidDelegate? onEnd)
    {
        canvasGroup.Interactable = false;
        if (gridMaskTweener is null) gridMaskInitSize = gridMask.Rect.Size;
        topTweener ??= new(topGroup, this);
        bottomTweener ??= new(bottomGroup, this);
        sideTweener ??= new(sideGroup, this);
        closeMaskTweener ??= new(closeMask, this);
        gridMaskTweener ??= new(gridMask, this);
        labelTweener ??= new(infoBox.Object, this);
        opening.Start(AnimatePopupRoutine(popup, onEnd), this);
    }

    private IEnumerator AnimatePopupRoutine(bool popup, ZyrelVoidDelegate? onEnd)
    {
        ZyrelSoundManager.TriggerSound(popup ? "paper_cut1" : "paper_cut2");
        if (!isThinking) StageUI.Current?.MakeWay(popup);
        SlideEdge(topTweener!, popup, new(0, Away));
        SlideEdge(bottomTweener!, popup, new(0, -Away));
        SlideEdge(sideTweener!, popup, new(sideGroup.Size.X + Away, 0));
        unfolding.Start(ZyrelCommonPopupTweener.UnfoldRoutine(gridMask.Rect, gridMaskInitSize, popup, gridMaskInitSize.Y - Folded), this);
        closeMaskTweener!.SetAlpha(popup ? 0 : 0.4f);
        closeMaskTweener.AnimateAlphaFadeTo(SlideTime, popup ? 0.4f : 0);
        grid.AnimateGridFade(popup);
        if (!popup)
        {
            tip.SetInfoText(null);
            yield return RoutineYields.WaitForSeconds(0.1f);
        }
        gridMaskTweener!.AnimateAlphaFade(0.1f, popup);
        labelTweener!.AnimateAlphaFade(0.1f, popup);
        Foreground.SetBlur(this, popup || isThinking);
        yield return RoutineYields.WaitForSeconds(popup ? 0.2f : 0.1f);
        canvasGroup.Interactable = popup;
        onEnd?.Invoke();
    }

    private static void SlideEdge(ZyrelUITweener edge, bool isComing, Vector2 away)
    {
        if (isComing) edge.ComeFrom(away, SlideTime);
        else edge.Leave(away, SlideTime);
    }
}
