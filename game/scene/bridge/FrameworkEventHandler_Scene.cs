using System.Collections;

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
        ZyrelUI.SpendHold();
        // Also after a cutscene, which may have sent the player to a door.
        FrameworkEventHandler.Instance?.hotspotHandler.MarkEndPreHotspotInteract();
        if (state == GameState.Normal)
        {
            ZyrelTimeCenter.SetRuntimeFFAvailable(false, refreshIndicator: true);
            FrameworkEventHandler.Instance?.Start(BringHUDBack());
            return;
        }
        FrameworkEventHandler.Instance?.Start(PutHUDAway());
    }

    /// <summary>A list that was under way when the past was opened may go on behind it, and must not close it.</summary>
    private static IEnumerator PutHUDAway()
    {
        while (FrameworkEventHandler.Instance?.InteractionSystem is { IsRewriting: true }) yield return null;
        if (StateHandler.InGameplay) yield break;
        FrameworkEventHandler.SetFrameworkInventoryMenuLocked(isLocked: true, affectStageUI: true, checkAllowPause: true);
        ZyrelInteractionSystem.StopAutoDialogues();
    }

    /// <summary>A screen that holds play still has the picture to itself, also when the talk behind it ends.</summary>
    private static IEnumerator BringHUDBack()
    {
        while (FrameworkEventHandler.IsFrameworkSystemPaused) yield return null;
        if (StateHandler.InGameplay) FrameworkEventHandler.SetFrameworkInventoryMenuLocked(IsNonStage, affectStageUI: true);
    }

    private static void OnCurrencyFound(CurrencyType type, int amount)
    {
        if (ZyrelGlobalVarAccess.Misc.currencyPopupTemplate is { } popup) CurrencyPopup.InstantiatePopup(popup, type, amount);
    }

    private static bool IsNonStage => ZData.Config.nonStageSceneConfig.IsCurrentSceneNonStage();
}
