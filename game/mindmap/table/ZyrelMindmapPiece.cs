namespace Zyrel;

/// <summary>A card of a mind map, as it lies on the board, hangs on the line or is shown on a sheet.</summary>
public sealed partial class ZyrelMindmapPiece : HoverableUI, IPointerDrag, IPointerClick
{
    /// <summary>How far a card rises when it is taken up.</summary>
    private static readonly Vector2 lifted = new(-5, 15);
    private static readonly Vector2 framedPicture = new(124, 144);
    private static readonly Vector2 wholePicture = new(176, 200);

    /// <summary>All that is drawn of the card; it rises, while the card itself stays where the hand is.</summary>
    public Rectangle look;
    public Image icon;

    /// <summary>How much larger than on stamps the pictures of events are shown here.</summary>
    public int enlargement = 2;
    public Image? selectedCursor;
    public Rectangle? clickableMark;

    // The sheet or frame of each kind. Keys and locks may be nothing but their picture.
    public Image eventNode;
    public Image startNode;
    public Image inferNode;
    public Image qedNode;
    public Image tipNode;
    public Image? lockNode;
    public Image? keyNode;
    public Image? keyorlockNode;
    public Image? monsoonNode;
    public Image? crayon;
    public Image flippedNode;

    public Image shadowGrab;
    public Rectangle glowBlue;
    public Image? shine;
    public Rectangle glowRed;
    public CanvasGroup glowFlash;

    /// <summary>The number of the node that it shows.</summary>
    public int ID => refNode.id;

    /// <summary>Where it lies in its group.</summary>
    [Runtime] public ZyrelMindmapXY Cell { get; set; }
    public bool IsChaosStyle { get; private set; }
    [Runtime] public ZyrelMindNode refNode { get; private set; }
    [Runtime] public bool IsFlipped { get; private set; }
    [Runtime] public bool isClickable { get; private set; }

    /// <summary>From whom the player takes it. A card that is only shown has nobody.</summary>
    [Runtime] public ICardHolder? holder { get; set; }
    [Runtime] public ZyrelVoidDelegate? onClick { get; set; }

    public CanvasGroup canvasGroup => field ??= Object.GetOrAdd<CanvasGroup>();

    /// <param name="isChaosStyle">Dunvey has gone over it with a crayon.</param>
    public void SetNode(ZyrelMindNode node, bool isChaosStyle = false)
    {
        (refNode, IsChaosStyle) = (node, isChaosStyle);
        Show(eventNode, node.IsEvent);
        Show(startNode, node.IsStartNode);
        Show(inferNode, node.IsInfer);
        Show(qedNode, node.IsQED);
        Show(tipNode, node.IsTip);
        Show(lockNode, node.IsLock && !IsChaosStyle);
        Show(keyNode, node.IsKey && !IsChaosStyle);
        Show(keyorlockNode, node.IsKeyOrLock && IsChaosStyle);
        Show(monsoonNode, node.IsQED && IsChaosStyle);
        Show(crayon, !node.IsKeyOrLock && !node.IsQED && IsChaosStyle);
        SetIcon(node.extra.icon);
        SetFlipped(false);
        isClickable = node.IsQED;
    }

    /// <summary>Lays the card on its face, or turns it up again.</summary>
    public void SetFlipped(bool flip)
    {
        (IsFlipped, isClickable) = (flip, false);
        Show(flippedNode, flip);
        // The cursor promises a card in hand.
        Get<CursorOver>()?.Enabled = !flip;
        icon.Enabled = !flip && icon.Sprite is not null;
    }

    /// <summary>Pictures of events fill the frame. All others are drawn as large as the card.</summary>
    public void SetIcon(Sprite? sprite)
    {
        var isFramed = refNode.IsEvent || refNode.IsQED;
        icon.Sprite = isFramed && sprite is not null ? Assets.Get<Sprite>($"{sprite.Key}@{enlargement}") : sprite;
        icon.Enabled = sprite is not null;
        icon.Get<HexagonPicture>()!.Enabled = isFramed;
        icon.Rect.Size = isFramed ? framedPicture : wholePicture;
    }

    public void SetClickable(bool clickable) => isClickable = clickable;
    public void SetBlueGlow(bool glow) => Show(glowBlue, glow);

    /// <summary>A question and an answer lie over one another: light falls through the hole.</summary>
    public void SetMatch(bool match)
    {
        SetBlueGlow(match || shadowGrab.Object.Active);
        Show(shine, match && refNode.IsLock && !IsChaosStyle);
    }

    public void SetOverlap(bool isOverlapping) => Show(glowRed, isOverlapping);

    /// <summary>What is held rises. A question or an answer in hand shines: it looks for its other half.</summary>
    public void SetGrab(bool isHeld)
    {
        Show(shadowGrab, isHeld);
        look.Anchored = isHeld ? lifted : Vector2.Zero;
        SetBlueGlow(isHeld && refNode.IsKeyOrLock);
    }

    public override void DoHover(bool isIn)
    {
        base.DoHover(isIn);
        Show(selectedCursor, isIn);
        // Dunvey's conclusions lead nowhere.
        Show(clickableMark, isIn && isClickable && !IsChaosStyle);
    }

    public void OnPointerClick(Pointer pointer)
    {
        if (IsInteractable) onClick?.Invoke();
    }

    /// <summary>Locked cards are told of drags as well. Whoever takes one counts from the press, or the card would lag behind the hand.</summary>
    public void OnBeginDrag(Pointer pointer)
    {
        if (holder is null || IsFlipped || !IsInteractable) return;
        // A finger has not looked at it yet, and a quick hand is past it already.
        NotifyHover(true);
        holder.Take(this, pointer.PressPosition);
    }

    public void OnDrag(Pointer pointer) => holder?.Carry(pointer.Position);

    /// <summary>Whoever pulls too quickly for the card is past it all the while, and would never leave it.</summary>
    public void OnEndDrag(Pointer pointer)
    {
        if (pointer.Over?.IsWithin(Object) != true) OnPointerExit(pointer);
        holder?.LetGo(isCancelled: false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Initialize();
    }

    private static void Show(Component? part, bool isShown) => part?.Object.Active = isShown;
    private static void Show(Rectangle? part, bool isShown) => part?.Object.Active = isShown;
}
