namespace Zyrel;

/// <summary>What the running game knows and no file keeps.</summary>
public sealed partial class ZyrelRuntimeData
{
    public const int CheckpointIDNull = -1;
    public const int NullIndex = -1;

    public ZyrelRuntimeData_StageSession stageSession = new();

    /// <summary>The stage's save as it was before the player entered, so that the journal can show what has changed.</summary>
    public StageInfo_SaveData? stageSaveCopyBeforeEnter;
    public int mainPageIndex = NullIndex;

    /// <summary>The player comes from a stage to find a certain hour: the journal shows its card, and turns to no other.</summary>
    public bool hasAskedForHour;
    public bool IsReturningFromFinalStageSuccessEnd;

    public StageIDPair CurrentStage => stageSession.IDPair;
    public StageInfo? CurrentStageInfo => CurrentStage.StageInfo;
    public static bool IsMainScene => ZData.Config.nonStageSceneConfig.IsMainScene();

    /// <summary>Begins a visit to a stage; the null stage ends it.</summary>
    public void SetStageSessionIDP(StageIDPair stage, int entryCheckpointID)
    {
        if (stage.IsNull)
        {
            stageSession.CleanSessionData();
            return;
        }
        stageSession.IDPair = stage;
        stageSession.CheckpointID = entryCheckpointID;
        if (stage.StageInfo is { } info) stageSession.SetRoleName(info.stageRoleIconKey);
    }

    /// <summary>Begins the visit to a stage whose scene is open although nobody entered it.</summary>
    public void InferCurrentStage()
    {
        if (!CurrentStage.IsNull) return;
        Log.Info("ZyrelRuntimeData: Infer CurrentStage by static config.");
        if (ZyrelDataManager.Instance.StaticInferCurrentSceneStageInfo() is { } stage) SetStageSessionIDP(stage.IDPair, CheckpointIDNull);
    }

    public void SetStageSaveCopyBeforeEnter(StageIDPair stage)
    {
        stageSaveCopyBeforeEnter = stage.IsValid ? stage.GetOrCreateStageSave?.DeepCopy() : null;
        if (stageSaveCopyBeforeEnter is not null) Log.Info("StageSave copied.");
    }

    public void RemoveStageSaveCopyBeforeEnter() => stageSaveCopyBeforeEnter = null;
    public StageIDPair GetSaveCopyStageIDPair() => stageSaveCopyBeforeEnter?.IDPair ?? StageIDPair.Null;
    public StageInfo_SaveData? GetStageSaveCopyBeforeEnter(StageIDPair stage) =>
        stageSaveCopyBeforeEnter is { } copy && copy.IDPair.Equals(stage) ? copy : null;

    public void SetCurrentStageSessionTaskStatus(int localTaskID, StageTaskStatus status) => stageSession.SetTaskStatus(localTaskID, status);
    public StageTaskStatus GetCurrentStageSessionTaskStatus(int localTaskID) => stageSession.GetTaskStatus(localTaskID);
    public void SetCurrentStageSessionCheckpoint(int localID) => stageSession.CheckpointID = localID;
    public StageCheckpoint? GetCurrentStageSessionCheckpoint() => stageSession.GetSessionCheckpoint();
    public void SetCurrentStageSessionButterflyEffectTriggered(int id) => stageSession.SetButterflyEffectTriggered(id);
    public bool IsCurrentStageSessionButterflyEffectTriggered(int id) => stageSession.IsButterflyEffectTriggered(id);
    public void SetCurrentStageSessionStatus(StageSaveStatus status) => stageSession.SetStageStatus(status);
    public StageSaveStatus GetCurrentStageSessionStatus() => stageSession.GetStageStatus();
}
