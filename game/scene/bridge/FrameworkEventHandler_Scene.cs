namespace Zyrel;

/// <summary>Clears the screen for cutscenes and talks, brings it back for play, and shows what was found.</summary>
public sealed class FrameworkEventHandler_Scene
{
    public void Register(FrameworkEventHandler bridge)
    {
        bridge.WhileEnabled(() => Scenes.Started += OnStartScene, () => Scenes.Started -= OnStartScene);
        bridge.WhileEnabled(() => StateHandler.Entered += OnEnterGameState, () => StateHandler.Entered -= OnEnterGameState);
        var story = ZyrelEventManager.Instance;
        bridge.WhileEnabled(() => story.OnCurrencyFound += OnCurrencyFound, () => story.OnCurrencyFound -= OnCurrencyFound);
    }

    private static void OnStartScene(Scene scene) =>
        FrameworkEventHandler.SetFrameworkInventoryMenuLocked(!StateHandler.InGameplay || IsNonStage, affectStageUI: true);

    private static void OnEnterGameState(GameState state)
    {
        var isPlay = state == GameState.Normal;
        if (isPlay) ZyrelTimeCenter.SetRuntimeFFAvailable(false, refreshIndicator: true);
        else FrameworkEventHandler.Instance?.hotspotHandler.MarkEndPreHotspotInteract();
        if (FrameworkEventHandler.IsFrameworkSystemPaused) return;
        FrameworkEventHandler.SetFrameworkInventoryMenuLocked(!isPlay || IsNonStage, affectStageUI: true, checkAllowPause: true);
        if (!isPlay) ZyrelInteractionSystem.StopAutoDialogues();
    }

    private static void OnCurrencyFound(CurrencyType type, int amount)
    {
        if (ZyrelGlobalVarAccess.Misc.currencyPopupTemplate is { } popup) CurrencyPopup.InstantiatePopup(popup, type, amount);
    }

    private static bool IsNonStage => ZData.Config.nonStageSceneConfig.IsCurrentSceneNonStage();
}
