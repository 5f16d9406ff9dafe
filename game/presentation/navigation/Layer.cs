namespace Zyrel;

/// <summary>Makes its object a screen: while it is on, keys and pads are for it. When it goes, everything is as it was before.</summary>
/// <remarks>A <see cref="ZyrelUINaviGroup"/> beside it says what can be selected and which screen comes first. Without one, every control below it can.</remarks>
public sealed class Layer : Component
{
    private ZyrelUINaviGroup? navi;
    private bool wasDark;

    /// <summary>Holds the scene behind it still.</summary>
    public bool stopsPlay;

    /// <summary>What the "back" button does here. Without it, the button may open the menu.</summary>
    public Event onBack = new();

    /// <summary>Takes the way back away for a while.</summary>
    [Runtime] public bool IsBackLocked { get; set; }

    public ZyrelUINaviGroup Navi => navi ??= Get<ZyrelUINaviGroup>() ?? Object.Add<ZyrelUINaviGroup>(group =>
    {
        (group.key, group.priority) = (Object.Name, ZyrelUINaviGroup.Priority_AddLayer);
        group.alwaysSelects = group.offersAll = true;
        group.inputTips = "Confirm:$<Btip-Confirm>/Move:$<Btip-Select>";
    });

    /// <summary>Whether keys and pads are for this screen now. A locked one does not act on them.</summary>
    public bool Leads => IsActive && Navi.IsActiveGroup && CanvasGroup.LetUse(Object);

    /// <summary>Whether this press is for this screen. If so, nobody else acts on it: <c>if (layer.Takes(ZyrelInput.switchL)) TurnPage();</c></summary>
    public bool Takes(bool isPressed) => isPressed && Leads && ZyrelInput.Take(this);

    /// <summary>Takes the screen away until somebody switches its object on again.</summary>
    [Callable]
    public void PutAway() => Object.Active = false;

    /// <summary>For whoever clicks beside the screen.</summary>
    [Callable]
    public void GoBack()
    {
        if (HasWayBack) onBack.Invoke();
    }

    protected override void OnEnable()
    {
        Navi.CanGoBack = HasWayBack;
        Navi.SetActive(true);
        // What is behind it still leads in this frame, and would open something below it for whoever presses two things at once.
        ZyrelInput.MarkConsumed();
        if (stopsPlay) FrameworkEventHandler.SetFrameworkSystem(false, cause: this);
    }

    protected override void OnDisable()
    {
        Navi.SetActive(false);
        if (stopsPlay) FrameworkEventHandler.SetFrameworkSystem(true, cause: this);
    }

    /// <summary>Runs after the screen itself, which may want a press for something nearer.</summary>
    protected override void OnUpdate()
    {
        Navi.CanGoBack = HasWayBack;
        if (HasWayBack && Takes(ZyrelInput.cancel)) onBack.Invoke();
        // Whoever confirms in vain, since nothing is lit, sees what there is to confirm. Where nothing is left to do, they go on.
        else if (wasDark && !ZyrelInput.IsConsumed && Navi is { IsNothingSelected: true, selectables.Count: > 0 } && Takes(ZyrelInput.confirm))
        {
            Navi.SelectFirstSelectable();
            if (Navi.WayOn is { } wayOn && Navi.LocalSelected == wayOn) UIEvents.Submit(wayOn.Object);
        }
        wasDark = Navi.IsNothingSelected;
    }

    private bool HasWayBack => !IsBackLocked && onBack.HasListeners;
}
