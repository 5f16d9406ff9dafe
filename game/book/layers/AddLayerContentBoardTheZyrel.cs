using System.Collections;

namespace Zyrel;

/// <summary>The notice board over the journal, with an invitation that leads to a web page.</summary>
public sealed class AddLayerContentBoardTheZyrel : AddLayerContent
{
    private const float DarkAlpha = 0.4f;
    private const float OpenTime = 0.2f;

    public CanvasGroup canvasGroup;
    public Image closeMask;

    /// <summary>The wood with all that is pinned to it. Its height unfolds.</summary>
    public CanvasGroup gridMask;
    public Button inviteButton;

    /// <summary>Each language may have a page of its own. Without one nobody is invited.</summary>
    public string l10nKey_InviteUrl = "";

    private Vector2 gridMaskInitSize;
    private ZyrelImageTweener closeMaskTweener;
    private ZyrelCanvasGroupTweener gridMaskTweener;

    public override void OnPreLayerAttach()
    {
        gridMaskInitSize = gridMask.Object.Rect!.Size;
        (closeMaskTweener, gridMaskTweener) = (new(closeMask, this), new(gridMask, this));
        inviteButton.OnClick.Add(OnClickInvite);
        inviteButton.Object.Active = InvitePage != "";
        if (InvitePage == "") Get<ZyrelUINaviGroup>()?.SetInputTips("");
    }

    public override void OnPostLayerAttach()
    {
        base.OnPostLayerAttach();
        AnimatePopup(true);
        ZyrelSoundManager.TriggerSound("quest_complete");
    }

    private string InvitePage => L10N.Localize(l10nKey_InviteUrl, inScene: false);

    [Callable]
    public void Dismiss()
    {
        if (canvasGroup.Interactable) AnimatePopup(false, DetachFromContainer);
    }

    public void OnClickInvite() => Desktop.OpenPage(InvitePage);

    public void AnimatePopup(bool popup, ZyrelVoidDelegate? onEnd = null)
    {
        canvasGroup.Interactable = false;
        Start(PopupRoutine(popup, onEnd));
    }

    private IEnumerator PopupRoutine(bool popup, ZyrelVoidDelegate? onEnd)
    {
        ZyrelSoundManager.TriggerSound(popup ? "paper_cut1" : "paper_cut2");
        Start(ZyrelCommonPopupTweener.UnfoldRoutine(gridMask.Object.Rect!, gridMaskInitSize, popup));
        closeMaskTweener.SetAlpha(popup ? 0 : DarkAlpha);
        closeMaskTweener.AnimateAlphaFadeTo(OpenTime, popup ? DarkAlpha : 0);
        if (!popup) yield return RoutineYields.WaitForSeconds(0.1f);
        gridMaskTweener.AnimateAlphaFade(0.1f, popup);
        yield return RoutineYields.WaitForSeconds(popup ? 0.2f : 0.1f);
        canvasGroup.Interactable = popup;
        onEnd?.Invoke();
    }
}
