namespace Zyrel;

public enum ReasonEventInputSource { StoryEvent, InferenceEvent }

/// <summary>Names a fact: a story event of some stage, or an inference about it.</summary>
public record struct ReasonRefEventInfo
{
    public ReasonEventInputSource source;
    public StageIDPair stage;
    public int eventID;

    /// <summary>One of the event's options; 0 for the event itself.</summary>
    public int overrideOptionID;

    private ReasonRefEventInfo(ReasonEventInputSource source, StageIDPair stage, int eventID, int option = 0) =>
        (this.source, this.stage, this.eventID, overrideOptionID) = (source, stage, eventID, option);

    public ReasonRefEventInfo(DraftRefEventInfo ev)
        : this(ReasonEventInputSource.StoryEvent, ev.stage, ev.eventID, ev.overrideOptionID) { }

    /// <summary>Reads a story event, "1-1:9:2", or an inference, "infer:1-1:2", from a content file; null for anything else.</summary>
    public static ReasonRefEventInfo? Parse(string text)
    {
        const string Inference = "infer:";
        var isInference = text.StartsWith(Inference);
        if (DraftRefEventInfo.Parse(isInference ? text[Inference.Length..] : text) is not { } ev) return null;
        return isInference ? InferEventRef(ev.stage, ev.eventID) : new(ev);
    }

    public static ReasonRefEventInfo Null => default;
    public static ReasonRefEventInfo StoryEventRef(StageIDPair stage, int id, int option) => new(ReasonEventInputSource.StoryEvent, stage, id, option);
    public static ReasonRefEventInfo InferEventRef(StageIDPair stage, int id) => new(ReasonEventInputSource.InferenceEvent, stage, id);

    public readonly bool IsNull => this == default;
    public readonly bool IsInference => source == ReasonEventInputSource.InferenceEvent;

    public readonly StageStoryEvent? StoryEvent => IsInference ? null : stage.StageInfo?.GetStoryEvent(eventID);
    public readonly StageStoryEvent_Save? StoryEventSave => IsInference ? null : stage.StageSave?.GetStoryEvent(eventID, createIfNotFound: false);
    public readonly bool StoryEventActiveIgnoreOption => !IsInference && CheckEventActive(checkActiveOption: false);

    public readonly InferenceEvent? InferenceEvent => IsInference ? ZData.Config.reasonConfig.GetInferenceEvent(stage, eventID) : null;
    public readonly bool InferenceEventActive => IsInference && ZData.Save.reasonSave.HasInferenceEvent(stage, eventID);

    public readonly StampInfo? Card => IsInference ? InferenceEvent?.info : StoryEvent?.CardOf(overrideOptionID);

    /// <summary>Whether the player knows of it.</summary>
    public readonly bool CheckEventActive(bool checkActiveOption) => IsInference
        ? InferenceEventActive
        : stage.StageSave?.IsStoryEventActive(eventID, checkActiveOption ? overrideOptionID : 0) ?? false;

    /// <summary>The collected options that no answer has used up, lowest first.</summary>
    public readonly IEnumerable<int> EnumerateUnusedOptionIds()
    {
        var ev = this;
        return StoryEventSave?.optionIds.Where(option => !ZData.Save.reasonSave.IsEventUsed(ev with { overrideOptionID = option })) ?? [];
    }

    public readonly int GetUnusedOptionCount() => EnumerateUnusedOptionIds().Count();
    public readonly int GetUnusedOptionIndex(int optionId) => EnumerateUnusedOptionIds().ToList().IndexOf(optionId);
    public readonly int GetNewestUnusedOptionId() => EnumerateUnusedOptionIds().LastOrDefault();

    public readonly string[] GetUnusedOptionTexts()
    {
        var ev = StoryEvent;
        return [.. EnumerateUnusedOptionIds().Select(option => ev?.CardOf(option).text ?? "")];
    }

    /// <summary>What its card says: of an event that can have happened in several ways, those that are still to be used. Null for no event.</summary>
    public readonly string[]? GetShownTexts() =>
        IsNull || StoryEvent is not { } ev ? null : ev.HasOverrideOption ? GetUnusedOptionTexts() : [ev.info.text];

    /// <summary>For the log: "S1-1:EVT#9-op.2".</summary>
    public override readonly string ToString() =>
        $"S{stage}:{(IsInference ? "INF" : "EVT")}#{eventID}{(overrideOptionID > 0 ? $"-op.{overrideOptionID}" : "")}";

    /// <summary>Whether both stand in a file in the same words; a stage has other names too.</summary>
    internal readonly bool RawEquals(ReasonRefEventInfo other) =>
        source == other.source && stage.RawEquals(other.stage) && eventID == other.eventID && overrideOptionID == other.overrideOptionID;
}
