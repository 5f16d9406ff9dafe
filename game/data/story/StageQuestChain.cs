namespace Zyrel;

/// <summary>The quest of a stage: its events, and which leads to which.</summary>
public sealed partial class StageQuestChain
{
    public StageQuestEvent[] events = [];
    public IDChain chains;

    public StageQuestEvent? GetStartEvent() => Array.Find(events, ev => ev.type == StageQuestEventType.Start);
    public StageQuestEvent? GetSuccessEvent() => Array.Find(events, ev => ev.type == StageQuestEventType.Success);
    public IEnumerable<StageQuestEvent> GetFailEvents() => events.Where(ev => ev.type == StageQuestEventType.Fail);
}

/// <summary>One step of a quest. Of those that happened, the highest level counts.</summary>
public sealed partial class StageQuestEvent
{
    public int id => info.id;

    public StageQuestEventType type;
    public StampInfo info = new();
    public EventStampIconStyle iconStyle;
    public GridXY grid;
    public int overrideLevel;

    /// <summary>Takes over the level of the events that led here.</summary>
    public bool passiveOverrideLevel;
    public ExtraStampDirection extraStampDirection;
    public string extraStampInfoText = "";
    public int effectChainID;
}

public enum StageQuestEventType { Default, Start, Fail, Success, ButterflyEffect }

/// <summary>The side on which a quest card has a smaller one.</summary>
public enum ExtraStampDirection { None, Left, Right, Up, Down }
