namespace Zyrel;

/// <summary>What stands at the edges of the picture while a stage is played.</summary>
public sealed partial class StageUI : Component
{
    public ZyrelInventoryBar? inventoryBar;

    [Runtime] public bool AllowPauseOnDialogOptions { get; set; }

    /// <summary>Whether keys and pads are free for the scene, since no screen has them.</summary>
    public bool IsNaviGroupActive => true;

    public void AnimateSlideStageHUD(bool show, bool animate, bool includeRewriteUI, bool includeInvBar) { }
    public void ForceShowPauseButton() { }
    public void TogglePauseScreen(bool pause, PauseUI.PauseType setPauseType, bool isTrivialTask) { }
}
