namespace Zyrel;

/// <summary>The title of something that was found out. The rest is said when somebody looks at it.</summary>
public sealed class ClueNote : HoverableUI
{
    private Text titleText;

    [Runtime] public int LocalID { get; set; }
    [Runtime] public string TipString { get; set; } = "";

    public override void Initialize()
    {
        base.Initialize();
        titleText = Object.GetBelow<Text>(withInactive: true)!;
    }

    public void SetClueTitle(string title) => titleText.Words = title;
}

/// <summary>All that was found out in this stage.</summary>
public sealed class ClueNoteContainer : Component
{
    private readonly List<ClueNote> clueNotes = [];
    private readonly RoutineStub showingOrHiding = new();
    private TooltipBox? clueTooltipInstance;
    private ClueNote? hoveringNote;
    private bool isTooltipActive;

    public Template clueNoteTemplate;
    public Template clueTooltipTemplate;
    public SceneObject clueNoteLayoutPanel;

    /// <summary>Shows with which key the notes are read, once there are any.</summary>
    public SceneObject keyPlace;

    /// <summary>In seconds, so that a pointer on its way elsewhere opens nothing.</summary>
    public float activateTooltipDelay = 0.02f;
    public float deactivateTooltipDelay = 0.02f;

    public ClueNote? GetClueNote(int localID) => clueNotes.Find(note => note.LocalID == localID);
    public bool HasClueNote(int localID) => GetClueNote(localID) is not null;
    public bool HasAnyClueNote => clueNotes.Count > 0;

    /// <summary>Where the open tip lies on another canvas; empty while there is none.</summary>
    public Area TipOn(Canvas canvas) =>
        clueTooltipInstance is { Object: { ActiveInTree: true, Rect.ScreenArea: var tip } } ? new(tip.Min / canvas.Scale, tip.Size / canvas.Scale) : default;

    /// <summary>Has the keys and pads while they go from note to note.</summary>
    private Layer Layer => Get<Layer>()!;

    public void Read()
    {
        Layer.Navi.SetCandidates(clueNotes);
        Layer.Enabled = true;
    }

    /// <remarks>When a stage is left, the layer goes first.</remarks>
    [Callable]
    public void StopReading() => Get<Layer>()?.Enabled = false;

    public void AddClueNote(string clueTitle, string clueTip, int localID)
    {
        var note = clueNoteTemplate.Make<ClueNote>(clueNoteLayoutPanel);
        note.Initialize();
        note.SetClueTitle(clueTitle);
        (note.TipString, note.LocalID) = (clueTip, localID);
        note.SetHoverDelegate(OnHoverClueNote);
        clueNotes.Add(note);
        keyPlace.Active = true;
    }

    public void ClearClueNotes()
    {
        DeactivateClueTip();
        showingOrHiding.Stop(this);
        hoveringNote = null;
        foreach (var note in clueNotes) note.Object.Destroy();
        clueNotes.Clear();
        keyPlace.Active = false;
    }

    /// <summary>A pointer reads them where they are. The key lies beside those for walking, so it leads back as well.</summary>
    protected override void OnUpdate()
    {
        if (!ZyrelUI.IsController || Layer.Takes(ZyrelInput.clues || ZyrelInput.confirm)) StopReading();
    }

    /// <summary>The tip does not come back with the HUD, and nobody reads on then.</summary>
    protected override void OnDisable() => DeactivateClueTip();

    private void DeactivateClueTip()
    {
        StopReading();
        isTooltipActive = false;
        clueTooltipInstance?.SetActive(false);
    }

    /// <summary>Once the tip is open, it goes from note to note without delay.</summary>
    private void OnHoverClueNote(HoverableUI sender, bool hoverIn)
    {
        if (!hoverIn && sender != hoveringNote) return;
        hoveringNote = hoverIn ? (ClueNote)sender : null;
        if (hoverIn && isTooltipActive)
        {
            showingOrHiding.Stop(this);
            AttachTooltip();
        }
        else if (hoverIn) After(activateTooltipDelay, AttachTooltip);
        else if (!isTooltipActive) showingOrHiding.Stop(this);
        else After(deactivateTooltipDelay, () =>
        {
            isTooltipActive = false;
            clueTooltipInstance!.AnimatedDeactivate();
        });
    }

    private void After(float seconds, ZyrelVoidDelegate act) => showingOrHiding.Start(ZyrelTweenHelper.WaitBeforeRoutine(seconds, act), this);

    private void AttachTooltip()
    {
        if (hoveringNote is not { } note) return;
        isTooltipActive = true;
        var tip = clueTooltipInstance ??= clueTooltipTemplate.Make<TooltipBox>(Object);
        tip.Initialize();
        tip.SetActive(true);
        tip.SetText(note.TipString, animatePopup: true);
        tip.SetAnchoredPosition(note.GetAnchoredPosition() - new Vector2(0, note.rectTransform.Height));
    }
}
