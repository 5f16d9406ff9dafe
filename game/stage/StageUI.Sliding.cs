namespace Zyrel;

public sealed partial class StageUI
{
    private const float SlideTime = 0.2f;

    private readonly Dictionary<Rectangle, ZyrelUITweener> sliders = [];

    /// <summary>Something has happened that may open other stages; that is looked up when the HUD comes back.</summary>
    private bool shouldRefreshUnlockables;

    /// <summary>The buttons stay in the picture while the player thinks of an answer.</summary>
    [Runtime] public bool IsPauseButtonForcedShown { get; private set; }

    /// <summary>Moves the HUD out of the picture, or back. Without the items it leaves those where they are.</summary>
    public void AnimateSlideStageHUD(bool show, bool animate, bool includeRewriteUI, bool includeInvBar)
    {
        // After a question only the buttons were there.
        var isWhole = IsStageHUDShown && !IsPauseButtonForcedShown;
        if (IsAskedWithPause) includeRewriteUI = includeInvBar = false;
        else if (show) IsPauseButtonForcedShown = false;
        if (includeRewriteUI && includeInvBar)
        {
            if (show ? isWhole : !IsStageHUDShown) return;
            IsStageHUDShown = show;
            RefreshInputTips();
            if (show) RefreshUnlockables();
        }
        RefreshButtons();
        if (includeRewriteUI) SetRewriteButtonAvailable(show);
        if (includeInvBar)
        {
            inventoryBar.CancelFocus(unhideStageUI: false);
            if (includeRewriteUI) FrameworkEventHandler.Instance?.InteractionSystem?.SetNaviGroupMode(ZyrelInteractionSystem.NaviGroupMode.None, false);
            Slide(inventoryBar.Object.Rect!, show, animate, new(0, -230), staysActive: true);
        }
        Slide(pauseButton.Object.Rect!, show, animate, new(0, 160));
        Slide(questAniGroup, show, animate, new(0, 160));
        Slide(storyAniGroup, show, animate, new(-200, 0));
        Slide(clueNoteContainer.Object.Rect!, show, animate, new(-500, 0));
        SlideTips(show, animate);
        FrameworkEventHandler.Instance?.DialogueUIZyrel?.ToggleNarratorRoleIcon(show, isTriggeredByStageHUD: true, animate);
    }

    /// <summary>Brings only the buttons back.</summary>
    public void ForceShowPauseButton()
    {
        IsPauseButtonForcedShown = IsStageHUDShown = true;
        RefreshButtons();
        Slide(pauseButton.Object.Rect!, show: true, animate: true, default);
        Slide(questAniGroup, show: true, animate: true, default);
        Slide(storyAniGroup, show: true, animate: true, default);
        Slide(clueNoteContainer.Object.Rect!, show: true, animate: true, default);
        FrameworkEventHandler.Instance?.DialogueUIZyrel?.ToggleNarratorRoleIcon(true, isTriggeredByStageHUD: true, animate: true);
    }

    private void SlideTips(bool show, bool animate)
    {
        var board = tutorialNoteContainer;
        if (!show) board.ToggleNoteBoard(false);
        board.ShowButtonTip(show);
        Slide(board.Object.Rect!, show, animate, new(120, 0), onEnd: () =>
        {
            if (show && board.HasNewNote) board.ToggleNoteBoard(true);
        });
    }

    /// <summary>Moves one part away from its place or back there. What is away is switched off, so that nothing finds it.</summary>
    private void Slide(Rectangle part, bool show, bool animate, Vector2 away, bool staysActive = false, Action? onEnd = null)
    {
        if (!sliders.TryGetValue(part, out var slider)) sliders.Add(part, slider = new(part, this));
        var curves = ZyrelAnimationCurves.Presets;
        slider.AniCurve = show ? curves.QuartEaseOut : curves.QuartEaseIn;
        slider.AnimateRT(animate ? SlideTime : 0, 1, show ? Vector2.Zero : away, () =>
        {
            part.Object.Active = show || staysActive;
            onEnd?.Invoke();
        });
    }

    private void RefreshUnlockables()
    {
        if (shouldRefreshUnlockables) ZData.Runtime.CurrentStage.StageSave?.RefreshAllUnlockables();
        shouldRefreshUnlockables = false;
    }
}
