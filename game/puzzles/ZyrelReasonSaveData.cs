namespace Zyrel;

/// <summary>The answers given in reasoning, and the inferences they earned.</summary>
public sealed partial class ZyrelReasonSaveData
{
    public List<ReasonSave> save = [];
    public List<StageInferenceSave> inferenceSaves = [];
}

public sealed partial class ReasonSave
{
    public int topicID;
    public bool isEnd;
    public List<ReasonStepSave> steps = [];
    public List<int> hintedStepIDs = [];
}

public sealed partial class ReasonStepSave
{
    /// <summary>The step answered, or -1 for the one the player is working on.</summary>
    public int stepID;
    public bool isStepEnd;
    public List<ReasonRefEventInfo> inputs = [];
}

public sealed partial class StageInferenceSave
{
    public StageIDPair stage;
    public List<int> inferenceEventIds = [];
}
