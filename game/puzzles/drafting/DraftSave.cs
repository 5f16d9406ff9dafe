namespace Zyrel;

/// <summary>One way through a drafting topic.</summary>
public sealed class DraftSave : TopicSave<DraftStepSave>, IThinkingTopic
{
    public DraftTopic? Topic => ZData.Config.draftConfig.GetTopic(topicID);

    /// <summary>False for what was told of an evening, or in a step, that the game no longer has.</summary>
    public bool CanBeRead => Topic is { steps.Length: > 0 } topic && steps.TrueForAll(step => topic.GetStep(step.stepID) is not null);

    string IThinkingTopic.Question => Topic?.title ?? "";
    StageIDPair IThinkingTopic.RefStage => Topic?.refStage ?? StageIDPair.Null;
    bool IThinkingTopic.IsThoughtThrough => isEnd;

    public IEnumerable<int> EnumerateStepIDs() => steps.Select(step => step.stepID);
}

public sealed class DraftStepSave : TopicStepSave
{
    /// <summary>The right events, one for each slot of the question.</summary>
    public List<DraftRefEventInfo> events = [];
    public int answerOptionID;

    public IEnumerable<DraftRefEventInfo> EnumerateEvents() => events;
    public void SetEvents(IEnumerable<DraftRefEventInfo>? evs) => events = [.. evs ?? []];
    public void SetAnswerOption(int id) => answerOptionID = id;
}

/// <summary>The steps of a topic whose answer slots were paid for.</summary>
public sealed class DraftConsumptionSave
{
    public int topicID;
    public List<int> unlockedStepIDs = [];

    public bool IsStepUnlocked(int stepID) => unlockedStepIDs.Contains(stepID);

    public void SetStepUnlocked(int stepID)
    {
        if (!IsStepUnlocked(stepID)) unlockedStepIDs.Add(stepID);
    }
}
