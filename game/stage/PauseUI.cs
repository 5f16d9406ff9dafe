namespace Zyrel;

/// <summary>The sheet of a paused or finished stage: how things stand, and where to go from here.</summary>
public sealed partial class PauseUI : Component
{
    public enum PauseType { Pause, Failed, Finished, ButterflyEffect }

    private PauseType pauseType;
    private ConfirmMaskLayer? confirmMaskLayerInstance;
    private SceneObject? openSheet;

    /// <summary>What slides in.</summary>
    public Rectangle sheet;
    public Dusk shade;
    public Text titleText;
    public Text infoText;

    public Button resumeButton;
    public Button restartButton;
    public Button settingsButton;
    public Button exitButton;

    /// <summary>Whoever has begun a new journal by mistake finds the others here, as the desk is not there yet.</summary>
    public Button journalsButton;

    public Template confirmMaskLayerTemplate;
    public Template settingsTemplate;
    public Template journalsTemplate;

    /// <summary>What is seen only when the stage is won, or lost. The seal comes last.</summary>
    public List<SceneObject> onlyWon = [];
    public List<SceneObject> onlyLost = [];
    public Rectangle seal;

    /// <summary>Of a stage that was lost, the lower edge is torn off.</summary>
    public SceneObject wholePaper;

    /// <summary>Its light, beside the sheet.</summary>
    public SceneObject lighthouse;

    public bool HasResult => IsResult(pauseType);

    /// <summary>Nobody leaves the prologue for a desk that is not there yet.</summary>
    public static bool HasWayOut => ZData.Runtime.CurrentStageInfo?.GetStorylineID() != 0;

    public static bool IsResult(PauseType type) => type is PauseType.Failed or PauseType.Finished;

    public void Initialize(PauseType uiType)
    {
        pauseType = uiType;
        var stage = ZData.Runtime.CurrentStageInfo;
        resumeButton.Object.Active = settingsButton.Object.Active = !HasResult;
        restartButton.Object.Active = uiType != PauseType.Finished;
        exitButton.Object.Active = HasWayOut;
        journalsButton.Object.Active = !HasWayOut && !HasResult && HasOtherJournals;
        Get<Layer>()!.IsBackLocked = HasResult;
        Button[] choices = [exitButton, restartButton, settingsButton, journalsButton];
        var navi = Get<ZyrelUINaviGroup>()!;
        navi.SetCandidates(choices.Where(static button => button.Object.Active));
        // What was lost is seldom won by the same again, and whoever only pauses must not begin anew by mistake.
        navi.designatedFirstSelectable = HasWayOut ? exitButton : settingsButton;
        // "Go on" is never lit: the button for "back" does what it does, and says so.
        navi.IsBackTheWayOn = true;

        resumeButton.OnClick.Add(ResumeGameplay);
        restartButton.OnClick.Add(ShowRestartPrompt);
        settingsButton.OnClick.Add(() => Open(settingsTemplate));
        journalsButton.OnClick.Add(() => Open(journalsTemplate));
        exitButton.OnClick.Add(ShowExitPrompt);

        onlyWon.ForEach(thing => thing.Active = uiType == PauseType.Finished);
        onlyLost.ForEach(thing => thing.Active = uiType == PauseType.Failed);
        wholePaper.Active = uiType != PauseType.Failed;
        lighthouse.Active = stage is null || !(HasResult ? stage.endsInTheDark : stage.beginsInTheDark);
        seal.Object.Active = false;
        if (stage is not null) Describe(stage);
    }

    public void SetInteractable(bool interactable) => Object.GetOrAdd<CanvasGroup>().Interactable = interactable;

    /// <summary>The sheet has come to rest.</summary>
    public void Settle()
    {
        SetInteractable(true);
        Get<ZyrelUINaviGroup>()!.alwaysSelects = true;
        if (!HasResult) return;
        var stamping = new ZyrelUITweener(seal, this) { AniCurve = ZyrelAnimationCurves.Presets.QuartEaseIn };
        stamping.SetRT(2, Vector2.Zero, offsetFromInitAp: true);
        stamping.AnimateRestoreRT(0.2f, () => ZyrelSoundManager.TriggerSound(pauseType == PauseType.Failed ? "stage_failed" : "stage_success"));
    }

    [Callable]
    public void ResumeGameplay()
    {
        if (!HasResult) FrameworkEventHandler.ResumeGame();
    }

    public void ShowRestartPrompt() => Ask("$<UI-Pause-Restart>", restartButton, RestartFromLastCheckpoint);
    public void ShowExitPrompt() => Ask(HasResult ? "$<UI-Pause-Close>" : "$<UI-Pause-Exit>", exitButton, ExitStage);

    /// <summary>The button that opened the sheet closes it, too.</summary>
    protected override void OnUpdate()
    {
        if (Get<Layer>()!.Takes(ZyrelInput.menu)) ResumeGameplay();
    }

    protected override void OnDestroy()
    {
        openSheet.Alive()?.Destroy();
        confirmMaskLayerInstance.Alive()?.Object.Destroy();
    }

    private static bool HasOtherJournals =>
        Enumerable.Range(0, ZyrelCommonSave.SaveSlotCount).Any(static slot => slot != ZyrelDataManager.Instance.GetCurrentSaveSlot() && ZyrelDataManager.HasSaveDataAtSlot(slot));

    private void Open(Template template)
    {
        if (openSheet.Alive() is not null) return;
        ZyrelSoundManager.TriggerSound("paper_cut1");
        var opened = openSheet = template.Make();
        var sheet = opened.GetBelow<MenuSheet>(withInactive: true)!;
        sheet.SetOnCloseDelegate(() => sheet.Show(false, opened.Destroy));
        sheet.Show(true);
    }

    private void Ask(string question, Button about, Action yes)
    {
        if (confirmMaskLayerInstance.Alive() is not null) return;
        var layer = confirmMaskLayerInstance = confirmMaskLayerTemplate.Make<ConfirmMaskLayer>();
        layer.Initialize();
        layer.SetOptionalText(question);
        layer.SetConfirmDelegate(yes);
        if (!HasResult)
        {
            layer.BeginAtCancel();
            // Back on the sheet, the next press would only ask again.
            layer.SetCancelDelegate(ResumeGameplay);
        }
        layer.SetPopupAnchoredPositionByAttachPoint(AttachPoint.FindAttachPointInChildren(about.Object, AttachPoint.AttachPointType.UI, 0));
        ZyrelSoundManager.TriggerSound("typewriter_space");
    }

    private void RestartFromLastCheckpoint()
    {
        Log.Info("PauseUI: restart current stage");
        SetInteractable(false);
        if (ZData.Runtime.CurrentStageInfo is { } stage) ZyrelDataManager.Instance.LoadZyrelStage(stage, isRestart: true, ZyrelRuntimeData.CheckpointIDNull);
        else ZyrelDataManager.Instance.LoadSceneByName(Scenes.Active.Name);
    }

    private void ExitStage()
    {
        Log.Info("PauseUI: exit stage");
        SetInteractable(false);
        ZyrelDataManager.Instance.LoadMainScene(forceReload: false);
    }
}
