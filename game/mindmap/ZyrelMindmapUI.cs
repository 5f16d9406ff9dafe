namespace Zyrel;

/// <summary>The screen of one mind map: what happened hangs on a line, and what belongs together is laid together on a mat.</summary>
public sealed partial class ZyrelMindmapUI : Component, IThinkingScreen
{
    /// <summary>Every guide is told once in a game; 0 for none.</summary>
    public int firstEndGuideGroup;
    public int firstChaosGuideGroup;

    public ZyrelMindmapGrid grid;
    public ZyrelMindmapShelf shelf;

    /// <summary>The map's own question, and below it the quest of the hour that it is about.</summary>
    public Text titleText;
    public Text questText;
    public Button closeButton;
    public Template helpTemplate;

    private readonly RoutineStub writing = new();
    private ZyrelMindMap refMap;
    private ZyrelMindMap_Save refSave;
    private ZyrelVoidDelegate? closeDelegate;

    [Runtime] public bool HasUnsavedChanges { get; set; }

    /// <summary>While it is locked, nothing on the screen answers: neither cards nor buttons nor keys.</summary>
    public CanvasGroup canvasGroup => field ??= Object.GetOrAdd<CanvasGroup>();

    public void Open(IThinkingTopic? topic, ZyrelVoidDelegate onClosed)
    {
        refMap = (ZyrelMindMap)topic!;
        refSave = ZData.Save.mindmapSave.Get(refMap.id, autoCreate: true)!;
        closeDelegate = onClosed;
        infoCard.IsChaosStyle = infoCardTarget.IsChaosStyle = refMap.isChaosMode;
        titleText.Words = refMap.name;
        questText.Words = refMap.refStage.StageInfo?.questChain.GetStartEvent()?.ExtraText ?? "";
        var gifts = refMap.TryAutoGetQEDButterflyEffectUnlockChainNodes().ToList();
        var late = refSave.Follow().FindAll(IsToldLater);
        // Whoever left in the middle of the celebration is told now, wherever it lies.
        if (FindUnexplained() is { } missed && !late.Contains(missed.id)) late.Add(missed.id);
        shelf.InitWithMap(refMap, refSave);
        grid.InitWithMap(refMap, refSave);
        foreach (var id in late)
        {
            Log.Info($"NewUnlockedDerivedNodeOnOpen:#{id}");
            grid.SetShown(id, false);
        }
        // Noted at once: whoever closes the game at the board has seen it, too.
        HasUnsavedChanges |= refSave.HasNewNode;
        ZyrelUnreadHelper.MarkMindmapAsRead(refMap.id);
        ForgetInfo();
        RefreshInputMethod();
        entrance.Animate(isComing: true, () => Start(TellNews(gifts, late)));
    }

    [Callable]
    public void OnClickClose()
    {
        if (!canvasGroup.Interactable) return;
        var isHolding = shelf.IsHolding || grid.IsHolding;
        LetGo();
        // X goes back while the mouse still pulls. That wants the card back, and not the board gone.
        if (isHolding) return;
        this.SaveChanges();
        entrance.Animate(isComing: false, closeDelegate);
    }

    [Callable]
    public void OnClickHelp()
    {
        if (canvasGroup.Interactable) helpTemplate.Make(Object);
    }

    protected override void OnCreate()
    {
        shelf.onHoverNode = id =>
        {
            if (!grid.IsHolding) OnHoverNode(id);
        };
        // A card off the line is carried over others, which stay quiet. What is looked at on the line does not end with something on the mat.
        grid.onHoverNode = id =>
        {
            if (id == 0 && !grid.IsHolding) id = shelf.EnumeratePieces().FirstOrDefault(static piece => piece.IsLookedAt)?.ID ?? 0;
            if (!shelf.IsHolding && id != lastHoverId) OnHoverNode(id);
        };
        grid.onKeyLockInfoMatch = OnKeyLockInfoMatch;
        grid.onDrop = OnDrop;
        grid.onQEDNodeJump = OnQEDJump;
        shelf.onCarry = OnCarryFromShelf;
        shelf.clusterDropDelegate = OnShelfClusterDrop;
        shelfLayer.Navi.SetOnSelectedDelegate(ExplainLine);
        WhileEnabled(() => ZyrelUI.OnInputMethodChange += RefreshInputMethod, () => ZyrelUI.OnInputMethodChange -= RefreshInputMethod);
    }

    /// <summary>The game may be closed while the hand has not been still yet.</summary>
    protected override void OnDestroy() => this.SaveChanges();

    private void OnCarryFromShelf(ZyrelMindmapPieceCluster? hand, Vector2 pixel)
    {
        var cell = grid.GetXYOnScreen(pixel);
        grid.Preview(grid.IsXYInDropSafeArea(cell) ? hand : null, cell);
    }

    private void OnShelfClusterDrop(int card, Vector2 pixel)
    {
        var cell = grid.GetXYOnScreen(pixel);
        var isOnMat = grid.IsXYInDropSafeArea(cell);
        Log.Info($"Drop in grid: {isOnMat}");
        if (!isOnMat) return;
        var laid = refSave.Place(card, cell);
        grid.Refresh();
        // What a finger took can still be read, and stays lit as long.
        if (ZyrelUI.IsTouch) grid.GetPiece(card)?.NotifyHover(true);
        OnDrop(laid);
    }

    /// <summary>Writes the board down when the player's hand has been still for a moment, for then a late picture disturbs nobody.</summary>
    private void NoteChange()
    {
        HasUnsavedChanges = true;
        writing.Start(ZyrelTweenHelper.WaitBeforeRoutine(1, this.SaveChanges), this);
    }
}
