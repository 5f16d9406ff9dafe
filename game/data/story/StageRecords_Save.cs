namespace Zyrel;

public sealed class StageTask_Save
{
    public int localTaskID;
    public StageTaskStatus taskStatus;
}

public enum StageTaskStatus { NotAvailable, InProgress, Failed, Finished }

public sealed class StageClue_Save
{
    public int localClueID;
    public bool isCollected;
    public bool isDiscarded;
}

public sealed class StageCheckpoint_Save
{
    public int localCheckpointID;
    public bool isUnlocked;
}

public sealed class StageAccessFlag_Save
{
    public int flagID;
    public int accessCount;

    public void Access() => accessCount++;
    public void Reset() => accessCount = 0;
    public int GetAccessCount() => accessCount;
    public bool IsAccessed() => accessCount > 0;
}

/// <summary>The butterfly effects set off in a stage, each once, in their order.</summary>
public sealed class StageButterflyEffect_Save
{
    public List<int> activeIDs = [];

    public bool HasAnyIDActive => activeIDs.Count > 0;
    public bool IsIDActive(int id) => activeIDs.Contains(id);
    public void Clear() => activeIDs.Clear();

    public void SetIDActive(int id)
    {
        if (!IsIDActive(id)) activeIDs.Add(id);
    }

    /// <summary>Whether something was set off since an older copy was made.</summary>
    public bool HasNewActive(StageButterflyEffect_Save olderSave) => activeIDs.Exists(id => !olderSave.IsIDActive(id));
}

/// <summary>Items that change hands when a stage ends. Nothing in the game fills it, but saved ones are kept.</summary>
public sealed class StageInfo_InvChange
{
    public int playerRoleID;
    public List<int> invItemIDListAdd = [];
    public List<int> invItemIDListRemove = [];
}
