namespace Zyrel;

/// <summary>Opens and closes a stage, and says how it ended.</summary>
public sealed class ZyrelDevStageTab_Info
{
    private StageIDPair refStage;
    private bool hasInitButtons;
    private ZyrelVoidDelegate? onStageStateChanged;

    public Rectangle panel;
    public Text labelLock;
    public Text labelState;
    public Template buttonTemplate;
    public LayoutGroup lockLayout;
    public LayoutGroup stateLayout;

    private static ZyrelRuntimeData_StageSession Session => ZData.Runtime.stageSession;

    public void SetStageStateChangedDelegate(ZyrelVoidDelegate callback) => onStageStateChanged = callback;

    public void Init(StageIDPair stage)
    {
        refStage = stage;
        InitButtons();
        RefreshStageInfo();
    }

    public void RefreshStageInfo()
    {
        var save = refStage.StageSave;
        labelLock.Words = $"Lock State: {save?.stageLockState ?? StageLockState.Locked}";
        labelState.Words = $"Save State: {save?.stageStatus ?? StageSaveStatus.Default}";
    }

    private void InitButtons()
    {
        if (hasInitButtons) return;
        hasInitButtons = true;
        AddButton(lockLayout, "Unlock", Unlock);
        AddButton(lockLayout, "Reset", () => AskToClear("Reset", StageLockState.UnlockedNew));
        AddButton(lockLayout, "Erase", () => AskToClear("Erase", StageLockState.Locked));
        AddButton(stateLayout, "Default", () => SetStageEndStatus(StageSaveStatus.Default));
        AddButton(stateLayout, "SuccessEnd", () => SetStageEndStatus(StageSaveStatus.Success));
        AddButton(stateLayout, "FailedEnd", () => SetStageEndStatus(StageSaveStatus.Failed));
    }

    private void AddButton(LayoutGroup layout, string label, Action action)
    {
        var button = buttonTemplate.Make<Button>(layout.Object);
        button.Object.Name = label;
        button.Object.GetBelow<Text>(withInactive: true)!.Words = label;
        button.OnClick.Add(action);
    }

    private void Unlock()
    {
        if (refStage.GetOrCreateStageSave is not { IsAlreadyUnlocked: false } save) return;
        save.SetStageLockState(StageLockState.UnlockedNew);
        NotifyStageStateChanged();
    }

    private void AskToClear(string verb, StageLockState lockState) => UINavigator.ShowTopConfirm(
        $"{verb} Stage{refStage} SaveData?", () => Clear(lockState), static () => { }, xl: false, textCenter: false);

    private void Clear(StageLockState lockState)
    {
        if (refStage.StageSave is { } save)
        {
            save.ResetStageSave();
            save.SetStageLockState(lockState);
        }
        if (Session.IDPair.Equals(refStage))
        {
            Session.CleanSessionData();
            // The visit goes on, and what happens from now on counts.
            ZData.Runtime.SetStageSessionIDP(refStage, ZyrelRuntimeData.CheckpointIDNull);
        }
        NotifyStageStateChanged();
    }

    /// <summary>Ends the stage, if it is being played. Else only its save is changed, and opens nothing.</summary>
    private void SetStageEndStatus(StageSaveStatus status)
    {
        var save = refStage.StageSave;
        save?.SetStageStatus(status, forceSet: true);
        if (Session.IDPair.Equals(refStage))
        {
            // What is being said would stay above how it went.
            foreach (var list in ActionList.Running.ToArray()) list.Kill();
            Session.SetStageStatus(status);
            save?.SetStageEnd(showPauseUI: true);
        }
        NotifyStageStateChanged();
    }

    private void NotifyStageStateChanged()
    {
        RefreshStageInfo();
        onStageStateChanged?.Invoke();
    }
}
