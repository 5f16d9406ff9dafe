namespace Zyrel;

/// <summary>What can be reasoned about, and what comes of it.</summary>
[Config("reasoning")]
public sealed class ZyrelReasonConfig
{
    public ReasonTopic[] topics = [];
    public StageInferenceInfo[] stageInferences = [];
    public RewriteHintInfo[] rewriteHints = [];

    public ReasonTopic? GetTopic(int id) => Array.Find(topics, topic => topic.id == id);
    public ReasonTopic? GetTopic(StageIDPair stage) => Array.Find(topics, topic => topic.refStage.Equals(stage));

    public int GetTopicCountByStoryline(int storylineID, bool checkUnlock) => EnumerateTopicsByStoryline(storylineID, checkUnlock).Count();
    public IEnumerable<ReasonTopic> EnumerateTopicsByStoryline(int storylineID, bool checkUnlock) => topics.OfStoryline(storylineID, checkUnlock);

    public StageInferenceInfo? GetStageInference(StageIDPair stage) => Array.Find(stageInferences, row => row.stage.Equals(stage));
    public InferenceEvent? GetInferenceEvent(StageIDPair stage, int eventID) => GetStageInference(stage)?.GetEvent(eventID);

    /// <summary>The inference that points at a butterfly event; the null reference when there is none.</summary>
    public ReasonRefEventInfo GetRewriteHintSource(DraftRefEventInfo hintedButterflyEvent) =>
        Array.Find(rewriteHints, hint => hint.hintedButterflyEvent.Equals(hintedButterflyEvent))?.inferenceEvent ?? ReasonRefEventInfo.Null;
}

/// <summary>The inferences that can be earned about one stage.</summary>
public sealed class StageInferenceInfo
{
    public StageIDPair stage;
    public InferenceEvent[] events = [];

    public InferenceEvent? GetEvent(int id) => Array.Find(events, ev => ev.id == id);
}

public sealed class InferenceEvent
{
    public StampInfo info = new();
    public EventStampIconStyle iconStyle;
    public InferenceEventRank rank;

    [Id] public int id => info.id;
}

public enum InferenceEventRank { Bronze, Silver, Gold }

/// <summary>An inference that points at a butterfly event.</summary>
public sealed class RewriteHintInfo
{
    public ReasonRefEventInfo inferenceEvent;
    public DraftRefEventInfo hintedButterflyEvent;
}
