namespace Zyrel;

public enum HotspotSensorState { Hidden = 1, Visible, Active, Removed }

/// <summary>Watches how far a hotspot is from the player, and shows its marker accordingly.</summary>
public sealed class HotspotSensor(Hotspot hotspot)
{
    public enum StateOverrideMode { None, ForceHide, ForceVisible }

    private HotspotSensorUI? ui;
    private float radiusVisibleOut;
    private float radiusVisibleIn;
    private float radiusActiveOut;
    private float radiusActiveIn;
    private bool isInventoryTarget;

    public Hotspot Hotspot => hotspot;

    /// <summary>What can be put into its past; null for most things.</summary>
    public HotspotRewriteTarget? RewriteTarget { get; } = hotspot.Get<HotspotRewriteTarget>();

    /// <summary>What was put in here is seen from everywhere, until somebody has looked at it.</summary>
    private bool HasUnseenChange => RewriteTarget is { HasUnseenChange: true };

    public HotspotSensorState State { get; private set; } = HotspotSensorState.Hidden;

    /// <summary>From the thing itself or from where one stops for it, whichever is nearer.</summary>
    public float CachedDistance { get; private set; }

    /// <summary>In reach.</summary>
    public bool IsActive => State == HotspotSensorState.Active;

    /// <summary>In sight only.</summary>
    public bool IsVisible => State == HotspotSensorState.Visible;
    public bool IsHidden => State == HotspotSensorState.Hidden;
    public bool IsRemoved => State == HotspotSensorState.Removed;

    public void SetDistanceThreshold(float rVisibleOut, float rVisibleIn, float rActiveOut, float rActiveIn) =>
        (radiusVisibleOut, radiusVisibleIn, radiusActiveOut, radiusActiveIn) = (rVisibleOut, rVisibleIn, rActiveOut, rActiveIn);

    /// <summary>Whether its marker can be seen at a point of the screen, or was there before it was held down.</summary>
    public bool IsMarkedAt(Vector2 point, bool isHeld) =>
        !hotspot.IsGone && hotspot.IsOn && ui.Alive() is { } marker && (isHeld || marker.HasAnyIndicatorVisible()) && marker.Object.Rect!.Covers(point);

    public bool IsNamedAt(Vector2 point) => !hotspot.IsGone && hotspot.IsOn && ui.Alive() is { nameSlip: { Object.ActiveInTree: true } name } && name.Covers(point);

    /// <summary>Says whether the item in hand would be used on this, or something put into its past.</summary>
    public void SetTargetIndicator(bool on) => isInventoryTarget = on;

    /// <summary>Shows itself however far it is, since the player points at it.</summary>
    public void PointOut(bool isTarget)
    {
        if (IsHidden) State = HotspotSensorState.Visible;
        isInventoryTarget = isTarget;
    }

    /// <param name="probe">What is near to this is near; without one, only what is forced can be seen.</param>
    public void UpdateSensor(Transform? probe, StateOverrideMode overrideMode)
    {
        if (IsRemoved) return;
        if (hotspot.IsGone || !hotspot.Object.ActiveInTree)
        {
            RemoveSensor();
            return;
        }
        if (probe is not null) CachedDistance = DistanceFrom(probe.Position);
        State = !hotspot.IsPlayerInside ? HotspotSensorState.Hidden : overrideMode switch
        {
            StateOverrideMode.ForceHide => HotspotSensorState.Hidden,
            StateOverrideMode.ForceVisible => HotspotSensorState.Visible,
            _ when probe is null => HotspotSensorState.Hidden,
            _ => GetNewState(CachedDistance) is var near && near == HotspotSensorState.Hidden && HasUnseenChange ? HotspotSensorState.Visible : near,
        };
    }

    /// <summary>One step nearer or farther at a time.</summary>
    public HotspotSensorState GetNewState(float dist) => State switch
    {
        HotspotSensorState.Hidden when dist < radiusVisibleIn => HotspotSensorState.Visible,
        HotspotSensorState.Visible when dist > radiusVisibleOut => HotspotSensorState.Hidden,
        HotspotSensorState.Visible when dist < radiusActiveIn => HotspotSensorState.Active,
        HotspotSensorState.Active when dist > radiusActiveOut => HotspotSensorState.Visible,
        _ => State,
    };

    public void ForceShowActive() => State = HotspotSensorState.Active;

    public void UpdateUI(bool saysName, bool rewrite)
    {
        if (GetUI() is not { } marker) return;
        var isTarget = isInventoryTarget && !IsHidden;
        marker.SetState(State);
        marker.ToggleTargetIndicator(isTarget && !rewrite);
        marker.ToggleRewriteIndicator(isTarget && rewrite);
        marker.ShowRewriting(rewrite, HasUnseenChange);
        marker.Beat(rewrite && RewriteTarget is { IsPointedOut: true });
        marker.ShowHotspotLabel(saysName && !IsHidden && hotspot.Label != "");
        marker.RefreshPosition();
    }

    public bool IsHotspotIgnored() => !hotspot.IsGone && !hotspot.IsOn;

    /// <summary>The marker. It is made when it is first shown; scenes without talk have none.</summary>
    public HotspotSensorUI? GetUI()
    {
        if (ui.Alive() is { } known) return known;
        if (IsHidden || IsRemoved || FrameworkEventHandler.Instance?.DialogueUI?.InstantiateHotspotSensorUI() is not { } marker) return null;
        marker.FollowHotspot(hotspot);
        return ui = marker;
    }

    private float DistanceFrom(Vector3 position)
    {
        var distance = Vector3.Distance(position, Floor.Under(hotspot.Transform.Position));
        return hotspot.WalkTo.Alive() is { } stop ? MathF.Min(distance, Vector3.Distance(position, stop.Transform.Position)) : distance;
    }

    private void RemoveSensor()
    {
        State = HotspotSensorState.Removed;
        ui.Alive()?.Object.Destroy();
    }
}
