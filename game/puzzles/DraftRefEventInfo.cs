namespace Zyrel;

/// <summary>Names a story event of some stage, and maybe one of its options.</summary>
public record struct DraftRefEventInfo
{
    public StageIDPair stage;
    public int eventID;
    public int overrideOptionID;

    public DraftRefEventInfo(StageIDPair stage, int eventID, int overrideOptionID = 0) =>
        (this.stage, this.eventID, this.overrideOptionID) = (stage, eventID, overrideOptionID);

    public static DraftRefEventInfo Null => default;
    public readonly bool IsNull => this == default;

    public readonly bool CheckEventActive() => stage.StageSave?.IsStoryEventActive(eventID, overrideOptionID) ?? false;

    /// <summary>Whether both stand in a file in the same words; a stage has other names too.</summary>
    internal readonly bool RawEquals(DraftRefEventInfo other) =>
        stage.RawEquals(other.stage) && eventID == other.eventID && overrideOptionID == other.overrideOptionID;
}
