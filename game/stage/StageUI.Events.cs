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
        WhileEnabled(() => story.OnStageClueCollected += OnNewClueCollected, () => story.OnStageClueCollected -= OnNewClueCollected);
        WhileEnabled(() => story.OnStageTaskStatusChange += OnTaskStatusChanged, () => story.OnStageTaskStatusChange -= OnTaskStatusChanged);
        WhileEnabled(() => story.OnStageCheckpointUnlocked += OnCheckpointUnlocked, () => story.OnStageCheckpointUnlocked -= OnCheckpointUnlocked);
        WhileEnabled(() => story.OnTutorialTriggeredEvent += OnTutorialTriggered, () => story.OnTutorialTriggeredEvent -= OnTutorialTriggered);
        WhileEnabled(() => story.OnStageStoryEventChange += OnStoryEventChange, () => story.OnStageStoryEventChange -= OnStoryEventChange);
        WhileEnabled(() => story.OnStageQuestEventChange += OnQuestEventChange, () => story.OnStageQuestEventChange -= OnQuestEventChange);
        WhileEnabled(() => story.OnMemorieCollected += OnMemorieCollected, () => story.OnMemorieCollected -= OnMemorieCollected);
    }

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

    private void OnNewClueCollected(int storylineID, int localStageID, int localClueID, bool isNew)
    {
        if (!isNew) Log.Info($"StageUI: ClueNote#{localClueID} already collected.");
        else if (clueNoteContainer.HasClueNote(localClueID)) Log.Info($"StageUI: ClueNote#{localClueID} already shown.");
        else if (ZData.Runtime.CurrentStageInfo?.GetClueByLocalID(localClueID) is { } clue)
        {
            PopupClue(clue.clueTitle, clue.clueDescription);
            clueNoteContainer.AddClueNote(clue.clueTitle, clue.clueDescription, localClueID);
        }
    }

    private void OnCheckpointUnlocked(int storylineID, int localStageID, int localCheckpointID, bool isNew) => PopupCheckpoint();

    private void OnTutorialTriggered(int groupID, int noteID, bool isNew)
    {
        if (ZData.Config.tutorialConfig.GetGroup(groupID)?.GetNote(noteID) is not { } note) return;
        // What there is to do is said again only when it was something else meanwhile.
        isNew |= note.alwaysPopup && !tutorialNoteContainer.IsObjective(note);
        tutorialNoteContainer.AddNote(note, isNew);
        if (isNew && areTipsShown) tutorialNoteContainer.ToggleNoteBoard(true);
    }
}
