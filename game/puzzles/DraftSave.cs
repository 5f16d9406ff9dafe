namespace Zyrel;

/// <summary>One way through a drafting topic. The last step is where the player stands.</summary>
public sealed class DraftSave
{
    public int topicID;
    public bool isEnd;
    public List<DraftStepSave> steps = [];

    public int GetLastStepID() => steps.LastOrDefault()?.stepID ?? 0;
    public IEnumerable<int> EnumerateStepIDs() => steps.Select(step => step.stepID);
    public DraftStepSave? GetStep(int id) => steps.Find(step => step.stepID == id);
    public DraftStepSave? GetStepByIndex(int index) => index >= 0 && index < steps.Count ? steps[index] : null;
    public int GetStepCount() => steps.Count;
    public int GetStepIndex(DraftStepSave step) => steps.IndexOf(step);

    public DraftStepSave AppendStep(int id)
    {
        if (GetStep(id) is not null) Log.Warning($"DraftSave TopicID#{topicID}: Duplicate StepID#{id}");
        var step = new DraftStepSave { stepID = id };
        steps.Add(step);
        return step;
    }
}

public sealed class DraftStepSave
{
    public int stepID;
    public bool isStepEnd;

    /// <summary>The right events, one for each slot of the question.</summary>
    public List<DraftRefEventInfo> events = [];
    public int answerOptionID;

    public bool IsStepEnd
    {
        get => isStepEnd;
        set => isStepEnd = value;
    }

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
