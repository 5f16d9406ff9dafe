namespace Zyrel;

/// <summary>The steps answered in one topic, in their order, and the one the player is working on.</summary>
public sealed class ReasonSave : TopicSave<ReasonStepSave>
{
    /// <summary>The number of a step that is still to be answered.</summary>
    public const int WorkingStepID = -1;

    public List<int> hintedStepIDs = [];

    /// <summary>Forgets all answers and what they earned.</summary>
    public void Dev_ClearSave()
    {
        var topic = ZData.Config.reasonConfig.GetTopic(topicID);
        foreach (var step in steps) topic?.GetStep(step.stepID)?.Dev_RemoveOutputs();
        isEnd = false;
        steps.Clear();
        hintedStepIDs.Clear();
    }
}

public sealed class ReasonStepSave : TopicStepSave
{
    /// <summary>The answer slot by slot; the null reference for an empty one.</summary>
    public List<ReasonRefEventInfo> inputs = [];

    public void SetEvents(IEnumerable<ReasonRefEventInfo>? evs) => inputs = [.. evs ?? []];
}
