namespace Zyrel;

/// <summary>The quest of a stage: its events, and which leads to which.</summary>
public sealed class StageQuestChain
{
    public StageQuestEvent[] events = [];
    public IDChain chains;

    public bool HasQuest => events.Length > 0;

    public StageQuestEvent? GetEvent(int id)
    {
        var found = Array.Find(events, ev => ev.id == id);
        if (found is null) Log.Error($"QuestEvent#{id} not found.");
        return found;
    }

    public StageQuestEvent? GetStartEvent() => Array.Find(events, static ev => ev.IsStart);
    public StageQuestEvent? GetSuccessEvent() => Array.Find(events, static ev => ev.IsSuccess);

    /// <summary>What is told of a quest. Whoever lost it and then went another way still has it before them.</summary>
    public StageQuestEvent? GetStanding(StageQuestEvent? decisive, bool isStageLost) =>
        decisive is { IsFail: true } && !isStageLost ? GetStartEvent() : decisive;

    public IEnumerable<StageQuestEvent> GetSuccessEvents() => events.Where(static ev => ev.IsSuccess);
    public IEnumerable<StageQuestEvent> GetFailEvents() => events.Where(static ev => ev.IsFail);

    /// <summary>The success that the player had, or the one there is to have.</summary>
    public StageQuestEvent? GetActiveOrDefaultSuccessEvent(StageInfo_SaveData? stageSave) =>
        GetSuccessEvents().FirstOrDefault(ev => stageSave?.IsQuestEventActive(ev.id, checkOverrideLevel: true) ?? false) ?? GetSuccessEvent();

    /// <summary>Whether something from another stage can change this quest.</summary>
    public bool HasEffectInfluenceEvent() => Array.Exists(events, static ev => ev.IsEffect);
}
