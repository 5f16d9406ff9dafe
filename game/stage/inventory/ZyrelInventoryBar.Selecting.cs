namespace Zyrel;

public sealed partial class ZyrelInventoryBar
{
    private InventoryActionBox? actionBoxInstance;
    private ZyrelImageTweener? focusBlackTweener;

    /// <summary>An item was taken in hand, and the screen is clear for it.</summary>
    private bool isHolding;

    /// <summary>Takes an item in hand, and clears the screen for what it is to be used on.</summary>
    public void SelectButton(SceneObject button)
    {
        var item = GetItem(IndexOf(button));
        isHolding = item is not null;
        ShowFocusBlackMask(isHolding, animateFade: true);
        if (item is not null)
        {
            HideStageUIButtons(true);
            Inventory.Select(item.Id);
        }
        ShowActionBox(item is not null);
    }

    /// <summary>Puts the item back and looks at nothing.</summary>
    /// <param name="unhideStageUI">Brings back what made way for the item.</param>
    public void CancelFocus(bool unhideStageUI)
    {
        Log.Info("InvBar: Cancel focus");
        if (unhideStageUI && isHolding) HideStageUIButtons(false);
        isHolding = false;
        ShowActionBox(false);
        ShowFocusBlackMask(false, animateFade: true);
        navi.SetInputTips(BarTips);
        Inventory.ClearSelection();
        SetFocusObject(null);
        SetNaviGroupActive(false);
    }

    /// <summary>Somebody has taken it out of the player's hand.</summary>
    private void PutAwayWhatIsGone()
    {
        CancelFocus(unhideStageUI: true);
        FrameworkEventHandler.Instance?.InteractionSystem?.SetNaviGroupMode(ZyrelInteractionSystem.NaviGroupMode.None, cancelInvBarFocusIfNone: false);
    }

    /// <summary>Says what can be done with the item in hand.</summary>
    public void ShowActionBox(bool show)
    {
        tooltipInstance?.AnimatedPopup(false);
        if (actionBoxTemplate is null) return;
        if (!show || Inventory.Selected is not { } item)
        {
            actionBoxInstance?.SetMode(InventoryActionBox.Mode.Hidden, animate: true);
            return;
        }
        if (actionBoxInstance is null)
        {
            actionBoxInstance = actionBoxTemplate.Make<InventoryActionBox>(buttonsParent.Object);
            actionBoxInstance.Init();
            actionBoxInstance.SetOnClickUse(OnClickActionUse);
        }
        var isSelfUsable = CheckInvItemSelfUsableInCurrentStage(item);
        actionBoxInstance.SetMode(isSelfUsable ? InventoryActionBox.Mode.Use : InventoryActionBox.Mode.SelectTarget, animate: true);
        actionBoxInstance.tipUseOrTarget.Active = FrameworkEventHandler.Instance?.InteractionSystem is { HasTargetForItem: true };
        actionBoxInstance.SetPosition(PlaceOf(IndexOf(item)), 0);
    }

    private static void OnClickActionUse()
    {
        if (CheckInvItemSelfUsableInCurrentStage(Inventory.Selected)) FrameworkEventHandler.Instance?.InteractionSystem?.TryUseCurrentSelfUseItem();
    }

    private static void HideStageUIButtons(bool hide) =>
        StageUI.Current?.AnimateSlideStageHUD(!hide, animate: true, includeRewriteUI: true, includeInvBar: false);

    private void ShowFocusBlackMask(bool show, bool animateFade)
    {
        FocusIcon.Show(false);
        if (focusBlackMask is not { } mask) return;
        if (!animateFade) mask.Enabled = show;
        else if (show || mask.Enabled)
        {
            mask.Enabled = true;
            if (focusBlackTweener is null) (focusBlackTweener = new(mask, this)).SetAlpha(0);
            if (show) focusBlackTweener.AnimateRestoreAlphaFade(0.2f);
            else focusBlackTweener.AnimateAlphaFadeTo(0.2f, 0);
        }
    }
}
