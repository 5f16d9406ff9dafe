namespace Zyrel;

/// <summary>The way through one topic. The last step is where the player stands.</summary>
public abstract class TopicSave<TStep> where TStep : TopicStepSave, new()
{
    public int topicID;
    public bool isEnd;
    public List<TStep> steps = [];

    public int GetLastStepID() => steps.LastOrDefault()?.stepID ?? 0;
    public TStep? GetStep(int id) => steps.Find(step => step.stepID == id);
    public TStep? GetStepByIndex(int index) => index >= 0 && index < steps.Count ? steps[index] : null;
    public int GetStepCount() => steps.Count;
    public int GetStepIndex(TStep step) => steps.IndexOf(step);

    public TStep AppendStep(int id)
    {
        if (GetStep(id) is not null) Log.Warning($"{GetType().Name} TopicID#{topicID}: Duplicate StepID#{id}");
        var step = new TStep { stepID = id };
        steps.Add(step);
        return step;
    }
}

public abstract class TopicStepSave
{
    public int stepID;
    public bool isStepEnd;

    public bool IsStepEnd
    {
        get => isStepEnd;
        set => isStepEnd = value;
    }
}
