namespace Zyrel;

public sealed partial class ZyrelInteractionSystem
{
    private const float StepAway = 0.1f;

    private readonly List<float> distances = [];

    /// <summary>What was used last, and where one stops for it.</summary>
    private (Hotspot? Thing, Vector3 Place) lastUse;

    /// <summary>What keys and pads would have used last, or what the mouse was on when they took over. Whoever takes an item in hand thinks of this first.</summary>
    private Hotspot? lastLit;

    /// <summary>Where the player has last clicked into the scene, and on what, until that has had its turn or the mouse leaves the place. Clicks that go on in a talk are for nothing there.</summary>
    private (Hotspot? Thing, Vector2 Place) lastClick;

    private bool IsWhereItClicked => Vector2.Distance(PlayerInput.Control.Pointer, lastClick.Place) < ZyrelUI.RestWidth;

    private void DetectHotspots(Transform? player)
    {
        switch (detectionMode)
        {
            case HotspotDetectionMode.Hover:
                DetectHotspotsByHover(player);
                break;
            case HotspotDetectionMode.Distance:
                RefreshNearbyHotspotSensors(player, canBeActive: true);
                TrimExcessiveActiveSensors(player);
                Hotspot.Active = FindTouchedHotspot();
                break;
            case HotspotDetectionMode.FocusNearest when SelectedItem is null:
                if (ZyrelUI.CheckDirectMoveVectorNotZero()) lastUse = default;
                RefreshNearbyHotspotSensors(player, canBeActive: false);
                // While the keys are for something else, nothing here says that it can be used.
                if (StageUI.Current is { IsNaviGroupActive: false }) break;
                // The first key is for what the mouse is on. Where that is nothing, the player has come for the nearest thing.
                Hotspot.Active = lastLit = (ZyrelUINaviHandler.Instance.IsFirstKey ? lastLit : null) ?? GetNearestActiveHotspot();
                break;
            case HotspotDetectionMode.FocusNearest when player is not null:
                Hotspot.Active = FindChosenHotspot(player);
                break;
        }
    }

    private void DetectHotspotsByHover(Transform? player)
    {
        var hover = GetRaycastingHotspot();
        FollowPress(hover);
        // Nobody has pointed at what the camera brings below a mouse that still lies where it has clicked.
        if (hover != lastClick.Thing && IsWhereItClicked) hover = null;
        Hotspot.Active = hover;
        if (hover is not null) PlayerCursor.SelectedIcon = hover.FirstUseIcon;
        RefreshNearbyHotspotSensors(player, canBeActive: false);
        if (hover is not null && CanBeUsedNow(hover)) GetHotspotSensor(hover).PointOut(HasItemInHand);
    }

    /// <summary>A tap uses what is in reach. What is not, the player's character walks to.</summary>
    private Hotspot? FindTouchedHotspot()
    {
        var hit = GetRaycastingHotspot();
        var touched = hit;
        if (hit is not null && SelectedItem is null && ZyrelUI.CheckPointerClickOrButtonA(restrictButtonMode: true) && !GetHotspotSensor(hit).IsActive)
        {
            if (hit == hotspotOnPress) PlayerWalksToHotspot(hit);
            touched = null;
        }
        if (touched is not null && HasItemInHand)
        {
            hotspotOnPress = touched;
            GetHotspotSensor(touched).PointOut(isTarget: true);
        }
        FollowPress(touched);
        return touched;
    }

    /// <summary>Remembers what a press began on, until the pointer leaves it.</summary>
    private void FollowPress(Hotspot? pointed)
    {
        if (ZyrelUI.CheckInteractionButtonJustPressed() || ZyrelUI.CheckTouchJustBegan(nonBlocking: true))
        {
            hotspotOnPress = pointed;
            if (IsSceneOpen) lastClick = (pointed, PlayerInput.Control.Pointer);
        }
        else if (pointed != hotspotOnPress) hotspotOnPress = null;
        if (!IsWhereItClicked) lastClick = default;
    }

    private static void PlayerWalksToHotspot(Hotspot hotspot)
    {
        if (Player.Current is not { } player) return;
        var place = hotspot.PlaceFor(player);
        if (Vector3.Distance(player.Transform.Position, place) > Character.Reach) player.SetOut(place);
    }

    /// <summary>Of the hotspots in sight the nearest one within reach.</summary>
    public Hotspot? GetNearestActiveHotspot(float? minDist = null)
    {
        HotspotSensor? nearest = null;
        var least = minDist ?? rAcon;
        foreach (var sensor in sensors.Values)
        {
            var distance = IsStillBefore(sensor.Hotspot) ? NearerThanAll : sensor.CachedDistance;
            if (!sensor.IsActive && !sensor.IsVisible || distance >= least || !IsLetThrough(sensor.Hotspot)) continue;
            (nearest, least) = (sensor, distance);
        }
        nearest?.ForceShowActive();
        return nearest?.Hotspot;
    }

    /// <summary>Whoever steps aside to use a thing still stands before it, until they walk on.</summary>
    private bool IsStillBefore(Hotspot hotspot) =>
        hotspot == lastUse.Thing && Player.Current is { } player && Vector3.Distance(player.Destination, lastUse.Place) < StepAway;

    /// <summary>What the pointer is on.</summary>
    /// <param name="checkAvailable">Only what can be used from where the player stands.</param>
    private Hotspot? GetRaycastingHotspot(bool checkAvailable = true)
    {
        if (!IsSceneOpen) return null;
        if (ZyrelUI.HasNoTouchesInTouchMode() || ZyrelUI.IsPointerOverSceneObject() || CameraCache.main is not { } camera) return null;
        var hotspot = GetHotspotByMarker(PlayerInput.Control.Pointer)
            ?? Space.Hit(camera.View.ToRay(PlayerInput.Control.Pointer), layers: hotspotLayerMask, takes: Hotspot.CanBeHit)?.Collider.Get<Hotspot>();
        return !checkAvailable || hotspot is { IsPlayerInside: true } && IsLetThrough(hotspot) ? hotspot : null;
    }

    /// <summary>Whoever points at a marker means what it stands for, also when it makes way for what is held down.</summary>
    private Hotspot? GetHotspotByMarker(Vector2 pointer)
    {
        foreach (var sensor in sensors.Values)
            if (sensor.IsMarkedAt(pointer, isHeld: sensor.Hotspot == hotspotOnPress)) return sensor.Hotspot;
        // To a finger the name is half of the button.
        if (detectionMode == HotspotDetectionMode.Distance)
            foreach (var sensor in sensors.Values)
                if (sensor.IsNamedAt(pointer)) return sensor.Hotspot;
        return null;
    }

    /// <summary>Leaves markers only to the nearest ones; where distances tie, all of them stay.</summary>
    private void TrimExcessiveActiveSensors(Transform? player)
    {
        distances.Clear();
        foreach (var sensor in sensors.Values)
            if (sensor.IsActive || sensor.IsVisible) distances.Add(sensor.CachedDistance);
        if (distances.Count <= maxDetectedHotspotCount) return;
        distances.Sort();
        var cut = maxDetectedHotspotCount > 0 ? distances[maxDetectedHotspotCount - 1] : NearerThanAll;
        foreach (var sensor in sensors.Values)
            if ((sensor.IsActive || sensor.IsVisible) && sensor.CachedDistance > cut)
                sensor.UpdateSensor(player, HotspotSensor.StateOverrideMode.ForceHide);
    }
}
