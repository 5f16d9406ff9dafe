namespace Zyrel;

/// <summary>Something that can happen in a stage and that the player may remember.</summary>
public sealed class StageStoryEvent
{
    public StageStoryEventType type;
    public StampInfo info = new();
    public EventStampIconStyle iconStyle;
    public GridXY grid;

    /// <summary>The ways in which it can have happened.</summary>
    public StampInfo[] overrideOptions = [];

    [Id] public int id => info.id;
    public bool HasOverrideOption => type == StageStoryEventType.OverrideOption;
    public bool IsButterflyEffect => type == StageStoryEventType.ButterflyEffect;

    /// <summary>The card of an option; 0 for the event's own.</summary>
    public StampInfo? GetOverrideOption(int optionId) => optionId == 0 ? info : Array.Find(overrideOptions, option => option.id == optionId);

    /// <summary>What is on its card: where it can happen in several ways, that one. A save may know ways that the story has no more.</summary>
    public StampInfo CardOf(int optionId) => (HasOverrideOption ? GetOverrideOption(optionId) : null) ?? info;
}

/// <summary>A butterfly event makes room for something small in the past of another stage.</summary>
public enum StageStoryEventType { Default, OverrideOption, ButterflyEffect }
