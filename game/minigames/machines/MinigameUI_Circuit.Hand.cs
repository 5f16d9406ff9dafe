namespace Zyrel;

/// <remarks>What the player does with a part: with a pointer it is turned by a few buttons over it, with keys wherever it is.</remarks>
public sealed partial class MinigameUI_Circuit
{
    private const string TipsCarrying = "Confirm:$<Btip-Install>/Cancel:$<Btip-Detach>/Rotate:$<Btip-Rotate>/Move:$<Btip-Move>";
    private const string TipToPick = "Confirm:$<Btip-Pick>/";
    private const string TipsOnPart = "Rotate:$<Btip-Rotate>/Rewrite:$<Btip-Detach>/";
    private const string TipToSelect = "Move:$<Btip-Select>";

    /// <summary>How high a part floats over its place.</summary>
    private static readonly Vector2 pickingPartPositionOffset = new(0, 27);

    private PartInfo? currentDraggingPart;
    private PartInfo? currentActionPart;

    private PoppingPart Actions => field ??= new(slotActionPopup, this);

    /// <summary>Over a part: turn it, take it out.</summary>
    public Rectangle slotActionPopup;
    public MinigameUIElement slotActionClockwise;
    public MinigameUIElement slotActionCounterclockwise;
    public MinigameUIElement slotActionUninstall;

    protected override bool IsHolding => currentDraggingPart is not null;
    protected override IEnumerable<MinigameUIElement> Pulled => elements;

    /// <summary>A line that is whole is not taken apart by one press too many, unless it knows another ending.</summary>
    private bool IsFinished => reached == slots.Count && config.logicInfo.ruleSets.Count == 1;

    /// <summary>What is in hand goes back to its card, and the buttons away. A click on the bare board does so, too.</summary>
    [Callable]
    public override bool StepBack()
    {
        if (currentDraggingPart is null && currentActionPart is null) return false;
        ZyrelSoundManager.TriggerSound("typewriter_type");
        // Whoever takes up the keys to turn the part under the buttons does so at once. "Confirm" only sends the buttons away.
        var next = currentDraggingPart?.button ?? (ZyrelInput.confirm ? null : slots[currentActionPart!.Slot]);
        ShowActions(null);
        if (ZyrelUI.IsController) navi.Select(next);
        Carry(null);
        return true;
    }

    protected override void OnClickElement(MinigameUIElement element)
    {
        if (element == slotActionUninstall) TakeOut(currentActionPart!);
        else if (element == slotActionClockwise || element == slotActionCounterclockwise) Turn(currentActionPart!, element == slotActionClockwise);
        else if (partInfoList.Find(part => part.button == element) is { } chosen) Carry(chosen);
        else if (currentDraggingPart is { } part) PutIn(part, element);
        else if (IsFinished || PartIn(slots.IndexOf(element)) is not { } there) return;
        else if (!ZyrelUI.IsController) ShowActions(there);
        // The mouse is still where it has put the part in. Nobody wants it out again by that.
        else if (there == currentActionPart)
        {
            ShowActions(null);
            element.SetFocusImage(true);
            ExplainKeys();
        }
        else
        {
            TakeOut(there);
            Carry(there, element);
        }
    }

    /// <summary>Another card is no place for it.</summary>
    protected override void OnDropElement(MinigameUIElement? onto) => base.OnDropElement(slots.Find(slot => slot == onto));

    protected override void OnUpdate()
    {
        if ((currentDraggingPart ?? PartIn(slots.IndexOf((navi.LocalSelected as MinigameUIElement)!))) is not { } part) return;
        if (layer.Takes(ZyrelInput.switchL)) Turn(part, clockwise: false);
        else if (layer.Takes(ZyrelInput.switchR)) Turn(part, clockwise: true);
        else if (part.IsInstalled && layer.Takes(ZyrelInput.rewrite))
        {
            TakeOut(part);
            navi.Select(part.button);
        }
    }

    /// <summary>Takes a part in hand, or nothing. Meanwhile only free places can be chosen.</summary>
    /// <param name="over">The place that it came from.</param>
    private void Carry(PartInfo? part, MinigameUIElement? over = null)
    {
        if (part is not null)
        {
            ZyrelSoundManager.TriggerSound("typewriter_select");
            ShowActions(null);
        }
        currentDraggingPart = part;
        for (var i = 0; i < slots.Count; i++)
        {
            slots[i].Interactable = (PartIn(i) is null) == (part is not null);
            slots[i].SetFocusImage(part is not null ? slots[i].Interactable : ZyrelUI.IsController && navi.LocalSelected == slots[i]);
        }
        foreach (var each in partInfoList) ShowPart(each, null);
        ExplainKeys();
        navi.SetCandidates(part is null ? partInfoList.Select(static each => each.button).Concat(slots) : slots);
        if (part is null || !ZyrelUI.IsController) return;
        navi.Select(over ?? navi.GetFirstAvailableSelectable());
        ShowPart(part, navi.LocalSelected as HoverableUI);
    }

