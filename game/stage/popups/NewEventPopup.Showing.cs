using System.Collections;

namespace Zyrel;

/// <summary>From the first sound to the last.</summary>
public sealed partial class NewEventPopup
{
    private bool isFullGridShown;
    private StageEventStamp? tapped;

    /// <summary>A card that has nothing to open leaves the click to the sheet. But a finger can only read it by a tap: the next one there goes on.</summary>
    public override void OnPointerClick(Pointer pointer)
    {
        var card = ZyrelUI.IsTouch && isFullGridShown ? pointer.Over?.GetAbove<StageEventStamp>() : null;
        if (card == tapped || card is null) OnClickMask();
        tapped = card;
    }

    /// <summary>In the open sheet a press either opens what led to the chosen card, or closes the sheet.</summary>
    protected override void OnUpdate()
    {
        if (!isFullGridShown || UINavigator.IsUIBlocked()) return;
        var hasOwnUse = layer.Navi.LocalSelected is StageEventStamp { IsEffectButtonEnabled: true };
        if (layer.Takes(ZyrelInput.cancel) || !hasOwnUse && layer.Takes(ZyrelInput.confirm)) OnClickMask();
    }

    protected override IEnumerator AnimatePopupRoutine()
    {
        canvasGroup.Interactable = false;
        storyFullGrid.MuteHover = questFullGrid.MuteHover = true;
        if (popupType is PopupType.StoryEvent or PopupType.QuestInfluence)
        {
            Start(OpenBanner());
            yield return RoutineYields.WaitForSeconds(1);
        }
        else if (popupType != PopupType.Uninitialized)
        {
            var impact = popupType != PopupType.QuestStart;
            Start(OpenWithSign(impact));
            yield return RoutineYields.WaitForSeconds(impact ? 3.2f : 2.4f);
        }

        canvasGroup.Interactable = true;
        SetWayOn(true);
        while (!IsReadThrough()) yield return null;
        SetWayOn(false);
        canvasGroup.Interactable = false;
        if (popupType == PopupType.StoryEvent)
        {
            yield return CloseBanner();
            StageUI.Current?.RefreshFastForwardIndicator();
            FadeAway();
            yield break;
        }

        yield return OpenFullGrid();
        canvasGroup.Interactable = isFullGridShown = true;
        // The pointer may lie on a card since before there was anything to read.
        if (refQuestEvent is null) foreach (var stamp in fullGridStamps) stamp.RefreshHoverState();
        storyFullGrid.MuteHover = questFullGrid.MuteHover = false;
        Foreground.ShowCursor(this, true);
        layer.Navi.SetCandidates(fullGridStamps);
        ExplainButtons();
        if (NotifyCallbackWhen == CallbackPhase.ShowFullGrid) NotifyEnd();
        if (refQuestEvent is not null) OnHoverQuestEvent(refQuestEvent, isExtraStamp: false);
        yield return WaitForReader(hasWords: refQuestEvent is not null);

        canvasGroup.Interactable = isFullGridShown = false;
        ExplainButtons();
        Foreground.ShowCursor(this, false);
        yield return CloseFullGrid();
        ZData.Runtime.stageSession.tempEventSave.ClearNewQuestEventIDs();
        ZData.Runtime.stageSession.tempEventSave.ClearNewStoryEventIDs();
        Dismiss();
    }

    private bool IsReadThrough() => !UINavigator.IsUIBlocked() && layer.Leads && ZyrelUI.TakeAnyPress(this);
}
