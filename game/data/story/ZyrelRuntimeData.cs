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
}

/// <summary>This visit to a stage.</summary>
public sealed partial class ZyrelRuntimeData_StageSession;
