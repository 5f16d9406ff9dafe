using System.Collections;

namespace Zyrel;

/// <summary>The small board with the tips of a stage. It opens when there is a new one, and closes again by itself.</summary>
public sealed partial class TutorialNoteContainer : Component
{
    private const float AutocloseTime = 10;

    /// <summary>Nobody reads a tip in less.</summary>
    private const float ReadingTime = 1.5f;

    private readonly RoutineStub popRoutine = new();
    private readonly RoutineStub autocloseRoutine = new();
    private readonly List<TutorialNote> notes = [];
    private TextPaper paper;
    private TutorialNote? lastSetObjective;
    private int currentIndex;
    private double toldAt;

    public Rectangle noteBoard;
    public Text noteText;
    public Button prevButton;
    public Button nextButton;

    /// <summary>Opens and closes the board, once there is a tip.</summary>
    public Button trayIcon;

    /// <summary>Says which button opens the board, and which one shows the next tip on it.</summary>
    public ButtonIconTip? trayIconTip;
    public ButtonIconTip? optionalSwitchButtonTipIcon;

    /// <summary>The ink of most tips, and of those that told what to do before.</summary>
    public Color ink = Color.Parse("#1E2A36")!.Value;
    public Color oldInk = Color.Parse("#6B5C48")!.Value;

    [Runtime] public bool IsOpen { get; private set; }

    /// <summary>A tip has come that the player has not seen yet.</summary>
    [Runtime] public bool HasNewNote { get; private set; }

    /// <summary>Whether the confirm button shows the next tip. Whoever stands before something uses it instead, and a screen in front has it for itself.</summary>
    public bool IsPagedByButton =>
        IsOpen && notes.Count > 1 && StateHandler.InteractionIsOn && FrameworkEventHandler.Instance?.InteractionSystem?.GetNearestActiveHotspot() is null;

    /// <summary>Whether this is what the player is to do now.</summary>
    public bool IsObjective(TutorialNote note) => lastSetObjective == note;

    /// <summary>Where the board lies on another canvas; empty while it is closed.</summary>
    public Area BoardOn(Canvas canvas) =>
        noteBoard is { Object.ActiveInTree: true, ScreenArea: var board } ? new(board.Min / canvas.Scale, board.Size / canvas.Scale) : default;

    public void Clear()
    {
        notes.Clear();
        (lastSetObjective, currentIndex, HasNewNote, IsOpen) = (null, 0, false, false);
        noteBoard.Object.Active = trayIcon.Object.Active = false;
    }

    public void AddNote(TutorialNote note, bool isNew)
    {
        if (isNew && note.alwaysPopup) lastSetObjective = note;
        HasNewNote |= isNew;
        if (!notes.Contains(note)) notes.Add(note);
        trayIcon.Object.Active = true;
        // What there was to do on an earlier visit waits among the others, and is not told as if it were so now.
        ShowNote(!note.alwaysPopup || IsObjective(note) ? notes.IndexOf(note) : currentIndex);
    }

    public void ToggleNoteBoard(bool open)
    {
        // The next tip may come while the board is still open.
        if (open && HasNewNote)
        {
            ZyrelSoundManager.TriggerSound("hint");
            toldAt = Clock.Time;
        }
        HasNewNote &= !open;
        if (IsOpen == open || open && notes.Count == 0) return;
        IsOpen = open;
        noteBoard.Object.Active = true;
        popRoutine.Start(ZyrelCommonPopupTweener.TweenPopupRoutine(noteBoard, open, () => noteBoard.Object.Active = IsOpen), this);
        DelayedAutoclose();
    }

    /// <summary>Closes the board for a talk. A tip that nobody can have read by then comes again afterwards.</summary>
    public void MakeWay()
    {
        HasNewNote |= IsOpen && Clock.Time - toldAt < ReadingTime;
        ToggleNoteBoard(false);
    }

    public void ClickTipsButton()
    {
        if (trayIcon.Object.Active) Click(() => ToggleNoteBoard(!IsOpen));
    }

    /// <summary>The button is not explained while the HUD is away.</summary>
    public void ShowButtonTip(bool show) => trayIconTip?.SetActive(show);

    public void ShowNextTip()
    {
        if (notes.Count > 1) Click(() => ShowNote((currentIndex + 1) % notes.Count));
    }

    /// <summary>What there was to do is done.</summary>
    public void CancelObjectiveHighlight()
    {
        lastSetObjective = null;
        Redraw();
    }

    protected override void OnCreate()
    {
        paper = Object.Add<TextPaper>(paper => (paper.text, paper.paper) = (noteText, noteBoard));
        trayIcon.OnClick.Add(ClickTipsButton);
        prevButton.OnClick.Add(() => Click(() => ShowNote(currentIndex - 1)));
        nextButton.OnClick.Add(() => Click(() => ShowNote(currentIndex + 1)));
        WhileEnabled(() => ZyrelUI.OnKeyNamesChange += Redraw, () => ZyrelUI.OnKeyNamesChange -= Redraw);
        Clear();
    }

    /// <summary>Whoever takes up something else during a talk does so while there is no HUD.</summary>
    protected override void OnEnable() => Redraw();

    /// <summary>What was just closing is closed.</summary>
    protected override void OnDisable() => noteBoard.Object.Active = IsOpen;

    protected override void OnUpdate() => optionalSwitchButtonTipIcon?.SetActive(IsPagedByButton);

    private static void Click(Action act)
    {
        ZyrelSoundManager.TriggerSound("button_click");
        act();
    }

    private void ShowNote(int index)
    {
        if (index < 0 || index >= notes.Count) return;
        currentIndex = index;
        Redraw();
        DelayedAutoclose();
    }

    /// <summary>Counts the time to its closing anew.</summary>
    public void DelayedAutoclose()
    {
        if (IsOpen) autocloseRoutine.Start(Autoclose(), this);
    }

    private IEnumerator Autoclose()
    {
        yield return Foreground.GiveTimeToRead(AutocloseTime);
        ToggleNoteBoard(false);
    }

    private void Redraw()
    {
        if (currentIndex >= notes.Count) return;
        var note = notes[currentIndex];
        prevButton.Interactable = currentIndex > 0;
        nextButton.Interactable = currentIndex < notes.Count - 1;
        prevButton.Object.Active = nextButton.Object.Active = notes.Count > 1 && !ZyrelUI.IsController;
        noteText.Words = note.GetCurrentInfoVariation();
        noteText.Color = note.alwaysPopup && note != lastSetObjective ? oldInk : ink;
        paper.Fit();
    }
}
