namespace Zyrel;

public sealed partial class ZyrelInteractionSystem
{
    private const int ColliderBufferLength = 32;

    private readonly Collider[] colliders = new Collider[ColliderBufferLength];
    private readonly Dictionary<int, HotspotSensor> sensors = [];
    private ZyrelHotspotFilter? filter;

    public ZyrelHotspotFilter? GetHotspotFilter(bool autoCreate) =>
        filter.Alive() ?? (autoCreate ? filter = Object.Add<ZyrelHotspotFilter>() : null);

    /// <summary>The sensor of a hotspot, which is made when it is first needed.</summary>
    public HotspotSensor GetHotspotSensor(Hotspot hotspot)
    {
        if (sensors.TryGetValue(hotspot.Object.Id, out var known)) return known;
        var sensor = new HotspotSensor(hotspot);
        sensor.SetDistanceThreshold(
            radiusVisibleOut * radiusMultiplier, radiusVisibleIn * radiusMultiplier,
            radiusActiveOut * radiusMultiplier, radiusActiveIn * radiusMultiplier);
        return sensors[hotspot.Object.Id] = sensor;
    }

    private bool IsLetThrough(Hotspot hotspot) => filter.Alive()?.ValidateHotspot(hotspot) ?? true;

    /// <summary>Sees to it that all hotspots around a place have sensors. They lie in the buffer afterwards.</summary>
    private ReadOnlySpan<Collider> SenseAround(Vector3 place, float radius)
    {
        var found = colliders.AsSpan(0, Space.Near(place, radius * radiusMultiplier, colliders, hotspotLayerMask, isHotspot));
        foreach (var collider in found) GetHotspotSensor(collider.Get<Hotspot>()!);
        return found;
    }

    private static readonly Func<Collider, bool> isHotspot = static collider => collider.Get<Hotspot>() is not null;

    private void RefreshNearbyHotspotSensors(Transform player, bool canBeActive)
    {
        SenseAround(player.Position, radiusVisibleIn);
        foreach (var sensor in sensors.Values)
        {
            SetReach(sensor, canBeActive);
            sensor.UpdateSensor(player, ChooseOverride(sensor.Hotspot));
            sensor.SetTargetIndicator(false);
        }
        PurgeRemovedSensors();
    }

    private void SetReach(HotspotSensor sensor, bool canBeActive) => sensor.SetDistanceThreshold(
        radiusVisibleOut * radiusMultiplier, radiusVisibleIn * radiusMultiplier,
        canBeActive ? radiusActiveOut * radiusMultiplier : 0, canBeActive ? radiusActiveIn * radiusMultiplier : 0);

    /// <summary>With an item in hand all that it could be tried on shows itself.</summary>
    private HotspotSensor.StateOverrideMode ChooseOverride(Hotspot hotspot) =>
        !CanBeUsedNow(hotspot) ? HotspotSensor.StateOverrideMode.ForceHide
        : HasItemInHand ? HotspotSensor.StateOverrideMode.ForceVisible
        : HotspotSensor.StateOverrideMode.None;

    private bool CanBeUsedNow(Hotspot hotspot) =>
        StateHandler.InGameplay && !FrameworkEventHandler.IsFrameworkSystemPaused && IsOffered(hotspot);

    private bool IsOffered(Hotspot hotspot) =>
        hotspot.IsOn && IsLetThrough(hotspot)
        && (hotspot.FirstUse is not null || SelectedItem is { } item && hotspot.FindUse(item) is not null);

    private void PurgeRemovedSensors()
    {
        foreach (var (id, sensor) in sensors)
            if (sensor.IsRemoved) sensors.Remove(id);
    }

    private void UpdateSensorUI()
    {
        foreach (var sensor in sensors.Values) sensor.UpdateUI();
    }
}
