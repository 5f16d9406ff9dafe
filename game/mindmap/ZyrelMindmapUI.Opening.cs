using System.Collections;

namespace Zyrel;

/// <summary>How the screen comes and goes, and what it has to tell before the player may begin.</summary>
public sealed partial class ZyrelMindmapUI
{
    private readonly RoutineStub popupRoutine = new();

    public CanvasGroup canvasGrid;
    public CanvasGroup canvasShelf;
    public CanvasGroup canvasInfoPanel;
    public CanvasGroup canvasControls;
    public Template autoGetPopupTemplate;

    private ZyrelCanvasGroupTweener gridTweener => field ??= new(canvasGrid, this);
    private ZyrelCanvasGroupTweener shelfTweener => field ??= new(canvasShelf, this);
    private ZyrelCanvasGroupTweener infoTweener => field ??= new(canvasInfoPanel, this);
    private ZyrelCanvasGroupTweener buttonsTweener => field ??= new(canvasControls, this);

    /// <summary>Where each part comes from.</summary>
    private (ZyrelCanvasGroupTweener Part, Vector2 Away)[] Panels =>
        [(shelfTweener, new(0, 80)), (gridTweener, new(80, 0)), (infoTweener, new(-80, 0)), (buttonsTweener, new(200, 0))];

    private IEnumerator Appear(List<ZyrelMindMap.QEDChainNodeIdList> gifts, List<int> late)
    {
        ZyrelSoundManager.TriggerSound("envelope_open");
        canvasGroup.Interactable = false;
        foreach (var (part, away) in Panels)
        {
            part.SetAlpha(0);
            part.SetRT(1, away, offsetFromInitAp: false);
            part.AniCurve = ZyrelAnimationCurves.Presets.QuartEaseOut;
        }
        yield return RoutineYields.WaitForSeconds(0.2f);
        foreach (var (part, _) in Panels[..3]) Show(part, 0.2f);
        yield return RoutineYields.WaitForSeconds(0.1f);
        Show(buttonsTweener, 0.1f);
        yield return RoutineYields.WaitForSeconds(0.4f);
        foreach (var gift in gifts) yield return HandOver(gift);
        foreach (var id in late) yield return ShowFromFar(id);
        Unlock();
        // The first thing to be read is what the map is about.
        if (lastHoverId == 0) OnHoverNode(refMap.GetStartNode()?.id ?? 0);
        if (refMap.isChaosMode) UIGuideLayer.TriggerGuide(firstChaosGuideGroup, triggerOnlyOnce: true);
        // Whoever left in the middle of the celebration has not been told yet.
        else if (refMap.EnumerateQEDNodes().Any(qed => refSave.HasOnMap(qed.id))) UIGuideLayer.TriggerGuide(firstEndGuideGroup, triggerOnlyOnce: true);

        static void Show(ZyrelCanvasGroupTweener part, float fadeTime)
        {
            part.AnimateAlphaFade(fadeTime, fadeIn: true);
            part.AnimateRestoreRT(0.2f);
        }
    }

    private IEnumerator Disappear(ZyrelVoidDelegate? onEnd)
    {
        ZyrelSoundManager.TriggerSound("envelope_close");
        canvasGroup.Interactable = false;
        foreach (var (part, away) in Panels)
        {
            part.AniCurve = ZyrelAnimationCurves.Presets.QuartEaseIn;
            part.AnimateRT(0.2f, 1, away);
            part.AnimateAlphaFade(0.2f, fadeIn: false);
        }
        yield return RoutineYields.WaitForSeconds(0.3f);
        onEnd?.Invoke();
    }

    /// <summary>Conclusions, and questions that had to wait for something, are worth a look of their own.</summary>
    private bool IsToldLater(int id) => refMap.FindNode(id) is { IsQED: true } or { IsLock: true, HasEmptyUnlockCondition: false };

    /// <summary>Whoever brought a conclusion about without thinking of it gets its cards now. The notice lies over the cards that it speaks of.</summary>
    private IEnumerator HandOver(ZyrelMindMap.QEDChainNodeIdList gift)
    {
        var isRead = false;
        PopupBox.InstantiatePopup(autoGetPopupTemplate, Object, popup => ((ZyrelQEDAutoGetPopup)popup).SetInfo(refMap, gift, gift.chainNodeIds.Select(shelf.GetPiece)), () => isRead = true);
        while (!isRead) yield return null;
    }

    private void Unlock()
    {
        canvasGroup.Interactable = true;
        UIEvents.Restart();
        if (!ZyrelUI.IsController) grid.RefreshHoveringFocus();
        else SelectUnderCursor();
    }
}
