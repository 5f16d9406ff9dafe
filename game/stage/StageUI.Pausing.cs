using System.Collections;

namespace Zyrel;

/// <remarks>The sheet that slides in when the player pauses, or when the stage is over.</remarks>
public sealed partial class StageUI
{
    private static readonly Vector2 besideTheScreen = new(1000, 0);

    private Routine? pauseRoutine;
    private PauseUI? pauseUIInstance;
    private ZyrelUITweener pauseUITweener;

    /// <summary>The stage has ended while the sheet was moving.</summary>
    private PauseUI.PauseType? nextResult;
    private bool hasResult;

    public Template pauseUITemplate;
    public Template? pauseUITemplate_Zoomed;

    /// <summary>How far the picture moves aside to make room.</summary>
    public float pauseCameraXOffset = 2;

    /// <summary>Opens or closes the sheet. While it moves, only the end of the stage is not forgotten.</summary>
    public void TogglePauseScreen(bool pause, PauseUI.PauseType setPauseType, bool isTrivialTask)
    {
        var isResult = pause && PauseUI.IsResult(setPauseType);
        hasResult |= isResult;
        if (pauseRoutine is not { IsRunning: true }) pauseRoutine = Start(PauseUIRoutine(pause, setPauseType));
        else if (isResult) nextResult = setPauseType;
    }

    /// <summary>For scenes that have a verdict of their own.</summary>
    [Callable]
    public void ShowStageFailed(bool isTrivialTask) => TogglePauseScreen(true, PauseUI.PauseType.Failed, isTrivialTask);

    [Callable]
    public void ShowStageClear() => TogglePauseScreen(true, PauseUI.PauseType.Finished, isTrivialTask: false);

    /// <summary>Stops camera, walking and using, or gives them back. A scene that forgets to give them back also leaves the HUD away after a cutscene.</summary>
    [Callable]
    public void SetGameControl(bool enabled) => FrameworkEventHandler.SetFrameworkSystem(enabled);

    private void OnStageEnd(StageInfo stage, bool showPauseUI)
    {
        HasNews = false;
        FrameworkEventHandler.Instance?.DialogueUI?.DisableConversationUI();
        // What the open screen has pushed aside is there again after a pause.
        if (openScreen.Alive() is not null) DismissDraftUI();
        DismissAllPopups();
        if (showPauseUI) TogglePauseScreen(true, ResultOf(ZData.Runtime.GetCurrentStageSessionStatus()), isTrivialTask: false);
        else FrameworkEventHandler.SetFrameworkSystem(false);
    }

    private static PauseUI.PauseType ResultOf(StageSaveStatus status) => status switch
    {
        StageSaveStatus.Failed => PauseUI.PauseType.Failed,
        StageSaveStatus.Success => PauseUI.PauseType.Finished,
        _ => PauseUI.PauseType.Pause,
    };

    private IEnumerator PauseUIRoutine(bool pause, PauseUI.PauseType type)
    {
        yield return pause ? OpenPauseUI(type) : ClosePauseUI();
        if (nextResult is not { } result) yield break;
        nextResult = null;
        yield return OpenPauseUI(result);
    }

    private IEnumerator OpenPauseUI(PauseUI.PauseType type)
    {
        FrameworkEventHandler.SetFrameworkSystem(false);
        var open = pauseUIInstance.Alive();
        if (open is not null && (open.HasResult || !PauseUI.IsResult(type))) yield break;

        canvasGroup.Interactable = false;
        Player.Current?.ResetMovingAnimation();
        AnimateSlideStageHUD(false, animate: true, includeRewriteUI: true, includeInvBar: true);
        if (open is null) Start(MoveCameraAside());
        else open.Object.Destroy();
        yield return RoutineYields.WaitForSeconds(0.3f);

        var sheet = pauseUIInstance = ZyrelUI.Choose(pauseUITemplate, pauseUITemplate_Zoomed).Make<PauseUI>();
        sheet.Initialize(type);
        sheet.SetInteractable(false);
        pauseUITweener = new(sheet.sheet, this) { AniCurve = ZyrelAnimationCurves.Presets.CubicEaseInOut };
        pauseUITweener.SetRT(1, besideTheScreen, offsetFromInitAp: true);
        pauseUITweener.AnimateRestoreRT(0.3f, () => sheet.Alive()?.Settle());
        ZyrelSoundManager.TriggerSound("pause_in");
    }

    private IEnumerator ClosePauseUI()
    {
        if (pauseUIInstance.Alive() is not { HasResult: false } sheet) yield break;
        FrameworkEventHandler.SetFrameworkSystem(true);
        MainCamera.Current?.Return(0.2f);
        sheet.SetInteractable(false);
        pauseUITweener.AnimateRTAndDeactivate(0.3f, 1, besideTheScreen);
        sheet.shade.Lift();
        ZyrelSoundManager.TriggerSound("pause_out");
        yield return RoutineYields.WaitForSeconds(0.4f);

        sheet.Object.Destroy();
        AnimateSlideStageHUD(true, animate: true, includeRewriteUI: true, includeInvBar: true);
        canvasGroup.Interactable = true;
    }

    /// <summary>In real time, however fast the game runs. The adventure's own camera stands still meanwhile.</summary>
    private IEnumerator MoveCameraAside()
    {
        if (CameraCache.main?.Transform is not { } camera) yield break;
        var (from, to) = (camera.Position, camera.Position + camera.Right * pauseCameraXOffset);
        for (var time = 0f; time < 1; time += Clock.RealDelta / 0.2f)
        {
            camera.Position = Vector3.Lerp(from, to, time);
            yield return null;
        }
        camera.Position = to;
    }
}
