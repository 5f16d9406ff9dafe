namespace Zyrel;

/// <summary>This visit to a stage: where it began, who is played, and what has happened since.</summary>
public sealed partial class ZyrelRuntimeData_StageSession
{
    public List<StageTask_Save> tempTaskSave = [];
    public StageButterflyEffect_Save tempEffects = new();
    public StageEventSave tempEventSave = new();
    public StageSaveStatus stageStatus;
    public List<ZyrelMinigameVar_Save> tempMinigameSave = [];

    /// <summary>Whether the stage has come to its end, so that nothing is lost by leaving.</summary>
    public bool IsOver { get; set; }

    /// <summary>The stage; null while none is played.</summary>
    public StageIDPair IDPair { get => tempEventSave.IDPair; set => tempEventSave.IDPair = value; }
    public string? RoleName { get; private set; }

    /// <summary>Where the stage was entered, or where the player has come since.</summary>
    public int CheckpointID { get; set; }

    public void SetRoleName(string? name)
    {
        RoleName = name;
        ZyrelEventManager.Instance.NotifyStageRoleChange(name);
    }

    public StageCheckpoint? GetSessionCheckpoint() =>
        CheckpointID == ZyrelRuntimeData.CheckpointIDNull ? null : IDPair.StageInfo?.GetCheckpointByLocalID(CheckpointID);

    public void CleanSessionData()
    {
        tempTaskSave.Clear();
        CheckpointID = ZyrelRuntimeData.CheckpointIDNull;
        tempEffects.Clear();
        tempEventSave.ClearAll();
        stageStatus = StageSaveStatus.Default;
        tempMinigameSave.Clear();
        IsOver = false;
        SetRoleName(null);
    }

    public StageTask_Save? GetTaskSave(int localTaskID, bool createIfNotFound) =>
        tempTaskSave.Find(localTaskID, static (task, id) => task.localTaskID == id, createIfNotFound, static id => new() { localTaskID = id });

    public StageTaskStatus GetTaskStatus(int localTaskID) => GetTaskSave(localTaskID, createIfNotFound: false)?.taskStatus ?? StageTaskStatus.NotAvailable;
    public void SetTaskStatus(int localTaskID, StageTaskStatus status) => GetTaskSave(localTaskID, createIfNotFound: true)!.taskStatus = status;

    public void SetButterflyEffectTriggered(int id) => tempEffects.SetIDActive(id);
    public bool IsButterflyEffectTriggered(int id) => tempEffects.IsIDActive(id);

    public StageSaveStatus GetStageStatus() => stageStatus;
    public void SetStageStatus(StageSaveStatus status) => stageStatus = status;

    public StageStoryEvent_Save? GetStoryEventSave(int id, bool createIfNotFound) => tempEventSave.GetStoryEvent(id, createIfNotFound);
    public void SetStoryEventActive(int id, int optionId) => tempEventSave.SetStoryEventActive(id, optionId);
    public bool IsStoryEventActive(int id, int optionId) => tempEventSave.IsStoryEventActive(id, optionId);

    public StageQuestEvent_Save? GetQuestEventSave(int id, bool createIfNotFound) => tempEventSave.GetQuestEvent(id, createIfNotFound);
    public void SetQuestEventActive(int id) => tempEventSave.SetQuestEventActive(id);
    public bool IsQuestEventActive(int id, bool checkOverrideLevel) => tempEventSave.IsQuestEventActive(id, checkOverrideLevel);
    public int GetQuestOverrideMaxLevel() => tempEventSave.GetQuestOverrideMaxLevel();
    public IEnumerable<int> EnumeratePendingNotifyQuestEventID() => tempEventSave.EnumerateNewQuestEventIDs();
    public void ClearPendingNotifyQuestEvents() => tempEventSave.ClearNewQuestEventIDs();

    public ZyrelMinigameVar_Save? GetMinigameSave(string key) => tempMinigameSave.Find(key, static (row, key) => row.name == key);
    public void SetMinigameSave(string key, string data) => GetOrCreateMinigameSave(key).data = data;
    public bool IsMinigameRewriteEnd(string key) => GetMinigameSave(key) is { isRewriteEnd: true };
    public void SetMinigameRewriteEnd(string key) => GetOrCreateMinigameSave(key).isRewriteEnd = true;

    private ZyrelMinigameVar_Save GetOrCreateMinigameSave(string key) =>
        tempMinigameSave.Find(key, static (row, key) => row.name == key, autoCreate: true, static key => new() { name = key })!;
}