    private void PutIn(PartInfo part, MinigameUIElement slot)
    {
        ZyrelSoundManager.TriggerSound("typewriter_space");
        part.Install(slots.IndexOf(slot));
        Carry(null);
        SaveData();
        ShowCurrent(slots.Count);
        // What lies right is left alone; anything else may want to be turned.
        if (ZyrelUI.IsController) navi.Select(part.Slot < reached && partInfoList.Find(static other => other.button.Object.Active) is { } next ? next.button : slot);
        else if (reached < slots.Count) ShowActions(part);
    }

    private void TakeOut(PartInfo part)
    {
        ZyrelSoundManager.TriggerSound("typewriter_click");
        part.Install(-1);
        ShowActions(null);
        Carry(null);
        SaveData();
        ShowCurrent(slots.Count);
    }

    private void Turn(PartInfo part, bool clockwise)
    {
        ZyrelSoundManager.TriggerSound("typewriter_eject");
        part.Rotate(clockwise, this, () => ShowCurrent(slots.Count));
        if (!part.IsInstalled) return;
        // Keys need no buttons for that, and go on from the part.
        if (ZyrelUI.IsController)
        {
            ShowActions(null);
            navi.Select(slots[part.Slot]);
        }
        SaveData();
        ShowCurrent(part.Slot);
    }

    private void OnHoverSlot(HoverableUI slot, bool isIn)
    {
        if (currentDraggingPart is { } part)
        {
            ShowPart(part, isIn ? slot : null);
            return;
        }
        ((MinigameUIElement)slot).SetFocusImage(isIn && !ZyrelUI.IsTouch);
        ExplainKeys();
    }

    /// <summary>Says what can be done with what is selected. From a finished line nothing is picked up.</summary>
    private void ExplainKeys() => navi.SetInputTips(currentDraggingPart is not null ? TipsCarrying
        : (IsFinished ? "" : TipToPick) + (PartIn(slots.IndexOf((navi.LocalSelected as MinigameUIElement)!)) is null ? "" : TipsOnPart) + TipToSelect);

    /// <summary>A part lies on its card, or on the board, or floats over the place that it may get.</summary>
    private void ShowPart(PartInfo part, HoverableUI? over)
    {
        var place = part.IsInstalled ? slots[part.Slot] : over;
        part.picture.Object.Active = place is not null;
        part.partShadow?.Active = place is not null && !part.IsInstalled;
        part.button.Object.Active = !part.IsInstalled && part.IsObtained;
        part.button.Object.Find("Face")!.Active = place is null;
        // Whose card is gone comes to rest when it is there again.
        if (part.button.IsActive) part.button.SetFloating(part == currentDraggingPart && place is null, lift: pickingPartPositionOffset.Y);
        if (place is not null) part.picture.Anchored = place.GetAnchoredPosition() + (part.IsInstalled ? Vector2.Zero : pickingPartPositionOffset);
    }

    /// <summary>A part that is pulled goes along with the hand, from its card to a free place, and from there to another one.</summary>
    private void SetDraggingPartPosition(Pointer pointer)
    {
        var over = pointer.Over?.GetAbove<MinigameUIElement>();
        if (currentActionPart is { } installed && slots[installed.Slot] is var from && from != over && from.Object == pointer.LastPressed)
        {
            TakeOut(installed);
            Carry(installed);
            from.IsPulledOn = true;
        }
        if (currentDraggingPart is not { } part) return;
        // The place itself notices only a mouse.
        if (over is { Interactable: true } && slots.Contains(over)) ShowPart(part, over);
        else if (over != part.button)
        {
            part.picture.Object.Active = true;
            part.picture.Object.MoveToFront();
            part.button.Object.Find("Face")!.Active = false;
            part.picture.Anchored = panel.FromScreen(pointer.Position) + pickingPartPositionOffset;
        }
        else if (part.picture.Object.Active) ShowPart(part, null);
    }

    private void ShowActions(PartInfo? part)
    {
        currentActionPart = part;
        Actions.Show(part is not null);
        if (part is null) return;
        ZyrelSoundManager.TriggerSound("typewriter_select");
        slotActionPopup.Anchored = slots[part.Slot].GetAnchoredPosition();
    }
}
