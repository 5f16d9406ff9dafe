namespace Zyrel;

/// <remarks>While the past is rewritten, nothing is used: the player holds a thing down, and the rewrite screen does the rest.</remarks>
public sealed partial class ZyrelInteractionSystem
{
    /// <summary>The cursor over a thing that something can be put into.</summary>
    private const int RewriteCursorID = 4;

    /// <summary>What keys and pads look for things around, in place of the player.</summary>
    private SceneObject? substituteNaviRadarCenter;

    public void SetRewriteMode(bool rewrite)
    {
        systemState = rewrite ? SystemState.RewriteMode : SystemState.Default;
        hotspotOnPress = null;
        SetNaviGroupMode(rewrite ? NaviGroupMode.Rewrite : NaviGroupMode.None, cancelInvBarFocusIfNone: true);
        FrameworkEventHandler.SetFrameworkSystem(!rewrite, cause: this);
    }

    /// <summary>Lets keys and pads look around what the camera shows, however far the player stands from it.</summary>
    public void SetExpandNaviDetectRange(bool expand)
    {
        if (!expand) substituteNaviRadarCenter = null;
        else if (CameraCache.main is { } camera && Space.Hit(camera.View.ToRay(Screen.Size / 2)) is { } hit) substituteNaviRadarCenter = hit.Collider.Object;
    }

    public HotspotRewriteTarget[] GetNearbyHotspotRewriteTargets() => Player.Current is not { } player ? [] :
        [.. Scenes.FindAll<HotspotRewriteTarget>().Where(target => Vector3.Distance(target.Transform.Position, player.Transform.Position) < rFull)];

    private void UpdateRewriting()
    {
        if ((substituteNaviRadarCenter.Alive() ?? Player.Current?.Object)?.Transform is not { } probe) return;
        // Markers would lie over a question that is asked meanwhile.
        var isOpen = !isInMinigame && ZyrelUINaviHandler.Instance.ActiveGroupPriority <= navi.priority;
        Hotspot? pointed = null, pressed = null;
        if (isOpen && detectionMode == HotspotDetectionMode.FocusNearest)
        {
            RefreshNaviCandidates(probe);
            // Whoever has the mouse on it may hold it down at once.
            if (ZyrelUINaviHandler.Instance.IsFirstKey && lastLit is not null) navi.SelectFirstSelectable();
            pointed = pressed = navi.LocalSelected is HotspotSensorUI marker && sensors.TryGetValue(marker.ID, out var chosen) ? chosen.Hotspot : null;
        }
        else if (isOpen)
        {
            SenseAround(probe.Position);
            (pointed, pressed) = (GetRaycastingHotspot(), GetRaycastingHotspot(checkAvailable: false));
        }
        MarkTargets(probe, pointed, isOpen);
        ReportPress(pressed);
        ExplainKeys();
    }

    private void MarkTargets(Transform probe, Hotspot? pointed, bool isOpen)
    {
        PlayerCursor.SelectedIcon = pointed is null ? PlayerCursor.NoIcon : RewriteCursorID;
        foreach (var sensor in sensors.Values)
        {
            // Whoever holds one thing looks at nothing else.
            var isShown = isOpen && CanBeUsedNow(sensor.Hotspot) && !IsRewritten(sensor) && (hotspotOnPress is null || detectionMode == HotspotDetectionMode.FocusNearest && hotspotOnPress == sensor.Hotspot);
            // One cannot walk there, so everything in the picture that can be held says so.
            sensor.SetDistanceThreshold(rFull, rFull, NearerThanAll, NearerThanAll);
            sensor.UpdateSensor(probe, isShown ? HotspotSensor.StateOverrideMode.None : HotspotSensor.StateOverrideMode.ForceHide);
            sensor.SetTargetIndicator(false);
            if (isShown && sensor.Hotspot == pointed) sensor.PointOut(isTarget: true);
        }
        PurgeRemovedSensors();
        UpdateSensorUI(pointed);
    }

    /// <summary>Tells what is held down, and when it is let go or left.</summary>
    private void ReportPress(Hotspot? pointed)
    {
        if (selectRewriteTargetDelegate is not { } report) return;
        // A tap may begin and end within one frame, and holds nothing.
        var isReleased = ZyrelUI.CheckInteractionButtonJustReleased() || ZyrelUI.CheckTouchJustReleased(nonBlocking: false);
        if (!isReleased && (ZyrelUI.CheckInteractionButtonJustPressed() || ZyrelUI.CheckTouchJustBegan(nonBlocking: true)))
            report(hotspotOnPress = pointed is null || IsRewritten(GetHotspotSensor(pointed)) ? null : pointed);
        // Nobody hears a pad let go once it is unplugged, or while another window is in front.
        else if (isReleased || hotspotOnPress is not null && (hotspotOnPress != pointed || !ZyrelUI.CheckInteractionButtonHold()))
            report(hotspotOnPress = null);
    }

    private static bool IsRewritten(HotspotSensor sensor) => sensor.RewriteTarget.Alive() is { } target && target.HasRewritedAllAvailableTargets();
}
