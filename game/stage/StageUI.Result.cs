namespace Zyrel;

public sealed partial class StageUI
{
    private EndCard? endCard;

    public Template endCardTemplate;

    /// <summary>Opens or closes the menu; at the end of a stage it shows how it went, and there is no way back.</summary>
    public void TogglePauseScreen(bool pause, PauseUI.PauseType setPauseType, bool isTrivialTask)
    {
        if (setPauseType == PauseUI.PauseType.Pause)
        {
            if (Scenes.Find<GameMenu>() is not { } menu) return;
            if (pause) menu.Open();
            else menu.Close();
        }
        else if (endCard is null && ZData.Runtime.CurrentStageInfo is { } stage)
        {
            FrameworkEventHandler.SetFrameworkSystem(false);
            AnimateSlideStageHUD(false, animate: true, includeRewriteUI: true, includeInvBar: true);
            endCard = endCardTemplate.Make<EndCard>(Object);
            endCard.Init(stage, setPauseType);
        }
    }
}
