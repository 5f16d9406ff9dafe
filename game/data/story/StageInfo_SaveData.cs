namespace Zyrel;

/// <summary>What has happened in one stage.</summary>
public sealed partial class StageInfo_SaveData
{
    public int storylineID;
    public int stageLocalID;
    public List<StageTask_Save> taskSave = [];
    public List<StageClue_Save> clueSave = [];
    public List<StageCheckpoint_Save> checkpointSave = [];
    public List<StageAccessFlag_Save> accessFlagSave = [];
    public StageEventSave eventSave = new();
    public StageInfo_InvChange invChangeOnStageEnd = new();
    public StageSaveStatus stageStatus;
    public StageLockState stageLockState;
    public StageButterflyEffect_Save butterflyEffect_Save = new();
    public List<string> trivialRewriteTags = [];

    public StageInfo_SaveData() { }

    public StageInfo_SaveData(int storylineID, int stageLocalID)
    {
        this.storylineID = storylineID;
        this.stageLocalID = stageLocalID;
        eventSave.IDPair = new(storylineID, stageLocalID);
    }

    public bool IsVisited => stageLockState == StageLockState.Visited;
    public bool IsFinishedSuccess => stageStatus == StageSaveStatus.Success;

    public StageStoryEvent_Save? GetStoryEvent(int id, bool createIfNotFound) =>
        eventSave.storyEventSave.Find(id, static (ev, id) => ev.id == id, createIfNotFound, static id => new() { id = id });

    /// <summary>Whether an event happened, in a certain way or, with 0, in any.</summary>
    public bool IsStoryEventActive(int id, int optionId) =>
        GetStoryEvent(id, createIfNotFound: false) is { state: StageStoryEventState.Active } ev && (optionId == 0 || ev.activeOptionId == optionId);

    public bool IsQuestEventActive(int id, bool checkOverrideLevel) =>
        eventSave.questEventSave.Exists(ev => ev.id == id && ev.state == StageQuestEventState.Active);

    public bool IsQuestComplete(bool anyComplete) => false;
}

public enum StageSaveStatus { Default, Failed, Success }

/// <summary>How far a stage was opened, seen and entered.</summary>
public enum StageLockState { Locked, UnlockableJustNow, UnlockableNew, UnlockedNew, Visited, Discarded }
