namespace Zyrel;

/// <summary>Names a story event of some stage, and maybe one of its options.</summary>
public record struct DraftRefEventInfo
{
    public StageIDPair stage;
    public int eventID;
    public int overrideOptionID;

    public DraftRefEventInfo(StageIDPair stage, int eventID, int overrideOptionID = 0) =>
        (this.stage, this.eventID, this.overrideOptionID) = (stage, eventID, overrideOptionID);

    /// <summary>Reads "1-1:9", or "1-1:9:2" for an option, from a content file; null for anything else.</summary>
    public static DraftRefEventInfo? Parse(string text)
    {
        if (text.Split(':') is not [var stage, .. var numbers] || StageIDPair.Parse(stage) is not { } pair) return null;
        var option = 0;
        return numbers.Length is 1 or 2 && int.TryParse(numbers[0], out var id) && (numbers.Length == 1 || int.TryParse(numbers[1], out option))
            ? new(pair, id, option)
            : null;
    }

    public static DraftRefEventInfo Null => default;
    public readonly bool IsNull => this == default;

    public readonly bool CheckEventActive() => stage.StageSave?.IsStoryEventActive(eventID, overrideOptionID) ?? false;

    /// <summary>Whether both stand in a file in the same words; a stage has other names too.</summary>
    internal readonly bool RawEquals(DraftRefEventInfo other) =>
        stage.RawEquals(other.stage) && eventID == other.eventID && overrideOptionID == other.overrideOptionID;
}
