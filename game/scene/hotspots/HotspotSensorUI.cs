using System.Collections;

namespace Zyrel;

/// <summary>The marker over a hotspot: a small diamond while it is in sight, a lamp-yellow disc when it is in reach, and its name when it could be used now.</summary>
public sealed partial class HotspotSensorUI : Selectable
{
    /// <summary>Whoever walks past quickly is not bothered.</summary>
    private const float prePopupWait = 0.2f;
    private const float ZoomedScale = 0.7f;

    /// <summary>In degrees a second.</summary>
    private const float RingSpeed = 12;

    private const float BeatTime = 0.9f;

    /// <summary>The picture never outgrows what can be pressed.</summary>
    private const float BeatWidth = 0.35f;

    private readonly RoutineStub routineFar = new();
    private readonly RoutineStub routineNear = new();
    private readonly RoutineStub routineTargetInv = new();
    private readonly RoutineStub routineTargetRewrite = new();
    private readonly RoutineStub coHotspotLabel = new();
    private HotspotSensorState state;
    private bool isTarget;
    private bool isRewrite;
    private bool saysName;
    private bool isInPast;
    private bool isBeating;
    private Vector2 farSize;

    public Image distantIndicator;
    public Image nearIndicator;

    /// <summary>The item in hand would be used on this.</summary>
    public Image inventoryTargetIndicator;

    /// <summary>Something can be put into the past of this.</summary>
    public Image rewriteTargetIndicator;

    /// <summary>Takes the place of the distant one while the past is rewritten.</summary>
    public Sprite rewriteFarIcon;
    public Sprite changedIcon;
    public Text? hotspotLabel;
    public Rectangle? ring;

    private Sprite? useIcon;
    private Sprite? targetIcon;
    private Sprite? rewriteIcon;
    private Sprite? farIcon;

    [Runtime] public int ID { get; private set; }

    public void Initialize()
    {
        distantIndicator.Object.Active = nearIndicator.Object.Active = inventoryTargetIndicator.Object.Active = rewriteTargetIndicator.Object.Active = nameSlip.Object.Active = false;
        SetState(HotspotSensorState.Hidden);
        (useIcon, targetIcon, rewriteIcon, farIcon) = (nearIndicator.Sprite, inventoryTargetIndicator.Sprite, rewriteTargetIndicator.Sprite, distantIndicator.Sprite);
        farSize = distantIndicator.Rect.Size;
        if (ZyrelUI.IsZoomed) Transform.LocalScale = new(ZoomedScale, ZoomedScale, 1);
        if (ring is not null) Start(ZyrelTweenHelper.AniRotation(ring, RingSpeed));
    }

    /// <summary>Makes this the marker of a hotspot, with the picture of what can be done there.</summary>
    public void FollowHotspot(Hotspot hotspot)
    {
        ID = hotspot.Object.Id;
        SetFollowObject(hotspot);
        hotspotLabel?.Words = hotspot.Label;
        useIcon = hotspot.FirstUse?.Icon?.Marker ?? useIcon;
        RefreshIcons();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        WhileEnabled(() => ZyrelUI.OnKeyNamesChange += RefreshIcons, () => ZyrelUI.OnKeyNamesChange -= RefreshIcons);
    }

    /// <summary>Whoever holds a pad sees the button to press instead of what it does.</summary>
    private void RefreshIcons()
    {
        var buttons = ZData.Config.buttonIconConfig;
        var button = ZyrelUI.IsController && ZyrelInput.IsController && buttons.GetVariationGroup(IconTipVariationGroup.KeyHotspot) is { } group
            ? buttons.GetInfo(group.activeKey)?.icon : null;
        nearIndicator.Sprite = button ?? useIcon;
        inventoryTargetIndicator.Sprite = button ?? targetIcon;
        rewriteTargetIndicator.Sprite = button ?? rewriteIcon;
        // Once is enough.
        nameSlip.Object.GetBelow<ButtonIconTip>(withInactive: true)?.SetActive(button is null);
    }

    public void SetState(HotspotSensorState shown)
    {
        if (state == shown) return;
        state = shown;
        ShowFar();
        PopupIndicator(nearIndicator.Rect, routineNear, shown == HotspotSensorState.Active, prePopupWait);
    }

    public void ToggleTargetIndicator(bool on)
    {
        if (isTarget == on) return;
        isTarget = on;
        if (on) ZyrelSoundManager.TriggerSound("event_focus");
        PopupIndicator(inventoryTargetIndicator.Rect, routineTargetInv, on);
    }

    public void ToggleRewriteIndicator(bool on)
    {
        if (isRewrite == on) return;
        isRewrite = on;
        if (on) ZyrelSoundManager.TriggerSound("event_focus");
        PopupIndicator(rewriteTargetIndicator.Rect, routineTargetRewrite, on);
    }

    /// <summary>The diamonds have blue hearts then. What was put in waits under a butterfly to be looked at.</summary>
    public void ShowRewriting(bool rewrite, bool isChanged)
    {
        isInPast = rewrite;
        distantIndicator.Sprite = rewrite ? rewriteFarIcon : isChanged ? changedIcon : farIcon;
    }

    /// <summary>Beats like a heart, for whoever has looked for it in vain.</summary>
    public void Beat(bool beats)
    {
        if (!beats && !isBeating) return;
        isBeating = beats;
        distantIndicator.Rect.Size = farSize * (beats ? 1 + BeatWidth * MathF.Pow(MathF.Sin(MathF.PI * (float)(Clock.Time % BeatTime) / BeatTime), 2) : 1);
    }

    public void ShowHotspotLabel(bool show)
    {
        if (saysName == show) return;
        saysName = show;
        // No other marker may lie on the name.
        if (show) Object.SiblingIndex = Object.Parent!.GetAllBelow<HotspotSensorUI>().Count - 1;
        PopupIndicator(nameSlip, coHotspotLabel, show, prePopupWait);
    }

    private void ShowFar() => PopupIndicator(distantIndicator.Rect, routineFar, state != HotspotSensorState.Hidden && !isCovered, prePopupWait);

    public bool HasAnyIndicatorVisible() =>
        distantIndicator.Object.Active || nearIndicator.Object.Active || inventoryTargetIndicator.Object.Active || rewriteTargetIndicator.Object.Active;

    private void PopupIndicator(Rectangle indicator, RoutineStub stub, bool popup, float? wait = null) =>
        stub.Start(AnimatedPopupRoutine(indicator, popup, popup ? wait : null), this);

    private IEnumerator AnimatedPopupRoutine(Rectangle indicator, bool popup, float? wait)
    {
        // What was on its way out only has to grow again.
        if (indicator.Object.Active == popup)
        {
            indicator.LocalScale = Vector3.One;
            yield break;
        }
        if (wait is { } seconds) yield return RoutineYields.WaitForSeconds(seconds);
        indicator.Object.Active = true;
        // On which side there is room depends on how long it is.
        if (indicator == nameSlip) Layout.Rebuild(nameSlip.Object);
        RefreshPosition();
        yield return ZyrelCommonPopupTweener.TweenPopupRoutine(indicator, popup, null);
        indicator.Object.Active = popup;
    }
}
