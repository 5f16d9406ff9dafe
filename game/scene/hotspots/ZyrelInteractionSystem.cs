namespace Zyrel;

/// <summary>Decides in every frame what a click or the confirm button would use, and uses it.</summary>
public sealed partial class ZyrelInteractionSystem : Component
{
    /// <summary>How hotspots are found: under the mouse, by nearness and taps, or the nearest one.</summary>
    public enum HotspotDetectionMode { Hover, Distance, FocusNearest }

    /// <summary>Whether the scene can be used at all.</summary>
    public enum SystemState { Default, RewriteMode, Disabled }

    /// <summary>What keys and pads choose hotspots for.</summary>
    public enum NaviGroupMode { None, UseItem, Rewrite }

    public string HotspotLayerName = Layers.Default;

    /// <summary>A marker appears nearer than "in" and goes away farther than "out", so that none flickers.</summary>
    public float radiusVisibleOut = 6;
    public float radiusVisibleIn = 5;

    /// <summary>The same for being close enough to be tapped.</summary>
    public float radiusActiveOut = 3;
    public float radiusActiveIn = 2;

    /// <summary>The most markers that are shown at once.</summary>
    public int maxDetectedHotspotCount = 6;

    /// <summary>Taken as the whole screen.</summary>
    public float radiusApproximateFullscreen = 6;

    /// <summary>How near a thing has to be for keys and pads to use it.</summary>
    public float radiusActiveController = 2;

    /// <summary>Makes all of these larger or smaller.</summary>
    public float radiusMultiplier = 1;

    /// <summary>For so many seconds after a talk a press is still taken for one that goes on in it.</summary>
    private const float LastWords = 0.35f;

    private HotspotDetectionMode detectionMode;
    private int hotspotLayerMask;

    /// <summary>The hotspot that the button went down on, as long as the pointer stays there.</summary>
    private Hotspot? hotspotOnPress;
    private double lastWordsEnd;

    /// <summary>While set, whoever is played has no hand free.</summary>
    [Runtime] public bool isInteractionRestricted { get; set; }

    /// <summary>Set while a minigame lies over the scene.</summary>
    [Runtime] public bool isInMinigame { get; set; }

    [Runtime] public SystemState systemState { get; set; }

    /// <summary>The past is open.</summary>
    public bool IsRewriting => systemState == SystemState.RewriteMode;

    /// <summary>Told which thing is held down while the past is rewritten, and with null that it is let go.</summary>
    [Runtime] public ZyrelFrameworkHotspotDelegate? selectRewriteTargetDelegate { get; set; }

    // The distances as they count.
    private float rVout => radiusVisibleOut * radiusMultiplier;
    private float rVin => radiusVisibleIn * radiusMultiplier;
    private float rAout => radiusActiveOut * radiusMultiplier;
    private float rAin => radiusActiveIn * radiusMultiplier;
    private float rFull => radiusApproximateFullscreen * radiusMultiplier;
    private float rAcon => radiusActiveController * radiusMultiplier;

    private static InventoryItem? SelectedItem => Inventory.Selected;
    private static bool HasSelectedSelfUsableItem => ZyrelInventoryBar.CheckInvItemSelfUsableInCurrentStage(SelectedItem);

    /// <summary>An item that wants something to be used on.</summary>
    private static bool HasItemInHand => SelectedItem is not null && !HasSelectedSelfUsableItem;

    /// <summary>Ends what people say to themselves while the player walks about.</summary>
    public static void StopAutoDialogues()
    {
        ZActionListTag.StopActionListsByTag(ZActionListTag.ZALTag.AutoDialogue);
        DialogueUIZyrel.Current?.ResetAllAutoBubbles();
    }

    protected override void OnCreate()
    {
        hotspotLayerMask = Layers.Mask(HotspotLayerName);
        filter = Get<ZyrelHotspotFilter>();
        navi = Object.Add<ZyrelUINaviGroup>(group => (group.key, group.priority, group.alwaysSelects) = ("Hotspots", 21, true));
        WhileEnabled(() => ZyrelUI.OnInputMethodChange += OnInputMethodChange, () => ZyrelUI.OnInputMethodChange -= OnInputMethodChange);
        InitMode();
    }

    protected override void OnDisable() => PlayerCursor.SelectedIcon = PlayerCursor.NoIcon;

    protected override void OnLateUpdate()
    {
        InitMode();
        if (!StateHandler.InGameplay)
        {
            lastWordsEnd = Clock.Time + LastWords;
            // What was clicked has had its turn.
            if (lastClick.Thing is not null) lastClick = default;
        }
        if (systemState == SystemState.Disabled) return;
        if (IsRewriting)
        {
            UpdateRewriting();
            return;
        }
        // News may come while the player still thinks of what an item is for. The keys are for them first.
        if (naviGroupMode == NaviGroupMode.UseItem) navi.SetActive(StateHandler.InteractionIsOn);
        DetectHotspots(Player.Current?.Transform);
        UpdateSensorUI(Hotspot.Active);
        HandleInteractionWithHotspot(Hotspot.Active);
    }

    private void InitMode()
    {
        detectionMode = (HotspotDetectionMode)ZyrelUI.ZyrelInputMethod;
        Hotspot.Active = null;
        PlayerCursor.SelectedIcon = PlayerCursor.NoIcon;
    }

    /// <summary>Keys go on from what the mouse is on. What it has taken in hand they use there by "confirm", and else put back. The key that does so does nothing else.</summary>
    private void OnInputMethodChange()
    {
        var isFromMouse = ZyrelUI.IsController && detectionMode == HotspotDetectionMode.Hover;
        lastLit = isFromMouse ? GetRaycastingHotspot() : null;
        // Below a mouse that still lies where it has clicked, the camera may have brought something else since. What was clicked is still meant.
        if (isFromMouse && !IsRewriting && IsWhereItClicked)
            lastLit = lastClick.Thing.Alive() is { } clicked && CanBeUsedNow(clicked) ? clicked : null;
        var wasHolding = SelectedItem is not null;
        if (wasHolding && lastLit is not null && ZyrelInput.confirm) Use(lastLit, useItem: true, usesItself: false);
        // An item that the mouse has only lifted stays lifted for "confirm", which takes it.
        SetNaviGroupMode(naviGroupMode, cancelInvBarFocusIfNone: wasHolding || !isFromMouse || !ZyrelInput.confirm);
        if (wasHolding && SelectedItem is null) ZyrelInput.MarkConsumed();
    }
}
