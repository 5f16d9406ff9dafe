namespace Zyrel;

public sealed partial class StageUI
{
    private SlidingPart[]? buttonSlides;
    private SlidingPart? itemSlide;
    private SlidingPart? tipSlide;

    /// <summary>The tips also leave while an item is in hand or the past is open, and the HUD as such stays.</summary>
    private bool areTipsShown = true;

    /// <summary>Something has happened that is not written down yet, and that may open other stages. Both wait until the HUD comes back.</summary>
    [Runtime] public bool HasNews { get; set; }

    /// <summary>The buttons stay in the picture while the player thinks of an answer.</summary>
    [Runtime] public bool IsPauseButtonForcedShown { get; private set; }

    /// <summary>Moves the HUD out of the picture, or back. Without the items it leaves those where they are.</summary>
    public void AnimateSlideStageHUD(bool show, bool animate, bool includeRewriteUI, bool includeInvBar)
    {
        // A talk may have begun behind the screen that closes. The HUD comes back after it.
        if (show && !IsPauseButtonAvailable()) return;
        // After a question only the buttons were there.
        var isWhole = IsStageHUDShown && !IsPauseButtonForcedShown;
        if (IsAskedWithPause) includeRewriteUI = includeInvBar = false;
        else IsPauseButtonForcedShown = false;
        if (includeRewriteUI && includeInvBar)
        {
            if (show ? isWhole : !IsStageHUDShown) return;
            IsStageHUDShown = show;
            if (show) KeepNews();
        }
        RefreshButtons();
        if (includeRewriteUI) SetRewriteButtonAvailable(show, animate);
        if (includeInvBar)
        {
            inventoryBar.CancelFocus(unhideStageUI: false);
            if (includeRewriteUI) FrameworkEventHandler.Instance?.InteractionSystem?.SetNaviGroupMode(ZyrelInteractionSystem.NaviGroupMode.None, false);
            (itemSlide ??= new(inventoryBar.Object.Rect!, new(0, -230), this, staysActive: true)).Show(show, animate);
        }
        SlideButtons(show, animate);
        SlideTips(show, animate);
        DialogueUIZyrel.Current?.ToggleNarratorRoleIcon(show, isTriggeredByStageHUD: true, animate);
    }

    /// <summary>Leaves the whole picture to a screen, or takes it back. In the midst of a question only the buttons are there, and they stay.</summary>
    public void MakeWay(bool isNeeded)
    {
        if (!IsPauseButtonForcedShown) AnimateSlideStageHUD(!isNeeded, animate: true, includeRewriteUI: true, includeInvBar: true);
    }

    /// <summary>Brings only the buttons back.</summary>
    public void ForceShowPauseButton()
    {
        IsPauseButtonForcedShown = IsStageHUDShown = true;
        RefreshButtons();
        SlideButtons(show: true, animate: true);
        DialogueUIZyrel.Current?.ToggleNarratorRoleIcon(true, isTriggeredByStageHUD: true, animate: true);
    }

    private void SlideTips(bool show, bool animate)
    {
        var board = tutorialNoteContainer;
        areTipsShown = show;
        if (!show) board.MakeWay();
        board.ShowButtonTip(show);
        (tipSlide ??= new(board.Object.Rect!, new(120, 0), this)).Show(show, animate, () =>
        {
            if (show && board.HasNewNote) board.ToggleNoteBoard(true);
        });
    }

    private void SlideButtons(bool show, bool animate)
    {
        buttonSlides ??=
        [
            new(pauseButton.Object.Rect!, new(0, 160), this), new(questAniGroup, new(0, 160), this),
            new(storyAniGroup, new(-200, 0), this), new(clueNoteContainer.Object.Rect!, new(0, 160), this),
        ];
        foreach (var part in buttonSlides) part.Show(show, animate);
    }

    /// <summary>Once for all that was told in one go: whoever loses power in the midst of an hour keeps what they have found.</summary>
    private void KeepNews()
    {
        if (!HasNews) return;
        HasNews = false;
        if (ZData.Runtime.CurrentStage.StageSave is not { } save) return;
        save.RefreshAllUnlockables();
        ZyrelDataManager.Instance.SaveCurrentPlayerData();
    }
}
