namespace Zyrel;

/// <remarks>With keys and pads one is either on the map or at the card that offers places.</remarks>
public sealed partial class PageContentGeographyNotes
{
    private ZyrelUINaviGroup naviGroup;
    private bool isNaviFocusUnlock;

    public void SetNaviFocusUnlock(bool focus)
    {
        ZyrelSoundManager.TriggerSound("event_focus");
        isNaviFocusUnlock = focus;
        HoldKeys(naviGroup, focus);
        // Also for whoever has had the mouse in hand meanwhile.
        naviGroup.alwaysSelects = focus;
        naviGroup.SetCandidates(focus ? [unlockButton] : ringPool.Values);
        naviGroup.Select(focus ? unlockButton : null);
        RefreshNaviTips();
    }

    protected override void OnUpdate()
    {
        if (ZyrelInput.switchL || ZyrelInput.switchR) HideNoteInfo();
        if (!naviGroup.IsActiveGroup || !CanvasGroup.LetUse(Object)) return;
        var count = unlockableGeoNoteIDs.Count;
        if (isNaviFocusUnlock && (count == 0 || ZyrelInput.cancel && ZyrelInput.Take(this))) ReturnToMap();
        // Its button shines: whoever confirms means it, too.
        else if (count > 0 && (ZyrelInput.switchX || !isNaviFocusUnlock && ZyrelInput.confirm) && ZyrelInput.Take(this))
        {
            if (isNaviFocusUnlock) ReturnToMap();
            else SetNaviFocusUnlock(true);
        }
        else if (isNaviFocusUnlock && count > 1 && ZyrelUINaviHandler.Instance.GetNaviInput().X is var x and not 0) SelectAdjacentUnlockableNote(x > 0);
    }

    private void InitNavi()
    {
        naviGroup = Object.Add<ZyrelUINaviGroup>(static group => group.key = "GeoNotes");
        naviGroup.SetActive(true);
    }

    private void ReturnToMap()
    {
        SetNaviFocusUnlock(false);
        if (ZyrelUI.IsController) naviGroup.SelectFirstSelectable();
    }

    private void RefreshNaviTips()
    {
        naviGroup.HasMore = isNaviFocusUnlock && unlockableGeoNoteIDs.Count > 1;
        naviGroup.SetInputTips(
            isNaviFocusUnlock ? "Confirm:$<Btip-Unlock>/Move:$<Btip-Select>"
            : unlockableGeoNoteIDs.Count > 0 ? "Switch:$<Btip-Unlock>/Move:$<Btip-Select>"
            : naviGroup.selectables.Count > 0 ? "Move:$<Btip-Select>" : "");
    }
}
