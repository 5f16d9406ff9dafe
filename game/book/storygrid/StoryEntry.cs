namespace Zyrel;

/// <summary>The card of a stage on the pages of its storyline. A closed one is an empty place.</summary>
public sealed partial class StoryEntry : Component
{
    public Image imageCard;
    public Image infoCard;
    public Text stageNumberText;
    public Text stageTitleText;
    public Text stageInfoText;
    public SceneObject stageStatusBar;
    public Text stageStatusText;
    public SceneObject butterflyEffectStamp;

    /// <summary>One for each task of the stage, in their order.</summary>
    public TaskIcon[] taskIcons = [];

    private StageIDPair stageIDPair;

    /// <summary>What the journal comes near to, to show the card.</summary>
    [Runtime] public Rectangle? refZoomRectTransform { get; set; }

    public void SetStageIDPair(StageIDPair stage)
    {
        stageIDPair = stage;
        RefreshUI();
    }

    /// <summary>Tells how things stood before the last visit, until the card of the stage has said what is new.</summary>
    public void RefreshUI()
    {
        foreach (var icon in taskIcons) icon.Show(StageTaskStatus.NotAvailable);
        if (stageIDPair.StageInfo is not { } stage)
        {
            SetEntryUnlocked(false);
            SetStamps(StageSaveStatus.Default, showButterflyEffect: false);
            return;
        }
        var save = ZData.Runtime.GetStageSaveCopyBeforeEnter(stageIDPair) ?? stageIDPair.StageSave;
        var summary = save?.GetStageSummary() ?? stage.defaultSummary;
        SetEntryUnlocked(save is { IsAvailable: true, IsUnlockableJustNow: false } or { IsKept: true });
        (stageNumberText.Words, stageTitleText.Words, stageInfoText.Words) = (stage.stageDisplayNumber, stage.stageName, summary.info);
        imageCard.Sprite = summary.stageCardImage;
        SetStamps(save?.stageStatus ?? StageSaveStatus.Default, save?.HasAnyButterflyEffectTriggered() ?? false);
        stageStatusText.Words = StageInfo.StatusTextOf(save);
        foreach (var task in stage.tasks)
            // Beside "Done", an empty box without its words would look as if something had failed.
            if (save?.GetToldTaskStatus(task.localTaskID) is { } status && !(save.IsFinishedSuccess && status == StageTaskStatus.InProgress))
                SetTaskStamp(task.localTaskID, status);
    }

    public void SetEntryUnlocked(bool isOpen) =>
        imageCard.Object.Active = infoCard.Object.Active = stageStatusBar.Active = entryButton.Interactable = isOpen;

    public void SetStamps(StageSaveStatus status, bool showButterflyEffect)
    {
        stageStatusText.Words = StageInfo.StageSaveStatusToText(status) ?? "";
        butterflyEffectStamp.Active = showButterflyEffect;
    }

    /// <summary>Tasks are counted from 1; those without an icon are not shown.</summary>
    public void SetTaskStamp(int taskID, StageTaskStatus status) => taskIcons.ElementAtOrDefault(taskID - 1)?.Show(status);

    /// <summary>Lets the journal show the card alone, or all of itself again.</summary>
    public void SetZoomed(bool zoomIn) => UINavigator.GetBookBaseRootPanel()?.SetZoomed(zoomIn ? refZoomRectTransform : null);

    public sealed class TaskIcon
    {
        public Image taskIconInProgress;
        public Image taskIconClear;
        public Image taskIconFail;

        public void Show(StageTaskStatus status) => (taskIconInProgress.Enabled, taskIconClear.Enabled, taskIconFail.Enabled) =
            (status == StageTaskStatus.InProgress, status == StageTaskStatus.Finished, status == StageTaskStatus.Failed);
    }
}
