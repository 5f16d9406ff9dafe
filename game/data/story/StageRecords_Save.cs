namespace Zyrel;

public sealed partial class StageTask_Save
{
    public int localTaskID;
    public StageTaskStatus taskStatus;
}

public enum StageTaskStatus { NotAvailable, InProgress, Failed, Finished }

public sealed partial class StageClue_Save
{
    public int localClueID;
    public bool isCollected;
    public bool isDiscarded;
}

public sealed partial class StageCheckpoint_Save
{
    public int localCheckpointID;
    public bool isUnlocked;
}

public sealed partial class StageAccessFlag_Save
{
    public int flagID;
    public int accessCount;
}

/// <summary>The butterfly effects set off in a stage, each once, in their order.</summary>
public sealed partial class StageButterflyEffect_Save
{
    public List<int> activeIDs = [];
}

/// <summary>Items that change hands when a stage ends. Nothing in the game fills it, but saved ones are kept.</summary>
public sealed partial class StageInfo_InvChange
{
    public int playerRoleID;
    public List<int> invItemIDListAdd = [];
    public List<int> invItemIDListRemove = [];
}
