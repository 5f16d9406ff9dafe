namespace Zyrel;

/// <summary>What the running game knows and no file keeps.</summary>
public sealed partial class ZyrelRuntimeData
{
    public const int CheckpointIDNull = -1;
    public const int NullIndex = -1;

    public ZyrelRuntimeData_StageSession stageSession = new();

    /// <summary>The stage's save as it was before the player entered.</summary>
    public StageInfo_SaveData? stageSaveCopyBeforeEnter;
    public int mainPageIndex = NullIndex;
    public bool IsReturningFromFinalStageSuccessEnd;

    /// <summary>Begins a visit to a stage; the null stage ends it.</summary>
    public void SetStageSessionIDP(StageIDPair stage, int entryCheckpointID)
    {
        stageSession.IDPair = stage;
        stageSession.CheckpointID = stage.IsNull ? CheckpointIDNull : entryCheckpointID;
    }

    public void SetStageSaveCopyBeforeEnter(StageIDPair stage) { }

    /// <summary>Begins the visit to a stage whose scene is open although nobody entered it.</summary>
    public void InferCurrentStage()
    {
        if (!stageSession.IDPair.IsNull) return;
        Log.Info("ZyrelRuntimeData: Infer CurrentStage by static config.");
        if (ZyrelDataManager.Instance.StaticInferCurrentSceneStageInfo() is { } stage) SetStageSessionIDP(stage.IDPair, CheckpointIDNull);
    }
}

/// <summary>This visit to a stage.</summary>
public sealed partial class ZyrelRuntimeData_StageSession
{
    public StageIDPair IDPair { get; set; }
    public int CheckpointID { get; set; }
}
