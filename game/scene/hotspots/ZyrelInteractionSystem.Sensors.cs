namespace Zyrel;

public sealed partial class ZyrelInteractionSystem
{
    private const int ColliderBufferLength = 32;

    private static readonly Func<Collider, bool> isHotspot = static collider => collider.Get<Hotspot>() is not null;

    private readonly Collider[] colliders = new Collider[ColliderBufferLength];
    private readonly Dictionary<int, HotspotSensor> sensors = [];
    private ZyrelHotspotFilter? filter;

    public ZyrelHotspotFilter? GetHotspotFilter(bool autoCreate) =>
        filter.Alive() ?? (autoCreate ? filter = Object.Add<ZyrelHotspotFilter>() : null);

    /// <summary>The sensor of a hotspot, which is made when it is first needed.</summary>
    public HotspotSensor GetHotspotSensor(Hotspot hotspot) =>
        sensors.TryGetValue(hotspot.Object.Id, out var known) ? known : sensors[hotspot.Object.Id] = new(hotspot);

    private bool IsLetThrough(Hotspot hotspot) => filter.Alive()?.ValidateHotspot(hotspot) ?? true;

    /// <summary>Sees to it that all hotspots around a place have sensors, also those high up on a wall.</summary>
    private void SenseAround(Vector3 place)
    {
        var count = Space.Near(place, rFull, colliders, hotspotLayerMask, isHotspot);
        for (var i = 0; i < count; i++) GetHotspotSensor(colliders[i].Get<Hotspot>()!);
    }

    private void RefreshNearbyHotspotSensors(Transform player, bool canBeActive)
    {
        SenseAround(player.Position);
        canBeActive &= !HasItemInHand;
        foreach (var sensor in sensors.Values)
        {
            sensor.SetDistanceThreshold(rVout, rVin, canBeActive ? rAout : 0, canBeActive ? rAin : 0);
            sensor.UpdateSensor(player, CanBeUsedNow(sensor.Hotspot) ? HotspotSensor.StateOverrideMode.None : HotspotSensor.StateOverrideMode.ForceHide);
            sensor.SetTargetIndicator(false);
        }
        PurgeRemovedSensors();
        TrimExcessiveActiveSensors(player);
    }

    private bool CanBeUsedNow(Hotspot hotspot) =>
        StateHandler.InGameplay && !FrameworkEventHandler.IsFrameworkSystemPaused && !hotspot.IsGone && hotspot.IsOn && hotspot.Object != Player.Current?.Object && IsLetThrough(hotspot)
        && (hotspot.FirstUse is not null || SelectedItem is { } item && hotspot.FindUse(item) is not null);

    private void PurgeRemovedSensors()
    {
        foreach (var (id, sensor) in sensors)
            if (sensor.IsRemoved) sensors.Remove(id);
    }

    /// <summary>Only one thing at a time says its name: what would be used now, or else the nearest in reach of a finger.</summary>
    private void UpdateSensorUI()
    {
        var named = Hotspot.Active;
        if (named is null)
        {
            var least = float.MaxValue;
            foreach (var sensor in sensors.Values)
                if (sensor.IsActive && sensor.CachedDistance < least) (named, least) = (sensor.Hotspot, sensor.CachedDistance);
        }
        foreach (var sensor in sensors.Values) sensor.UpdateUI(saysName: sensor.Hotspot == named);
    }
}
