namespace Zyrel;

/// <summary>Opens and closes a stage, and says how it ended.</summary>
public sealed class ZyrelDevStageTab_Info : Component
{
    public Text labelLock;
    public Text labelState;
    public Button startButton;

    private StageIDPair refStage;

    private static ZyrelRuntimeData_StageSession Session => ZData.Runtime.stageSession;

    public void Init(StageIDPair stage)
    {
        refStage = stage;
        startButton.Interactable = ContentFolder.Has($"scenes/{stage.StageInfo?.stageSceneName}");
        RefreshStageInfo();
    }

    /// <summary>Plays the stage, as if it had been chosen in the journal.</summary>
    [Callable]
    public void StartStage()
    {
        ZyrelDataManager.Instance.LoadZyrelStage(refStage.StageInfo, isRestart: false, ZyrelRuntimeData.CheckpointIDNull);
        ZData.ToggleDevConsole();
    }

    [Callable]
    public void Unlock()
    {
        if (refStage.GetOrCreateStageSave is { IsAlreadyUnlocked: false } save) save.SetStageLockState(StageLockState.UnlockedNew);
        RefreshStageInfo();
    }

    /// <summary>The stage is open, and nobody has been there.</summary>
    [Callable]
    public void ResetStage() => AskToClear("Reset", StageLockState.UnlockedNew);

    [Callable]
    public void EraseStage() => AskToClear("Erase", StageLockState.Locked);

    /// <summary>Ends the stage, if it is being played. Else only its save is changed, and opens nothing.</summary>
    [Callable]
    public void SetStageEndStatus(StageSaveStatus status)
    {
        var save = refStage.StageSave;
        save?.SetStageStatus(status, forceSet: true);
        if (Session.IDPair.Equals(refStage))
        {
            Session.SetStageStatus(status);
            save?.SetStageEnd(showPauseUI: true);
        }
        RefreshStageInfo();
    }

    protected override void OnEnable() => RefreshStageInfo();

    private void AskToClear(string verb, StageLockState lockState) => UINavigator.ShowTopConfirm(
        $"{verb} Stage{refStage} SaveData?", () => Clear(lockState), static () => { }, xl: false, textCenter: false);

    private void Clear(StageLockState lockState)
    {
        if (refStage.StageSave is { } save)
        {
            save.ResetStageSave();
            save.SetStageLockState(lockState);
        }
        if (Session.IDPair.Equals(refStage)) Session.CleanSessionData();
        RefreshStageInfo();
    }

    private void RefreshStageInfo()
    {
        var save = refStage.StageSave;
        labelLock.Words = $"Lock State: {save?.stageLockState ?? StageLockState.Locked}";
        labelState.Words = $"Save State: {save?.stageStatus ?? StageSaveStatus.Default}";
    }
}
