namespace Zyrel;

/// <summary>What can be reasoned about, and what comes of it.</summary>
[Config("reasoning")]
public sealed partial class ZyrelReasonConfig
{
    public ReasonTopic[] topics = [];
    public StageInferenceInfo[] stageInferences = [];
    public RewriteHintInfo[] rewriteHints = [];
}

/// <summary>A question about a stage, answered step by step.</summary>
public sealed partial class ReasonTopic
{
    public int id;
    public string title = "";
    public StageIDPair refStage;
    public ReasonTopicUnlockMode unlockMode;
    public ReasonStep[] steps = [];

    /// <summary>Only the first open step can be answered.</summary>
    [Written("forceFirstHint")]
    public bool FORCE_FIRST_HINT = true;
}

public enum ReasonTopicUnlockMode { QuestStart, QuestFailed, StageStart }

/// <summary>One or two facts that together give new ones.</summary>
public sealed partial class ReasonStep
{
    public int id;
    public string comment = "";
    public string successResponse = "";
    public bool isEndOfReason;
    public ReasonEventIsotope[] inputs = [];
    public ReasonRefEventInfo[] outputs = [];
    public ReasonStepHint hint = new();
}

/// <summary>Facts that do equally well as an answer.</summary>
public partial struct ReasonEventIsotope
{
    public ReasonRefEventInfo[]? isotopes;
}

public sealed class ReasonStepHint
{
    public string info = "";
}

/// <summary>The inferences that can be earned about one stage.</summary>
public sealed partial class StageInferenceInfo
{
    public StageIDPair stage;
    public InferenceEvent[] events = [];
}

public sealed class InferenceEvent
{
    public StampInfo info = new();
    public EventStampIconStyle iconStyle;
    public InferenceEventRank rank;

    public int id => info.id;
}

public enum InferenceEventRank { Bronze, Silver, Gold }

/// <summary>An inference that points at a butterfly event.</summary>
public sealed class RewriteHintInfo
{
    public ReasonRefEventInfo inferenceEvent;
    public DraftRefEventInfo hintedButterflyEvent;
}
