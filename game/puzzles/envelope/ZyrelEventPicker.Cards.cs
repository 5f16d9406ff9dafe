namespace Zyrel;

/// <summary>The cards of one page. A card can be turned to the other ways in which its event can be told.</summary>
public sealed partial class ZyrelEventPicker
{
    private StageEventStamp? hoveringStamp;
    private StageEventStamp? selectableStamp;

    private StageEventStamp MakeCard(int place)
    {
        var card = eventStampTemplate.Make<StageEventStamp>(eventPanel.Object);
        card.Object.Name = $"Card {place + 1}";
        eventPanel.PlaceInGrid(card.rectTransform, place / eventPanel.maxColumn + 1, place % eventPanel.maxColumn + 1);
        card.PickMark = eventPickMarkTemplate.Make<ZyrelDraftEventPickMark>(card.Object);
        card.PickMark.SetSwitchDelegate(() => TurnOver(place));
        card.SetHoverDelegate((_, isIn) => OnHoverStamp(place, isIn));
        return card;
    }

    private int IndexOf(int place) => page * cards.Count + place;

    private void Fill(int place)
    {
        var (card, index) = (cards[place], IndexOf(place));
        card.Object.Active = index < events.Count;
        if (index >= events.Count) return;
        var entry = events[index];
        var front = Array.IndexOf(entry.Options, entry.Event.overrideOptionID);
        card.ShowEvent(entry.Event, entry.IsKnown);
        if (entry.IsKnown) card.SetOverriddenBackboardCount(entry.Options.Length - 1, front);
        card.SetFocus(false, mute: true);
        card.SetClickDelegate(entry.IsKnown ? () => OnClickStamp(place) : null);
        card.SetEffectButtonEnabled(true);
        card.PickMark!.rectTransform.Anchored = card.offsetRoot.Anchored;
        card.PickMark.SetSwtichable(entry.IsKnown && entry.Options.Length > 1);
        card.PickMark.SetPickable(false);
    }

    private void OnHoverStamp(int place, bool isIn)
    {
        var card = cards[place];
        if (IndexOf(place) >= events.Count) return;
        var entry = events[IndexOf(place)];
        card.SetFocus(isIn, mute: !IsOpen);
        card.PickMark!.SetPickable(isIn && entry.IsKnown);
        if (isIn) hoveringStamp = card;
        if (isIn || hoveringStamp == card) Say(isIn && entry.IsKnown ? entry.Event.Card?.text : null);
        RefreshTips();
    }

    /// <summary>Explains only what there is: an hour may be alone in the envelope, not everything has been found, and few things can be told in two ways.</summary>
    private void RefreshTips()
    {
        var (canLeaf, canTurnOver) = (tabs.Count > 1 || PageCount > 1, hoveringStamp?.PickMark is { IsSwitchable: true });
        var place = hoveringStamp?.PickMark is { IsPickable: true } ? "Confirm:$<Btip-Place>/" : "";
        var move = events.Count > 0 ? "Move:$<Btip-Select>" : "";
        layer.Navi.SetInputTips($"{place}{move}{(canLeaf ? "/SwitchLR:$<Btip-OtherStages>" : "")}{(canTurnOver ? "/Switch:$<Btip-SwitchInfo>" : "")}");
    }

    /// <summary>With a finger one reads first: the second tap takes the card.</summary>
    private void OnClickStamp(int place)
    {
        if (!IsOpen) return;
        var isRead = !ZyrelUI.IsTouch || selectableStamp == cards[place];
        selectableStamp = cards[place];
        if (isRead) selectEventDelegate?.Invoke(events[IndexOf(place)].Event);
    }

    private void TurnOver(int place)
    {
        if (events[IndexOf(place)] is not { Options.Length: > 1 } entry) return;
        ZyrelSoundManager.TriggerSound("typewriter_select");
        var next = (Array.IndexOf(entry.Options, entry.Event.overrideOptionID) + 1) % entry.Options.Length;
        events[IndexOf(place)] = entry with { Event = entry.Event with { overrideOptionID = entry.Options[next] } };
        Fill(place);
        // A key can turn a card that the mouse has left. It goes on from there.
        if (ZyrelUI.IsController) layer.Navi.Select(cards[place]);
        cards[place].RefreshHoverState();
    }

    private void Say(string? text) => infoText.Words = text ?? (events.Count == 0 ? emptyText : stage.StageInfo?.stageName ?? "");
}
