namespace Zyrel;

public sealed partial class StageUI
{
    /// <summary>The buttons of the HUD. Whatever they do not take moves the character.</summary>
    protected override void OnUpdate()
    {
        if (ZyrelInput.IsConsumed) return;
        var isFree = IsStageHUDShown && canvasGroup.Interactable && IsNaviGroupActive;
        if (isFree && ZyrelInput.inventory)
        {
            ZyrelInput.MarkConsumed();
            inventoryBar.SetNaviGroupActive(true);
            isFree = false;
        }
        else if (isFree) ReadTipButtons();
        ZyrelUI.ReceiveCharacterMoveInput = isFree;
        if (!isFree) ZyrelUI.AutoSetControllerModeOnNavi();
    }

    /// <summary>Says what the buttons do: in play, or while somebody talks.</summary>
    public void RefreshInputTips() => navi.SetInputTips(
        !IsStageHUDShown ? "Confirm:$<Btip-GoOn>"
        : Inventory.Items.Count > 0 ? "Confirm:$<Btip-Use>/Inventory:$<Btip-Items>/Move:$<Btip-Move>"
        : "Confirm:$<Btip-Use>/Move:$<Btip-Move>");

    private void ReadTipButtons()
    {
        var isClosing = tutorialNoteContainer.IsOpen && ZyrelInput.cancel && !ZyrelInput.menu;
        if (ZyrelInput.tips || isClosing) tutorialNoteContainer.ClickTipsButton();
        else if (ZyrelInput.confirm && tutorialNoteContainer.IsPagedByButton) tutorialNoteContainer.ShowNextTip();
    }
}
