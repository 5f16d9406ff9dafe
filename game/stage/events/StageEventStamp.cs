namespace Zyrel;

/// <summary>An event as a stamp. It knows nothing of the story: whoever shows it says what lies on it, and calls <see cref="SetType"/> first.</summary>
public sealed partial class StageEventStamp : HoverableUI
{
    public enum StampType { Event, ButterflyEffect, Quest, QuestStart, QuestComplete, QuestFailed }

    /// <summary>The face of the card, with all that lies on it.</summary>
    public Rectangle offsetRoot;

    public Image board_Event_Inlay;
    public Image board_Event_Stack;
    public Image board_Quest_Inlay;
    public Image board_Quest_Stack;
    public Image board_Ready;
    public Image board_Win;
    public Image board_Lose;
    public Image board_Back;
    public Image board_Back_Event;
    public Image? board_Back_Event_Unavailable;

    public Image icon;
    public Image butterfly;

    /// <summary>Opens the events that led to this one. Only some cards have such a story.</summary>
    public Button effectButton;

    private StampType stampType;
    private EventStampIconStyle iconStyle;
    private bool isFlipped;

    /// <summary>The event's number. No two neighbours are stuck on equally straight.</summary>
    [Runtime]
    public int ID
    {
        get;
        set
        {
            field = value;
            offsetRoot.Angle = value * 7 % 5 * 0.7f - 1.4f;
        }
    }

    [Runtime] public bool IsInference { get; set; }

    /// <summary>Says that the card can be picked, and turns it over to its other options. Only cards to choose from have one.</summary>
    [Runtime] public ZyrelDraftEventPickMark? PickMark { get; set; }
    [Runtime] public ZyrelVoidDelegate? clickDelegate { get; set; }

    public CanvasGroup canvasGroup => field ??= Get<CanvasGroup>()!;
    public bool IsEventStyle => stampType is StampType.Event or StampType.ButterflyEffect;
    public bool IsStampTypeQuestStart => stampType == StampType.QuestStart;

    /// <summary>Whether the small card beside another one tells what came before it, or what became of it.</summary>
    public bool IsExtraStampBefore => stampType is StampType.ButterflyEffect or StampType.QuestStart;
    public bool IsExtraStampAfter => stampType is StampType.QuestComplete or StampType.QuestFailed;

    /// <summary>A press on the card opens what led to it. Where nobody would answer, the press is for the screen.</summary>
    public bool IsEffectButtonEnabled => effectButton.Enabled;

    public void SetType(StampType type, EventStampIconStyle style)
    {
        (stampType, iconStyle) = (type, style);
        RefreshBoard();
        SetFlipped(false, false);
        SetGlow(false);
        SetCoverGlow(false);
        SetOverriddenBackboardCount(0, -1);
    }

    public void SetIcon(Sprite? sprite)
    {
        icon.Sprite = sprite;
        // A card without its picture would flash white.
        sprite?.Finish();
        icon.Enabled = sprite is not null && HasPicture;
    }

    /// <summary>Lays the card on its face, or takes it up again. What lay on it then only comes back with its type.</summary>
    public void SetFlipped(bool isFlipped, bool isUnavailable)
    {
        if (isFlipped)
        {
            SetGlow(false);
            Show(butterfly, false);
            foreach (var front in (Image[])[board_Event_Inlay, board_Event_Stack, board_Quest_Inlay, board_Quest_Stack, board_Ready, board_Win, board_Lose]) Show(front, false);
        }
        this.isFlipped = isFlipped;
        var showsLock = isUnavailable && board_Back_Event_Unavailable is not null;
        Show(board_Back, isFlipped && !IsEventStyle);
        Show(board_Back_Event, isFlipped && IsEventStyle && !showsLock);
        Show(board_Back_Event_Unavailable, isFlipped && IsEventStyle && showsLock);
        SetUnrevealedTagType(isUnavailable);
        Show(icon, !isFlipped);
    }

    public void SetClickDelegate(ZyrelVoidDelegate? callback)
    {
        clickDelegate = callback;
        RefreshEffectButton();
    }

    /// <summary>For cards that are picked, whatever they tell. Their type and a new answer to presses set it anew.</summary>
    public void SetEffectButtonEnabled(bool isEnabled) => effectButton.Enabled = isEnabled;

    public void OnClickEffectButton() => clickDelegate?.Invoke();

    protected override void OnCreate()
    {
        base.OnCreate();
        Initialize();
        effectButton.OnClick.Add(OnClickEffectButton);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        belowStamp?.Object.Destroy();
        aboveStamp?.Object.Destroy();
    }

    private bool HasPicture => stampType <= StampType.Quest;

    private void RefreshBoard()
    {
        var (isInlay, isQuest) = (iconStyle == EventStampIconStyle.Inlay, stampType == StampType.Quest);
        Show(board_Event_Inlay, IsEventStyle && isInlay);
        Show(board_Event_Stack, IsEventStyle && !isInlay);
        Show(board_Quest_Inlay, isQuest && isInlay);
        Show(board_Quest_Stack, isQuest && !isInlay);
        Show(board_Ready, stampType == StampType.QuestStart);
        Show(board_Win, stampType == StampType.QuestComplete);
        Show(board_Lose, stampType == StampType.QuestFailed);
        Show(butterfly, stampType == StampType.ButterflyEffect);
        icon.Enabled = HasPicture && icon.Sprite is not null;
        RefreshEffectButton();
    }

    private void RefreshEffectButton() => effectButton.Enabled = stampType == StampType.ButterflyEffect && clickDelegate is not null;

    private static void Show(Component? part, bool isShown) => part?.Object.Active = isShown;
}
