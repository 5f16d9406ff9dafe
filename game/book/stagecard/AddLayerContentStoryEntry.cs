namespace Zyrel;

/// <summary>The card of a stage, opened from the page of its storyline: the story so far, what was done, and what was found out.</summary>
public sealed partial class AddLayerContentStoryEntry : AddLayerContentStage
{
    private readonly ContainerContentGroup clueBarGroup = new();
    private readonly ContainerContentGroup taskBarGroup = new();
    private readonly ContainerContentGroup clueTipGroup = new();

    public Image roleIconImage;
    public Image stageCardImage;
    public Text stageTitleText;
    public Text stageInfoText;
    public CanvasGroup stageStatusCanvasGroup;
    public Text stageStatusText;

    /// <summary>What something small has led to here.</summary>
    public CanvasGroup butterflyInfoCanvasGroup;
    public Text butterflyInfoText;

    /// <summary>Their children are places, one for each task and clue of the stage.</summary>
    public SceneObject taskBarContainerGroupObject;
    public SceneObject clueBarContainerGroupObject;
    public SceneObject clueTipContainerGroupObject;
    public Template taskBarTemplate;
    public Template clueBarTemplate;
    public Template clueTipTemplate;

    /// <summary>The card on the page, which the journal looks at.</summary>
    [Runtime] public StoryEntry? RefStoryEntry { get; set; }

    public void InitWithStageIDPair(StageIDPair stage)
    {
        stageIDPair = stage;
        RefreshUIWithBackupSave();
        flipPrevButton.Object.Active = CanOpen(stage.PrevStageIDPair(validate: true));
        flipNextButton.Object.Active = CanOpen(stage.NextStageIDPair(validate: true));
        OfferChoices();
    }

    [Callable] public void GoToPrevEntry() => GoTo(stageIDPair.PrevStageIDPair(validate: true));
    [Callable] public void GoToNextEntry() => GoTo(stageIDPair.NextStageIDPair(validate: true));

    public override void OnPreLayerAttach()
    {
        (taskBarGroup.contentTemplate, clueBarGroup.contentTemplate, clueTipGroup.contentTemplate) = (taskBarTemplate, clueBarTemplate, clueTipTemplate);
        taskBarGroup.InitWithContainerGroup(taskBarContainerGroupObject);
        clueBarGroup.InitWithContainerGroup(clueBarContainerGroupObject);
        clueTipGroup.InitWithContainerGroup(clueTipContainerGroupObject);
    }

    /// <summary>The journal goes out of focus later, when the card has come up.</summary>
    public override void OnPostLayerAttach() { }

    /// <summary>The first key after the mouse steps in at once, as on the other card.</summary>
    protected override void OnUpdate()
    {
        if (ZyrelUINaviHandler.Instance.IsFirstKey && Get<Layer>() is { Navi.IsNothingSelected: true } layer && layer.Takes(ZyrelInput.confirm)) OnClickEnterButton();
    }

    protected override void RefreshUI()
    {
        taskBarGroup.DeactivateContents();
        clueBarGroup.DeactivateContents();
        clueTipGroup.DeactivateContents();
        if (stageIDPair.StageInfo is not { } stage) return;
        var save = GetDisplaySaveData();
        var summary = save?.GetStageSummary() ?? stage.defaultSummary;
        roleIconImage.Sprite = ZData.Config.roleIconConfig.GetInfo(stage.stageRoleIconKey)?.icon;
        roleIconImage.Enabled = roleIconImage.Sprite is not null;
        (stageTitleText.Words, stageInfoText.Words) = (stage.stageName, summary.info);
        stageCardImage.Sprite = summary.stageInfoImage;
        stageStatusText.Words = StageInfo.StatusTextOf(save);
        butterflyInfoCanvasGroup.Object.Active = save?.HasAnyButterflyEffectTriggered() ?? false;
        butterflyInfoText.Words = Array.Find(stage.effects, effect => save?.butterflyEffect_Save.activeIDs.FirstOrDefault() == effect.id)?.butterflyEffectInfo ?? "";
        if (save is null) return;
        for (var i = 0; i < stage.tasks.Length; i++) ShowTask(i + 1, stage.tasks[i], save.GetToldTaskStatus(stage.tasks[i].localTaskID));
        for (var i = 0; i < stage.clues.Length; i++)
            if (save.IsClueCollected(stage.clues[i].localClueID)) ShowClue(i + 1, stage.clues[i]);
    }

    /// <summary>Keys and pads can ask about every clue that hangs there now.</summary>
    private void OfferChoices() =>
        Get<Layer>()!.Navi.SetCandidates([enterButton, flipPrevButton, flipNextButton, .. clueBarContainerGroupObject.GetAllBelow<ClueNote>()]);

    private void ShowTask(int place, StageTask task, StageTaskStatus status)
    {
        if (status == StageTaskStatus.NotAvailable) return;
        taskBarGroup.GetContentAndSetActive(place, shareInstance: false)?.Get<StageCardLine>()!
            .Show(task.taskInfo, isDone: status == StageTaskStatus.Finished, isFailed: status == StageTaskStatus.Failed);
    }

    private void ShowClue(int place, StageClue clue)
    {
        if (clueBarGroup.GetContentAndSetActive(place, shareInstance: false)?.Get<ClueNote>() is not { } note) return;
        note.Initialize();
        note.SetClueTitle(clue.clueTitle);
        note.SetHoverDelegate((_, isIn) => ShowTip(place, clue.clueDescription, isIn));
    }

    /// <summary>One tip goes from clue to clue.</summary>
    private void ShowTip(int place, string text, bool show)
    {
        if (!show) clueTipGroup.GetContent(place, autoInstantiate: false, shareInstance: false)?.Get<TooltipBox>()!.AnimatedDeactivate();
        else if (clueTipGroup.GetContentAndSetActive(place, shareInstance: true)?.Get<TooltipBox>() is { } tip)
        {
            tip.Initialize();
            tip.SetActive(true);
            tip.SetText(text, animatePopup: true);
        }
    }

    private static bool CanOpen(StageIDPair stage) => stage is { IsValid: true, StageSave: { IsAvailable: true } or { IsKept: true } };

    private void GoTo(StageIDPair stage)
    {
        if (!CanOpen(stage)) return;
        ZyrelSoundManager.TriggerSound("stagecard_switch");
        InitWithStageIDPair(stage);
        // Whoever leafs past the last hour does not want to step into it.
        Get<Layer>()!.Navi.designatedFirstSelectable = flipPrevButton.Object.Active ? flipPrevButton : flipNextButton;
    }
}
