namespace Zyrel;

public sealed partial class ZyrelInventoryBar
{
    private const float Lift = 21;

    private TooltipBox? tooltipInstance;
    private ZyrelUITweener? tooltipTweener;
    private int focusIndex = -1;

    private PoppingPart FocusIcon => field ??= new(focusIcon, this);

    /// <summary>Looks at an item: lifts it and says what it is. While one is in hand, the others wait.</summary>
    public void SetFocusObject(SceneObject? button, bool noTooltip = false)
    {
        if (Inventory.Selected is not null)
        {
            Log.Info("InvBar: Focus locked on selected item.");
            return;
        }
        var old = focusIndex;
        focusIndex = IndexOf(button);
        if (!noTooltip) RefreshTooltip();
        RefreshItemButtonFocus(old, noTooltip);
    }

    private void RefreshItemButtonFocus(int old, bool noTip)
    {
        if (focusIndex != old) TweenButton(old, focus: false);
        TweenButton(focusIndex, focus: true);
        var isPointedAt = focusIndex >= 0 && ZyrelUI.IsPC;
        if (isPointedAt)
        {
            focusIcon.Anchored = focusIcon.Anchored with { X = PlaceOf(focusIndex) };
            focusIcon.Object.GetBelow<Text>(withInactive: true)!.Words = LabelOf(GetItem(focusIndex));
        }
        FocusIcon.Show(isPointedAt && !noTip);
    }

    private string LabelOf(InventoryItem? item) => CheckInvItemSelfUsableInCurrentStage(item)
        ? item!.Texts.GetValueOrDefault((int)FrameworkInventoryPropertyID.ButtonLabel, focusIconDefaultLabel)
        : focusIconDefaultLabel;

    private void TweenButton(int index, bool focus)
    {
        if (index < 0 || index >= buttonTweeners.Count) return;
        var tweener = buttonTweeners[index];
        tweener.AniCurve = focus ? ZyrelAnimationCurves.Presets.QuartEaseOut : ZyrelAnimationCurves.Presets.QuartEaseInOut;
        if (focus) ZyrelSoundManager.TriggerSound("ratchet_click");
        tweener.AnimateRT(focus ? 0.2f : 0.3f, 1, new(0, focus ? Lift : 0));
    }

    private void RefreshTooltip()
    {
        if (GetItem(focusIndex) is not { } item)
        {
            tooltipInstance?.AnimatedPopup(false);
            return;
        }
        if (tooltipInstance is null) MakeTooltip();
        tooltipInstance!.SetText(item.Texts.GetValueOrDefault((int)FrameworkInventoryPropertyID.Tooltip, item.Label), animatePopup: false);
        tooltipInstance.AnimatedPopup(true);
        var place = new Vector2(PlaceOf(focusIndex), 0);
        tooltipTweener!.AnimateRT(0.15f, 1, place);
        tooltipInstance.AnimateRestrictBoxPosition(tooltipTweener.InitAnchoredPosition + place, 0.15f);
    }

    private void MakeTooltip()
    {
        tooltipInstance = hoverTooltipBoxTemplate.Make<TooltipBox>(buttonsParent.Object);
        tooltipInstance.Object.MoveToBack();
        tooltipInstance.Initialize();
        tooltipTweener = new(tooltipInstance.Object, this) { ApplyTweenScale = false, AniCurve = ZyrelAnimationCurves.Presets.QuartEaseOut };
        tooltipTweener.SetRT(1, new(PlaceOf(focusIndex), 0), offsetFromInitAp: true);
    }
}
