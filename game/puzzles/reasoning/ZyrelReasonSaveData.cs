namespace Zyrel;

/// <summary>The answers given in reasoning, and the inferences they earned.</summary>
public sealed class ZyrelReasonSaveData
{
    public List<ReasonSave> save = [];
    public List<StageInferenceSave> inferenceSaves = [];

    public ReasonSave? GetReason(int topicID, bool autoCreate) =>
        save.Find(topicID, static (topic, id) => topic.topicID == id, autoCreate, static id => new() { topicID = id });

    public StageInferenceSave? GetStageInferenceSave(StageIDPair stage, bool autoCreate) =>
        inferenceSaves.Find(stage, static (row, stage) => row.stage.Equals(stage), autoCreate, static stage => new() { stage = stage });

    /// <summary>The player has earned an inference; story events are not earned here.</summary>
    public void SetInferenceEvent(ReasonRefEventInfo ev)
    {
        if (ev.IsInference) GetStageInferenceSave(ev.stage, autoCreate: true)!.SetEvent(ev.eventID);
    }

    public bool HasInferenceEvent(StageIDPair stage, int eventId) => GetStageInferenceSave(stage, autoCreate: false)?.GetEvent(eventId) ?? false;
    public int GetInferenceEventCount(StageIDPair stage) => GetStageInferenceSave(stage, autoCreate: false)?.inferenceEventIds.Count ?? 0;

    /// <summary>Whether a fact went into a finished answer of any topic: it serves only once.</summary>
    public bool IsEventUsed(ReasonRefEventInfo ev) =>
        save.Exists(topic => topic.steps.Exists(step => step.isStepEnd && step.inputs.Exists(input => input.RawEquals(ev))));

    public void Dev_RemoveInferenceEvent(ReasonRefEventInfo ev)
    {
        if (ev.IsInference) GetStageInferenceSave(ev.stage, autoCreate: false)?.Dev_RemoveEvent(ev.eventID);
    }
}

/// <summary>The inferences earned about one stage, in their order.</summary>
public sealed class StageInferenceSave
{
    public StageIDPair stage;
    public List<int> inferenceEventIds = [];

    public bool GetEvent(int id) => inferenceEventIds.Contains(id);

    public void SetEvent(int id)
    {
        if (!GetEvent(id)) inferenceEventIds.Add(id);
    }

    public void Dev_RemoveEvent(int id) => inferenceEventIds.Remove(id);
}
