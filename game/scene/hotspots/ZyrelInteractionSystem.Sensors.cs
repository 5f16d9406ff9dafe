namespace Zyrel;

public sealed partial class ZyrelInteractionSystem
{
    private const int ColliderBufferLength = 32;

    /// <summary>Nobody gets this near, not even who stands where a thing is used.</summary>
    private const float NearerThanAll = -1;

    private static readonly Func<Collider, bool> isHotspot = static collider => collider.Get<Hotspot>() is not null;

    private readonly Collider[] colliders = new Collider[ColliderBufferLength];
    private readonly Dictionary<int, HotspotSensor> sensors = [];
    private ZyrelHotspotFilter? filter;

    public ZyrelHotspotFilter? GetHotspotFilter(bool autoCreate) =>
        filter.Alive() ?? (autoCreate ? filter = Object.Add<ZyrelHotspotFilter>() : null);

    /// <summary>The sensor of a hotspot, which is made when it is first needed.</summary>
    public HotspotSensor GetHotspotSensor(Hotspot hotspot) =>
        sensors.TryGetValue(hotspot.Object.Id, out var known) ? known : sensors[hotspot.Object.Id] = new(hotspot);

    /// <summary>Talks may forbid a thing for a while, and nobody uses themselves.</summary>
    private bool IsLetThrough(Hotspot hotspot) => hotspot.Object != Player.Current?.Object && (filter.Alive()?.ValidateHotspot(hotspot) ?? true);

    /// <summary>Sees to it that all hotspots around a place have sensors, also those high up on a wall.</summary>
    private void SenseAround(Vector3 place)
    {
        var count = Space.Near(place, MathF.Max(rFull, rVin), colliders, hotspotLayerMask, isHotspot);
        for (var i = 0; i < count; i++) GetHotspotSensor(colliders[i].Get<Hotspot>()!);
    }

    /// <summary>Distance decides what is marked, but with an item in hand all that it might be used on is.</summary>
    private void RefreshNearbyHotspotSensors(Transform? player, bool canBeActive)
    {
        if (player is not null) SenseAround(player.Position);
        var usable = HasItemInHand ? HotspotSensor.StateOverrideMode.ForceVisible : HotspotSensor.StateOverrideMode.None;
        foreach (var sensor in sensors.Values)
        {
            sensor.SetDistanceThreshold(rVout, rVin, canBeActive ? rAout : NearerThanAll, canBeActive ? rAin : NearerThanAll);
            sensor.UpdateSensor(player, CanBeUsedNow(sensor.Hotspot) ? usable : HotspotSensor.StateOverrideMode.ForceHide);
            sensor.SetTargetIndicator(false);
        }
        PurgeRemovedSensors();
    }

    /// <summary>Time stands still while the past is rewritten, but things can be reached.</summary>
    private bool IsSceneOpen => StateHandler.InGameplay && (IsRewriting || !FrameworkEventHandler.IsFrameworkSystemPaused);

    private bool CanBeUsedNow(Hotspot hotspot) =>
        IsSceneOpen && !hotspot.IsGone && hotspot.IsOn && hotspot.IsPlayerInside && IsLetThrough(hotspot)
        && (hotspot.FirstUse is not null || SelectedItem is { } item && hotspot.FindUse(item) is not null);

    private void PurgeRemovedSensors()
    {
        foreach (var (id, sensor) in sensors)
            if (sensor.IsRemoved) sensors.Remove(id);
    }

    /// <summary>What is in reach says its name, and what is pointed at.</summary>
    private void UpdateSensorUI(Hotspot? pointed)
    {
        NameRoom.Clear();
        foreach (var sensor in sensors.Values) sensor.UpdateUI(saysName: sensor.IsActive || sensor.Hotspot == pointed, IsRewriting);
    }
}
