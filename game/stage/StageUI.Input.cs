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
            inventoryBar?.SetNaviGroupActive(true);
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
        if (tutorialNoteContainer is not { } board) return;
        if (!board.IsOpen)
        {
            if (!ZyrelInput.tips) return;
            ZyrelSoundManager.TriggerSound("button_click");
            board.ToggleNoteBoard(true);
            board.DelayedAutoclose();
        }
        // Whoever stands before something uses it instead.
        else if (ZyrelInput.confirm)
        {
            if (FrameworkEventHandler.Instance?.InteractionSystem?.GetNearestActiveHotspot() is not null) return;
            ZyrelSoundManager.TriggerSound("button_click");
            board.ShowNextTip();
        }
        else if (ZyrelInput.tips)
        {
            ZyrelSoundManager.TriggerSound("button_click");
            board.ToggleNoteBoard(false);
        }
    }
}
