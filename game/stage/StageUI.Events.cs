namespace Zyrel;

public sealed partial class StageUI
{
    /// <summary>Hears of everything in the story that the player should see at once.</summary>
    private void ListenToStory()
    {
        var story = ZyrelEventManager.Instance;
        WhileEnabled(() => story.OnStageEnd += OnStageEnd, () => story.OnStageEnd -= OnStageEnd);
        WhileEnabled(() => story.OnStageRoleChange += SetRoleIcon, () => story.OnStageRoleChange -= SetRoleIcon);
        WhileEnabled(() => story.OnStageButterflyEffect += OnStageButterflyEffect, () => story.OnStageButterflyEffect -= OnStageButterflyEffect);
        WhileEnabled(() => story.OnStageTaskStatusChange += OnTaskStatusChanged, () => story.OnStageTaskStatusChange -= OnTaskStatusChanged);
        WhileEnabled(() => story.OnTutorialTriggeredEvent += OnTutorialTriggered, () => story.OnTutorialTriggeredEvent -= OnTutorialTriggered);
    }

    protected override void OnDestroy() => FrameworkEventHandler.SetFrameworkSystem(true);

    private void OnTaskStatusChanged(int storylineID, int localStageID, int localTaskID, StageTaskStatus prevStatus)
    {
        if (ZData.Runtime.CurrentStageInfo?.GetTaskByLocalID(localTaskID) is { } task)
            HandleTaskStatus(task, prevStatus, ZData.Runtime.GetCurrentStageSessionTaskStatus(localTaskID));
    }

    private void HandleTaskStatus(StageTask task, StageTaskStatus before, StageTaskStatus now)
    {
        if (before == now) return;
        PopupTask(task.taskInfo, now);
        if (now == StageTaskStatus.InProgress) taskNoteContainer.AddTaskNote(task.taskInfo, task.localTaskID);
        else taskNoteContainer.RemoveTaskNote(task.localTaskID);
    }

    private void OnStageButterflyEffect(StageIDPair stage, int effectID, bool isNew)
    {
        if (stage.StageInfo?.GetButterflyEffectByLocalID(effectID) is { } effect) PopupButterflyEffect(effect.butterflyEffectInfo);
    }

    private void OnTutorialTriggered(int groupID, int noteID, bool isNew)
    {
        if (ZData.Config.tutorialConfig.GetGroup(groupID)?.GetNote(noteID) is not { } note) return;
        isNew |= note.alwaysPopup;
        tutorialNoteContainer.AddNote(note, isNew);
        if (isNew && IsStageHUDShown) tutorialNoteContainer.ToggleNoteBoard(true);
    }

    private void OnStageEnd(StageInfo stage, bool showPauseUI)
    {
        FrameworkEventHandler.Instance?.DialogueUI?.DisableConversationUI();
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
}
