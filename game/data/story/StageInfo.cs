namespace Zyrel;

/// <summary>One playable stage: where it is, what is told about it, and all that can happen there.</summary>
[ConfigSet("stages")]
public sealed partial class StageInfo
{
    public int stageID;
    [Id(IsLocal = true)] public int localStageID;
    public int columnInGrid;
    public string stageSceneName = "";
    public StageSubScene[] subScenes = [];
    public string stageDisplayNumber = "";
    public string stageName = "";
    public string stageComment = "";
    public string daypart = "";
    public string location = "";
    public Sprite? eventPickerBackground;
    public Sprite? eventPickerBackgroundRef;
    public string stageRoleIconKey = "";
    public string roleNarrationBefore = "";
    public string roleNarrationAfter = "";
    public int associatedTutorialGroupID;
    public StageSummary defaultSummary = new();
    public StageSummary failedSummary = new();
    public StageSummary successSummary = new();
    public StageStoryEvent[] storyEvents = [];
    public StageQuestChain questChain = new();
    public StageEffectChain[] effectChains = [];
    public StageEffectSlideChain[] effectChainsV2 = [];
    public StageButterflyEffect[] effects = [];
    public StageTask[] tasks = [];
    public StageClue[] clues = [];
    public StageCheckpoint[] checkpoints = [];
    public StageAccessFlag[] accessFlags = [];

    /// <summary>It begins, or ends, in the eleven minutes without a light.</summary>
    public bool beginsInTheDark, endsInTheDark;

    /// <summary>What other hours can do to this one, the most needed first: "event:1-1:3".</summary>
    public ZyrelCondition[] changedBy = [];
}

/// <summary>A further scene of a stage.</summary>
public sealed class StageSubScene
{
    [Id] public string key = "";
    public string description = "";
    public string filename = "";
    public StageSubSceneType type;
}

/// <summary>Whether a scene takes the place of the stage or is opened beside it.</summary>
public enum StageSubSceneType { Replace, Additive }

/// <summary>What the journal shows of a stage, depending on how it ended.</summary>
public sealed class StageSummary
{
    public bool isEmpty;
    public string info = "";
    public Sprite? stageCardImage;

    /// <summary>The larger picture beside the text; the one of the card, unless the file says otherwise.</summary>
    public Sprite? stageInfoImage { get => field ?? stageCardImage; set; }
    public Sprite? stageInfoImageRef { get => field ?? stageInfoImage; set; }
}

/// <summary>A consequence for other stages that this one can set off.</summary>
public sealed class StageButterflyEffect
{
    [Id] public int id;
    public string butterflyEffectInfo = "";
}

public sealed class StageTask
{
    [Id] public int localTaskID;
    public string taskInfo = "";
}

public sealed class StageClue
{
    [Id] public int localClueID;
    public string clueTitle = "";
    public string clueDescription = "";
}

/// <summary>A place in the stage from which the player may begin again.</summary>
public sealed class StageCheckpoint
{
    [Id] public int localCheckpointID;
    public string checkpointTitle = "";

    /// <summary>The list of actions that brings the stage into the state of then.</summary>
    public Template? checkpointActionList;
}

/// <summary>Counts how often something was come by.</summary>
public sealed class StageAccessFlag
{
    [Id] public int flagID;
    public AccessFlagType flagType;
    public string comment = "";

    public bool IsRuntimeFastForwardFlag => flagType == AccessFlagType.RuntimeFastForwardFlag;
}

public enum AccessFlagType { Default, RuntimeFastForwardFlag }
