namespace Zyrel;

public sealed partial class AddLayerContentMemories
{
    private Layer layer;

    [Callable]
    public void OnClickPrev() => OnClickTurn(next: false);

    [Callable]
    public void OnClickNext() => OnClickTurn(next: true);

    protected override void OnUpdate()
    {
        if (!layer.Leads || ZyrelUINaviHandler.Instance.GetNaviInput().X is not (var x and not 0)) return;
        OnClickTurn(next: x > 0);
    }

    private void OnClickTurn(bool next)
    {
        if (!canvasGroup.Interactable || !btnNext.Object.Active) return;
        ZyrelSoundManager.TriggerSound("stagecard_switch");
        SwitchPage(next, overflowToAdjacent: true);
    }

    /// <summary>The chosen one turns its own pages.</summary>
    private void OnClickStamp(MemorieStamp stamp)
    {
        if (!canvasGroup.Interactable) return;
        ZyrelSoundManager.TriggerSound("stagecard_switch");
        if (stamp != CurrentStamp) SelectStamp(stamp.Index);
        else if (AvailablePages > 1) SwitchPage(next: true, overflowToAdjacent: false);
    }

    private void OnHoverStamp(HoverableUI sender, bool isIn)
    {
        if (!canvasGroup.Interactable) return;
        var stamp = (MemorieStamp)sender;
        if (isIn) ZyrelSoundManager.TriggerSound("event_focus");
        if (stamp != CurrentStamp) stamp.AnimateHover(isIn);
        stamp.ShowLabel(isIn && ZyrelUI.IsPC && (stamp != CurrentStamp || AvailablePages > 1));
    }

    private void RefreshStampLabels()
    {
        foreach (var stamp in stamps)
            if (!stamp.Object.Active) continue;
            else if (ZyrelUI.IsController) stamp.ShowLabel(false);
            else stamp.RefreshHoverState();
    }
}
