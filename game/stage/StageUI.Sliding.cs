namespace Zyrel;

public sealed partial class StageUI
{
    private const float SlideTime = 0.2f;

    private ZyrelUITweener? tutorialBoxTweener;
    private ZyrelUITweener? invBoxTweener;

    /// <summary>Moves the HUD out of the picture, or back. Without the items it leaves those where they are.</summary>
    public void AnimateSlideStageHUD(bool show, bool animate, bool includeRewriteUI, bool includeInvBar)
    {
        if (includeRewriteUI && includeInvBar)
        {
            if (IsStageHUDShown == show) return;
            IsStageHUDShown = show;
            RefreshInputTips();
        }
        if (includeInvBar)
        {
            inventoryBar.CancelFocus(unhideStageUI: false);
            if (includeRewriteUI) FrameworkEventHandler.Instance?.InteractionSystem?.SetNaviGroupMode(ZyrelInteractionSystem.NaviGroupMode.None, false);
            Slide(invBoxTweener ??= new(inventoryBar.Object, this), show, animate, new(0, -260));
        }
        var board = tutorialNoteContainer;
        if (!show) board.ToggleNoteBoard(false);
        board.ShowButtonTip(show);
        Slide(tutorialBoxTweener ??= new(board.Object, this), show, animate, new(120, 0), () =>
        {
            if (show && board.HasNewNote) board.ToggleNoteBoard(true);
        });
    }

    private static void Slide(ZyrelUITweener tweener, bool show, bool animate, Vector2 away, ZyrelVoidDelegate? onEnd = null)
    {
        var curves = ZyrelAnimationCurves.Presets;
        tweener.AniCurve = show ? curves.QuartEaseOut : curves.QuartEaseIn;
        tweener.AnimateRT(animate ? SlideTime : 0, 1, show ? Vector2.Zero : away, onEnd);
    }
}
