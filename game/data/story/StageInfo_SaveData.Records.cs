namespace Zyrel;

/// <summary>Tasks, clues, checkpoints and the other small records of a stage. Asking never creates one.</summary>
public sealed partial class StageInfo_SaveData
{
    public StageTask_Save? GetTaskSaveByLocalID(int id, bool createIfNotFound) =>
        taskSave.Find(id, static (task, id) => task.localTaskID == id, createIfNotFound, static id => new() { localTaskID = id });

    public StageTaskStatus GetTaskStatusByLocalID(int id) => GetTaskSaveByLocalID(id, createIfNotFound: false)?.taskStatus ?? StageTaskStatus.NotAvailable;

    /// <summary>What the journal tells of a task: nothing is missing from an hour that is whole.</summary>
    public StageTaskStatus GetToldTaskStatus(int id) =>
        GetTaskStatusByLocalID(id) is var status && status == StageTaskStatus.Failed && IsFinishedSuccess ? StageTaskStatus.NotAvailable : status;

    /// <summary>A finished task stays finished, and a failed one does not begin again, unless somebody insists.</summary>
    public void SetTaskStatus(int id, StageTaskStatus status, bool force)
    {
        var task = GetTaskSaveByLocalID(id, createIfNotFound: true)!;
        var isSettled = task.taskStatus == StageTaskStatus.Finished || (task.taskStatus, status) == (StageTaskStatus.Failed, StageTaskStatus.InProgress);
        if (force || !isSettled) task.taskStatus = status;
    }

    public StageClue_Save? GetClueSaveByLocalID(int id, bool createIfNotFound) =>
        clueSave.Find(id, static (clue, id) => clue.localClueID == id, createIfNotFound, static id => new() { localClueID = id });

    public bool IsClueCollected(int id) => GetClueSaveByLocalID(id, createIfNotFound: false) is { isCollected: true };
    public bool IsClueDiscarded(int id) => GetClueSaveByLocalID(id, createIfNotFound: false) is { isDiscarded: true };
    public void SetClueCollected(int id) => GetClueSaveByLocalID(id, createIfNotFound: true)!.isCollected = true;
    public void SetClueDiscarded(int id) => GetClueSaveByLocalID(id, createIfNotFound: true)!.isDiscarded = true;

    public StageCheckpoint_Save? GetCheckpointSaveByLocalID(int id, bool createIfNotFound) =>
        checkpointSave.Find(id, static (row, id) => row.localCheckpointID == id, createIfNotFound, static id => new() { localCheckpointID = id });

    public bool IsCheckpointUnlocked(int id) => GetCheckpointSaveByLocalID(id, createIfNotFound: false) is { isUnlocked: true };
    public bool HasUnlockedCheckpoint() => checkpointSave.Exists(static checkpoint => checkpoint.isUnlocked);
    public void SetCheckpointUnlocked(int id) => GetCheckpointSaveByLocalID(id, createIfNotFound: true)!.isUnlocked = true;

    public StageAccessFlag_Save? GetAccessFlagSave(int id, bool createIfNotFound) =>
        accessFlagSave.Find(id, static (flag, id) => flag.flagID == id, createIfNotFound, static id => new() { flagID = id });

    public bool IsAccessFlagTrue(int id) => GetAccessFlagAccessCount(id) > 0;
    public int GetAccessFlagAccessCount(int id) => GetAccessFlagSave(id, createIfNotFound: false)?.accessCount ?? 0;
    public void SetAccessFlag(int id) => GetAccessFlagSave(id, createIfNotFound: true)!.Access();

    public void SetButterflyEffectTriggered(int id) => butterflyEffect_Save.SetIDActive(id);
    public bool IsButterflyEffectTriggered(int id) => butterflyEffect_Save.IsIDActive(id);
    public bool HasAnyButterflyEffectTriggered() => butterflyEffect_Save.HasAnyIDActive;

    /// <summary>Notes a small change to the past that nothing depends on but a look.</summary>
    public void SetTrivialRewriteTag(string tag)
    {
        if (!CheckTrivialRewriteTag(tag)) trivialRewriteTags.Add(tag);
    }

    public bool CheckTrivialRewriteTag(string tag) => trivialRewriteTags.Contains(tag);
}
