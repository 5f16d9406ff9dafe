namespace Zyrel;

/// <summary>One step of a quest. Of those that happened, the highest level counts.</summary>
public sealed class StageQuestEvent
{
    private bool isLoopReported;

    public StageQuestEventType type;
    public StampInfo info = new();
    public EventStampIconStyle iconStyle;
    public GridXY grid;
    public int overrideLevel;

    /// <summary>Takes over the level of the events that led here.</summary>
    public bool passiveOverrideLevel;
    public ExtraStampDirection extraStampDirection;

    /// <summary>On the smaller card; for a start, success or failure also the line that tells what the quest is about.</summary>
    public string extraStampInfoText = "";

    /// <summary>What that line says instead once the player has come further. The first counts whose conditions all hold.</summary>
    public LaterText[] laterTexts = [];

    /// <summary>How the journal remembers the hour when the quest has come to this; as it ended, if nothing is said here.</summary>
    public StageSummary? summary;

    /// <summary>The chain of cards or slides that a butterfly effect opens.</summary>
    public int effectChainID;

    /// <summary>The smaller card's text at this moment.</summary>
    public string ExtraText => Array.Find(laterTexts, static later => Array.TrueForAll(later.when, static known => known.Evaluate()))?.text ?? extraStampInfoText;

    [Id] public int id => info.id;
    public bool IsStart => type == StageQuestEventType.Start;
    public bool IsSuccess => type == StageQuestEventType.Success;
    public bool IsFail => type == StageQuestEventType.Fail;
    public bool IsEffect => type == StageQuestEventType.ButterflyEffect;

    public bool HasExtraStamp => type != StageQuestEventType.Default;

    public GridXY ExtraStampGrid => extraStampDirection switch
    {
        ExtraStampDirection.Left => new(grid.row, grid.column - 1),
        ExtraStampDirection.Right => new(grid.row, grid.column + 1),
        ExtraStampDirection.Up => new(grid.row - 1, grid.column),
        ExtraStampDirection.Down => new(grid.row + 1, grid.column),
        _ => grid,
    };

    /// <summary>Its level, after what has happened in this visit or, without <paramref name="fromSession"/>, ever.</summary>
    public int GetOverrideLevel(StageIDPair stage, bool fromSession)
    {
        if (!passiveOverrideLevel || stage.StageSave is not { } save || stage.StageInfo is not { } info) return overrideLevel;
        return FindLevel(info.questChain, fromSession ? ZData.Runtime.stageSession.tempEventSave : save.eventSave, []);
    }

    private int FindLevel(StageQuestChain quest, StageEventSave happened, HashSet<int> way)
    {
        if (!passiveOverrideLevel) return overrideLevel;
        if (!way.Add(id))
        {
            if (!isLoopReported) Log.Error($"QuestEvent#{id} leads back to itself.");
            isLoopReported = true;
            return overrideLevel;
        }
        var level = overrideLevel;
        foreach (var previous in quest.chains.EnumeratePreviousIDs(id))
            if (happened.IsQuestEventActive(previous, checkOverrideLevel: false) && quest.GetEvent(previous) is { } ev)
                level = Math.Max(level, ev.FindLevel(quest, happened, way));
        way.Remove(id);
        return level;
    }
}

public enum StageQuestEventType { Default, Start, Fail, Success, ButterflyEffect }

/// <summary>The side on which a quest card has a smaller one.</summary>
public enum ExtraStampDirection { None, Left, Right, Up, Down }

/// <summary>What is said from a certain moment on.</summary>
public sealed class LaterText
{
    public ZyrelCondition[] when = [];
    public string text = "";
}
