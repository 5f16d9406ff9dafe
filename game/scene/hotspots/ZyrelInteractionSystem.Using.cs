namespace Zyrel;

public sealed partial class ZyrelInteractionSystem
{
    /// <summary>Lets whoever is played say why this does not work.</summary>
    public static void HandleRestrictedInteraction(InteractionRestrictionType type)
    {
        var role = ZData.Runtime.stageSession.RoleName;
        var line = L10N.Localize(ZData.Config.roleIconConfig.GetInvalidInteractionLine(role, type), inScene: false);
        ZyrelRuntimeTranscript.RunActionListWithTranscript($">>_player/end\n[style:Thinking]{line}");
    }

    /// <summary>Uses the item in hand by itself, if that works here.</summary>
    public bool TryUseCurrentSelfUseItem()
    {
        PlayerInput.ResetClick();
        var (item, isUsable) = (SelectedItem, HasSelectedSelfUsableItem);
        PutItemAway();
        if (isUsable) item!.RunExamine();
        return isUsable;
    }

    private void HandleInteractionWithHotspot(Hotspot? hotspot)
    {
        var useItem = CheckUseItem();
        var usesItself = IsSceneOpen && HasSelectedSelfUsableItem && ZyrelInput.rewrite;
        if (hotspot is null && usesItself) TryUseCurrentSelfUseItem();
        else if (hotspot is null || !StateHandler.InGameplay)
        {
            if (!useItem) return;
            // Whoever pulled an item and missed does not want to walk there.
            if (PlayerInput.IsPulled) PlayerInput.ResetClick();
            PutItemAway();
        }
        else if (detectionMode != HotspotDetectionMode.FocusNearest || navi.IsActiveGroup
            || ZyrelUINaviHandler.Instance is { IsBlocked: false, ActiveGroupPriority: <= ZyrelUINaviGroup.Priority_Default })
            Use(hotspot, useItem, usesItself);
    }

    private void Use(Hotspot hotspot, bool useItem, bool usesItself)
    {
        var isClicked = ZyrelUI.CheckPointerClickOrButtonA(restrictButtonMode: true);
        if (isClicked) ZyrelInput.NoteUse();
        if (isClicked && Clock.Time < lastWordsEnd)
        {
            PlayerInput.ResetClick();
            return;
        }
        if (isInteractionRestricted && (usesItself || useItem || isClicked))
        {
            PlayerInput.ResetClick();
            HandleRestrictedInteraction(InteractionRestrictionType.Occupied);
            PutItemAway();
        }
        else if (usesItself) TryUseCurrentSelfUseItem();
        else if (isClicked && useItem) UseItem(hotspot);
        else if (isClicked) UsePlainly(hotspot);
    }

    /// <summary>An item was let go over something, or confirmed there.</summary>
    private bool CheckUseItem() => detectionMode == HotspotDetectionMode.FocusNearest
        ? navi.IsActiveGroup && SelectedItem is not null && !navi.IsNothingSelected && ZyrelInput.confirm
        : PlayerInput.PointerState == PointerState.Normal && PlayerInput.DragState == DragState.Inventory;

    private void UseItem(Hotspot hotspot)
    {
        if (SelectedItem is not { } item) return;
        Player.Current?.EndPath();
        PutItemAway();
        if (hotspot.FindUse(item) is not null)
        {
            RememberUse(hotspot);
            Log.Info($"Use Item on Hotspot: {hotspot.Object.Name}", hotspot);
            hotspot.RunInventory(item);
            GetHotspotSensor(hotspot).SetTargetIndicator(false);
        }
        else HandleRestrictedInteraction(InteractionRestrictionType.Undefined);
        PlayerInput.ResetClick();
    }

    private void UsePlainly(Hotspot hotspot)
    {
        if (!ZyrelUI.IsController && hotspotOnPress is null)
        {
            PlayerInput.ResetClick();
            return;
        }
        Player.Current?.EndPath();
        RememberUse(hotspot);
        Log.Info($"Hotspot Use: {hotspot.Object.Name}", hotspot);
        hotspot.RunUse();
        PlayerInput.ResetClick();
        SetNaviGroupMode(NaviGroupMode.None, cancelInvBarFocusIfNone: true);
    }

    private void RememberUse(Hotspot hotspot)
    {
        if (Player.Current is { } player) lastUse = (hotspot, hotspot.PlaceFor(player));
    }

    private void PutItemAway()
    {
        Inventory.ClearSelection();
        SetNaviGroupMode(NaviGroupMode.None, cancelInvBarFocusIfNone: true);
    }
}
