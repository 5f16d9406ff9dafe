namespace Zyrel;

public sealed partial class ZyrelInteractionSystem
{
    private readonly List<Selectable> naviCandidates = [];
    private ZyrelUINaviGroup navi;
    private NaviGroupMode naviGroupMode;

    /// <summary>Lets keys and pads go from marker to marker, to choose what the item in hand is for, or what to put something into.</summary>
    public void SetNaviGroupMode(NaviGroupMode mode, bool cancelInvBarFocusIfNone)
    {
        navi.SetCandidates(null);
        if (!navi.IsNothingSelected) navi.Select(null);
        if (IsRewriting) mode = NaviGroupMode.Rewrite;
        if (naviGroupMode != mode) Log.Info($"ZyrelInteractionSystem.SetNaviGroupMode: {mode}");
        naviGroupMode = mode;
        if (mode == NaviGroupMode.None && cancelInvBarFocusIfNone) StageUI.Current?.inventoryBar.Alive()?.CancelFocus(unhideStageUI: true);
        // A pointer needs no selection to put something into the past.
        var isActive = mode == NaviGroupMode.UseItem ? StateHandler.InteractionIsOn : mode == NaviGroupMode.Rewrite && ZyrelUI.IsController;
        if (isActive && Player.Current is { } player) SenseAround(player.Transform.Position);
        navi.SetActive(isActive);
        ExplainKeys();
    }

    /// <summary>Whoever holds something down in the past already knows how, and looks at nothing else.</summary>
    private void ExplainKeys() => navi.SetInputTips(naviGroupMode == NaviGroupMode.UseItem
        ? "CENTER/YOFFSET:24/PIVOTX:0.5/Confirm:$<Btip-Use>/Cancel:$<Btip-Back>/Move:$<Btip-SelectTarget>"
        : navi.isGroupEnabled && hotspotOnPress is null ? "CENTER/YOFFSET:140/PIVOTX:0.5/Confirm:$<Btip-Hold>/Move:$<Btip-Select>" : "");

    /// <summary>The hotspot whose marker is selected; cancel puts the item away.</summary>
    private Hotspot? FindChosenHotspot(Transform player)
    {
        RefreshNaviCandidates(player);
        if (ZyrelInput.cancel && ZyrelInput.Take(this))
        {
            PutItemAway();
            return null;
        }
        if (naviGroupMode == NaviGroupMode.None && ZyrelInput.confirm && naviCandidates.Count > 0) SetNaviGroupMode(NaviGroupMode.UseItem, cancelInvBarFocusIfNone: false);
        if (navi.LocalSelected is not HotspotSensorUI marker || !sensors.TryGetValue(marker.ID, out var chosen) || !IsLetThrough(chosen.Hotspot)) return null;
        chosen.SetTargetIndicator(true);
        return chosen.Hotspot;
    }

    /// <summary>Offers the markers of all that is near and can be used; first what was lit before, or else the nearest.</summary>
    private void RefreshNaviCandidates(Transform probe)
    {
        SenseAround(probe.Position);
        naviCandidates.Clear();
        HotspotSensorUI? nearest = null;
        var reach = IsRewriting ? rFull : rVin;
        var least = reach;
        foreach (var sensor in sensors.Values)
        {
            sensor.UpdateSensor(probe, HotspotSensor.StateOverrideMode.ForceHide);
            sensor.SetTargetIndicator(false);
            // In the past, the mouse may have been on something farther off.
            if (sensor.CachedDistance >= reach && !(IsRewriting && sensor.Hotspot == lastLit) || !CanBeUsedNow(sensor.Hotspot) || !IsWorthATry(sensor.Hotspot)) continue;
            // Nobody can walk there now.
            if (IsRewriting && !sensor.Hotspot.IsInSight) continue;
            sensor.UpdateSensor(probe, HotspotSensor.StateOverrideMode.ForceVisible);
            if (sensor.GetUI() is not { } marker) continue;
            naviCandidates.Add(marker);
            var distance = sensor.Hotspot == lastLit ? NearerThanAll : sensor.CachedDistance;
            if (distance < least) (nearest, least) = (marker, distance);
        }
        navi.SetCandidates(naviCandidates);
        PurgeRemovedSensors();
        // It may have been switched off meanwhile. While somebody is asked something, nothing can be used, and all stays as it was.
        if (IsSceneOpen && navi.LocalSelected is { } chosen && !naviCandidates.Contains(chosen)) navi.Select(null);
        if (navi.IsNothingSelected) navi.designatedFirstSelectable = nearest;
    }

    /// <summary>Whether the item in hand fits anything here. With keys one chooses among what is near, with a pointer among what is in sight.</summary>
    public bool HasTargetForItem => SelectedItem is { } item && sensors.Values.Any(sensor =>
        CanBeUsedNow(sensor.Hotspot) && sensor.Hotspot.FindUse(item) is not null && (ZyrelUI.IsController ? sensor.CachedDistance < rVin : sensor.Hotspot.IsInSight));

    /// <summary>What can be used by itself is only shown to those who have something to say about it.</summary>
    private static bool IsWorthATry(Hotspot hotspot) => !HasSelectedSelfUsableItem || hotspot.FindUse(SelectedItem!) is not null;
}
