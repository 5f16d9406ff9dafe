using System.Collections;

namespace Zyrel;

/// <summary>What the screen has to tell before the player may begin.</summary>
public sealed partial class ZyrelMindmapUI
{
    public BoardEntrance entrance;
    public Template autoGetPopupTemplate;

    /// <summary>Nobody can use the board until the news are told.</summary>
    private IEnumerator TellNews(List<ZyrelMindMap.QEDChainNodeIdList> gifts, List<int> late)
    {
        canvasGroup.Interactable = false;
        foreach (var gift in gifts) yield return HandOver(gift);
        foreach (var id in late) yield return ShowFromFar(id);
        Unlock();
        // The first thing to be read is what lies under the cursor already, or what the map is about.
        if (lastHoverId == 0) grid.RefreshHoveringFocus();
        if (lastHoverId == 0) OnHoverNode(refMap.GetStartNode()?.id ?? 0);
        InviteToBegin();
        if (refMap.isChaosMode) UIGuideLayer.TriggerGuide(firstChaosGuideGroup, triggerOnlyOnce: true);
        ExplainConclusions();
    }

    private void ExplainConclusions()
    {
        if (FindUnexplained() is not null) UIGuideLayer.TriggerGuide(firstEndGuideGroup, triggerOnlyOnce: true);
    }

    /// <summary>The first conclusion of all, until somebody says what it is for: it knows an hour where there is still room. Dunvey's do not, nor does one that only answers, or whose hour has been changed already.</summary>
    private ZyrelMindNode? FindUnexplained() => refMap.isChaosMode || firstEndGuideGroup == 0 || ZData.Save.uiGuideSave.IsGuideGroupTriggered(firstEndGuideGroup) ? null
        : refMap.EnumerateQEDNodes().FirstOrDefault(node => refSave.HasOnMap(node.id) && node.AsksForChange && !node.IsQEDButterflyEffectEventTriggered());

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
