namespace Zyrel;

public sealed partial class FrameworkEventHandler
{
    /// <summary>True while nothing in the scene can be used, because a screen has switched that off.</summary>
    public static bool IsFrameworkSystemPaused => !StateHandler.InteractionIsOn;

    /// <summary>Stops or resumes play: camera, walking, using and triggers.</summary>
    /// <param name="cause">Who stops it, if others may do so at the same time. Play goes on when nobody does any more.</param>
    public static void SetFrameworkSystem(bool enabled, object? cause = null)
    {
        cause ??= typeof(FrameworkEventHandler);
        ZyrelUI.SpendHold();
        if (enabled) StateHandler.Resume(cause);
        else StateHandler.Stop(cause);
        SetFrameworkInventoryMenuLocked(IsFrameworkSystemPaused, affectStageUI: false);
    }

    /// <summary>Locks what the player carries, and slides the HUD out of the way if wanted.</summary>
    /// <param name="checkAllowPause">Leaves the buttons where the player may pause in the midst of a question.</param>
    public static void SetFrameworkInventoryMenuLocked(bool isLocked, bool affectStageUI, bool checkAllowPause = false)
    {
        if (Instance?.StageUI is not { } hud) return;
        hud.inventoryBar.Alive()?.SetLocked(isLocked);
        if (!affectStageUI) return;
        hud.AnimateSlideStageHUD(!isLocked, animate: true, includeRewriteUI: true, includeInvBar: true);
        if (isLocked && checkAllowPause && hud.AllowPauseOnDialogOptions && Conversation.Current is not null) hud.ForceShowPauseButton();
    }

    public static void PauseGame() => TogglePause(true);
    public static void ResumeGame() => TogglePause(false);

    /// <summary>Keeps a pointer on screens that need one. Nobody sees it while they play with keys, but the mouse may come back.</summary>
    public static void SetFrameworkForceShowCursor(bool showCursor) => PlayerCursor.ForceShow = showCursor;

    /// <summary>Explains a thing of the scene; null where nothing can be shown.</summary>
    /// <param name="onDismiss">Called when the player has read it, to take it away; null if it may go by itself.</param>
    public static SceneObjectInfoTip? AttachInfoTipToSceneObject(SceneObject? target, string infoTip, Action<SceneObjectInfoTip>? onDismiss)
    {
        var tip = Instance?.DialogueUI?.AttachInfoTipToSceneObject(target, infoTip);
        tip?.dismissDelegate = onDismiss;
        return tip;
    }

    private static void TogglePause(bool isPaused)
    {
        if (Instance?.StageUI is not { } hud) return;
        Log.Info(isPaused ? "Pause Game" : "Resume Game");
        hud.TogglePauseScreen(isPaused, PauseUI.PauseType.Pause, isTrivialTask: false);
    }
}
