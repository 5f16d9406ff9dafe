namespace Zyrel;

public sealed partial class ZyrelInventoryBar
{
    /// <summary>How items are looked at: with the mouse, by taps, or by keys and pads.</summary>
    public enum FocusMode { Hover, Click, Navi }

    private const string BarTips = "Confirm:$<Btip-Use>/Cancel:$<Btip-Back>/Move:$<Btip-SelectItem>";

    /// <summary>Follows the player's hands at once: a first click after the keys is a click.</summary>
    private static FocusMode focusMode => ZyrelUI.IsPC ? FocusMode.Hover : ZyrelUI.IsTouch ? FocusMode.Click : FocusMode.Navi;

    /// <summary>Gives the keys and pads to the bar, or back to the scene.</summary>
    /// <param name="isButtonMode">Off when only the mouse rests on an item, so that the tips suit it.</param>
    public void SetNaviGroupActive(bool active, bool isButtonMode = true)
    {
        active &= buttonItems.Count > 0;
        if (navi.isGroupEnabled != active) SetBarIconTipVisible(!active);
        navi.SetActive(active);
        if (!active) return;
        navi.SetCandidates(isButtonMode ? buttonItems : null);
        if (isButtonMode && focusIndex < 0) SetFocusObject(buttonItems[0].Object);
    }

    protected override void OnUpdate()
    {
        if (focusMode == FocusMode.Navi && canvasGroup.Interactable && navi.IsActiveGroup) UpdateNavi();
        else if (focusMode == FocusMode.Click && ZyrelUI.CheckTouchJustBegan(nonBlocking: false)
            && !ZyrelUI.CheckMouseOrTouchRect(buttonsParent, isInRect: true) && focusIndex >= 0 && Inventory.Selected is null) SetFocusObject(null);
    }

    private void UpdateNavi()
    {
        var step = -MathF.Sign(ZyrelUINaviHandler.Instance.GetNaviInput().X);
        if (step != 0 && GetItem(focusIndex + step) is not null) SetFocusObject(buttonItems[focusIndex + step].Object);
        else if (step == 0 && GetItem(focusIndex) is { } item && ZyrelInput.confirm)
        {
            SelectButton(buttonItems[focusIndex].Object);
            if (CheckInvItemSelfUsableInCurrentStage(item)) navi.SetInputTips("");
            else FrameworkEventHandler.Instance?.InteractionSystem?.SetNaviGroupMode(ZyrelInteractionSystem.NaviGroupMode.UseItem, false);
            return;
        }
        if ((ZyrelInput.cancel || ZyrelInput.inventory) && ZyrelInput.Take(this)) CancelFocus(unhideStageUI: true);
    }

    /// <summary>With the mouse a click takes an item at once; the first tap of a finger only looks at it. With one in hand, another one takes its place.</summary>
    private void OnItemButtonClick(SceneObject button, Pointer pointer)
    {
        var inHand = Inventory.Selected;
        if (focusMode == FocusMode.Navi || inHand is not null && IndexOf(inHand) == IndexOf(button)) return;
        Inventory.ClearSelection();
        if (focusMode == FocusMode.Hover || inHand is not null || IndexOf(button) == focusIndex) TakeInHand(button);
        else SetFocusObject(button);
        SetNaviGroupActive(false);
    }

    private void TakeInHand(SceneObject button)
    {
        SetFocusObject(button, noTooltip: true);
        SelectButton(button);
    }

    private void OnItemButtonPointerEnter(SceneObject button, Pointer pointer)
    {
        if (focusMode != FocusMode.Hover) return;
        SetFocusObject(button);
        SetNaviGroupActive(true, isButtonMode: false);
    }

    private void OnItemButtonPointerExit(SceneObject button, Pointer pointer)
    {
        // An item can also be pulled to where it belongs.
        if (pointer.IsDown && pointer.LastPressed == button && Inventory.Selected is null)
        {
            pointer.LeaveUI();
            TakeInHand(button);
        }
        if (focusMode != FocusMode.Hover) return;
        SetFocusObject(null);
        SetNaviGroupActive(false);
    }
}
