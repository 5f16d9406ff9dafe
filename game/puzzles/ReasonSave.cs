namespace Zyrel;

/// <summary>The steps answered in one topic, in their order, and the one the player is working on.</summary>
public sealed class ReasonSave
{
    public int topicID;
    public bool isEnd;
    public List<ReasonStepSave> steps = [];
    public List<int> hintedStepIDs = [];

    public ReasonStepSave? GetStep(int id) => steps.Find(step => step.stepID == id);
    public ReasonStepSave? GetStepByIndex(int index) => index >= 0 && index < steps.Count ? steps[index] : null;
    public int GetStepCount() => steps.Count;
    public int GetStepIndex(ReasonStepSave step) => steps.IndexOf(step);
    public int GetLastStepID() => steps.LastOrDefault()?.stepID ?? 0;

    public ReasonStepSave AppendStep(int id)
    {
        if (GetStep(id) is not null) Log.Warning($"ReasonSave TopicID#{topicID}: Duplicate StepID#{id}");
        var step = new ReasonStepSave { stepID = id };
        steps.Add(step);
        return step;
    }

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

public sealed class ReasonStepSave
{
    /// <summary>The step answered, or -1 for the one the player is working on.</summary>
    public int stepID;
    public bool isStepEnd;

    /// <summary>The answer slot by slot; the null reference for an empty one.</summary>
    public List<ReasonRefEventInfo> inputs = [];

    public bool IsStepEnd
    {
        get => isStepEnd;
        set => isStepEnd = value;
    }

    public void SetEvents(IEnumerable<ReasonRefEventInfo>? evs) => inputs = [.. evs ?? []];
}
