namespace Zyrel;

/// <summary>Something that can happen in a stage and that the player may remember.</summary>
public sealed partial class StageStoryEvent
{
    public StageStoryEventType type;
    public StampInfo info = new();
    public EventStampIconStyle iconStyle;
    public GridXY grid;

    /// <summary>The ways in which it can have happened.</summary>
    public StampInfo[] overrideOptions = [];
}

public enum StageStoryEventType { Default, OverrideOption, ButterflyEffect }
