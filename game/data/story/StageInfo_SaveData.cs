using System.Text.Json.Serialization;

namespace Zyrel;

/// <summary>What has happened in one stage.</summary>
public sealed partial class StageInfo_SaveData : IJsonOnDeserialized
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

    /// <summary>How many changes from other hours there were when it was last lived to its end, or its quest won after it, or else entered first.</summary>
    public int knownChanges;

    public StageInfo_SaveData() { }

    public StageInfo_SaveData(int storylineID, int stageLocalID)
    {
        this.storylineID = storylineID;
        this.stageLocalID = stageLocalID;
        eventSave.IDPair = IDPair;
    }

    public StageIDPair IDPair => new(storylineID, stageLocalID);

    /// <summary>Events of a stage that does not know its own name would never be written down.</summary>
    void IJsonOnDeserialized.OnDeserialized()
    {
        if (eventSave.IDPair.IsNull) eventSave.IDPair = IDPair;
    }

    public bool IsNotFinished => stageStatus == StageSaveStatus.Default;
    public bool IsFinishedFailed => stageStatus == StageSaveStatus.Failed;
    public bool IsFinishedSuccess => stageStatus == StageSaveStatus.Success;
    public bool HasFinishedRecord => IsFinishedFailed || IsFinishedSuccess;

    /// <summary>Notes how the stage ended. A success stays one, unless somebody insists.</summary>
    public void SetStageStatus(StageSaveStatus status, bool forceSet)
    {
        if (!forceSet && (status == StageSaveStatus.Default || IsFinishedSuccess)) return;
        Log.Info($"StageSave {IDPair} StageStatus: {stageStatus} --> {status}");
        stageStatus = status;
    }

    /// <summary>What the journal remembers of it: how it ended, and in which way if there are several.</summary>
    public StageSummary? GetStageSummary() =>
        (HasFinishedRecord ? eventSave.GetLatestEnd(isLost: IsFinishedFailed, checkOverrideLevel: true)?.summary : null) ?? IDPair.StageInfo?.GetStageSummary(IsFinishedSuccess, IsFinishedFailed);

    /// <summary>What the stage's role has to say about it, before and after.</summary>
    public string? GetRoleNarration() => IDPair.StageInfo is { } stage
        ? L10N.Localize(IsFinishedSuccess ? stage.roleNarrationAfter : stage.roleNarrationBefore, inScene: false)
        : null;

    /// <summary>Tells everybody that the stage is over, and opens what has become possible.</summary>
    public void SetStageEnd(bool showPauseUI)
    {
        if (ZData.Runtime.CurrentStage.Equals(IDPair))
        {
            ZData.Runtime.stageSession.IsOver = true;
            ZData.Save.storylinesSave.stageUnderWay = StageIDPair.Null;
        }
        knownChanges = CountChanges();
        ZyrelEventManager.Instance.NotifyStageEnd(storylineID, stageLocalID, showPauseUI);
        RefreshAllUnlockables();
    }

    public void RefreshAllUnlockables()
    {
        Log.Info("StageInfo.RefreshAllUnlockables");
        ZData.Save.storylinesSave.RefreshStageDependencies(IDPair);
        ZData.Save.timelineSave.UnlockAvailableTimemarks();
        ZData.Save.mindmapSave.RefreshAllUnlockables();
    }

    public StageInfo_SaveData DeepCopy() => Records.Copy(this);

    /// <summary>For developers: the stage is as if nobody had been there, but keeps what it set off elsewhere.</summary>
    public void ResetStageSave()
    {
        eventSave.ClearAll();
        eventSave.IDPair = IDPair;
        accessFlagSave.Clear();
        trivialRewriteTags.Clear();
        stageStatus = StageSaveStatus.Default;
        stageLockState = StageLockState.Locked;
    }
}

public enum StageSaveStatus { Default, Failed, Success }
