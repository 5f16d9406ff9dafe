namespace Zyrel;

/// <remarks>Keys and pads on the card. The way back is its layer's.</remarks>
public sealed partial class AddLayerContentStageInfo
{
    protected override void OnUpdate()
    {
        if (ZyrelUINaviHandler.Instance.HasCanvasBlackout || !layer.Leads) return;
        if (!UsesEffectButton && layer.Takes(ZyrelInput.confirm)) OnClickEnterButton();
        else if (layer.Takes(ZyrelInput.switchL)) GoToPrevEntry();
        else if (layer.Takes(ZyrelInput.switchR)) GoToNextEntry();
        else if (layer.Takes(ZyrelInput.switchStageInfoTab)) SwitchTab(next: true);
        else if (ZyrelInput.holdSwitchStoryline && ZyrelUINaviHandler.Instance.GetNaviInput().Y is var direction and not 0
            && GetAdjacentStorylineID(next: direction < 0) is { } person) OnClickRoleStoryline(person);
    }

    /// <summary>Confirming opens what led to the selected event, and not the stage. An event on another tab stays selected, but has no use.</summary>
    private static bool UsesEffectButton => UIEvents.Selected?.Get<StageEventStamp>() is { IsActive: true, IsEffectButtonEnabled: true };

    /// <summary>Explains only what there is to do.</summary>
    private void RefreshInputTips()
    {
        var tips = (UsesEffectButton ? "Confirm:$<Btip-ShowEffect>" : "Confirm:$<Btip-Start>") + "/Cancel:$<Btip-Back>";
        if (flipPrevButton.Object.Active || flipNextButton.Object.Active) tips += "/SwitchLR:$<Btip-OtherStages>";
        if (availableStorylineIds.Length > 1) tips += "/SwitchRole:$<Btip-HoldForRole>";
        if (tabButton.Object.Active) tips += "/StageInfoTab:$<Btip-SwitchInfo>";
        if (currentTab != ContentTab.StageInfo) tips += "/Move:$<Btip-Select>";
        layer.Navi.SetInputTips(tips);
    }
}
