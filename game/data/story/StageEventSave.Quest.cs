namespace Zyrel;

public sealed partial class StageEventSave
{
    public StageQuestEvent_Save? GetQuestEvent(int id, bool createIfNotFound) =>
        questEventSave.Find(id, static (ev, id) => ev.id == id, createIfNotFound, static id => new() { id = id });

    /// <summary>Notes that a quest event happened; the first success of a stage pays. False when the stage has no such event.</summary>
    public bool SetQuestEventActive(int id)
    {
        if (IDPair.StageInfo?.GetQuestEvent(id) is not { } ev)
        {
            Log.Error($"QuestEvent#{id} not found.");
            return false;
        }
        var save = GetQuestEvent(id, createIfNotFound: true)!;
        if (!save.IsActive) newQuestEventIDs.Add(id);
        save.Activate();
        // The one that happened last is told, even if it is not new.
        if ((ev.IsFail || ev.IsSuccess) && questEventSave.Remove(save)) questEventSave.Add(save);
        if (ev.IsSuccess) ZData.Save.currencySave.ApplyOnceStageGainQuestSuccessCurrency(IDPair);
        return true;
    }

    /// <summary>Whether a quest event happened and, if that is asked, was not overridden by one of a higher level.</summary>
    public bool IsQuestEventActive(int id, bool checkOverrideLevel)
    {
        if (GetQuestEvent(id, createIfNotFound: false) is not { IsActive: true }) return false;
        if (!checkOverrideLevel || IDPair.StageInfo?.GetQuestEvent(id) is not { } ev) return true;
        var level = ev.GetOverrideLevel(IDPair, fromSession: false);
        return level <= 0 || level >= GetQuestOverrideMaxLevel();
    }

    /// <summary>The last event of a kind that happened.</summary>
    public StageQuestEvent? GetLatestQuestEvent(Func<StageQuestEvent, bool> isMeant, bool checkOverrideLevel) => IDPair.StageInfo?.questChain.events
        .Where(ev => isMeant(ev) && IsQuestEventActive(ev.id, checkOverrideLevel)).MaxBy(ev => questEventSave.FindIndex(save => save.id == ev.id));

    /// <summary>The last of the good ends that happened, or of the bad ones.</summary>
    public StageQuestEvent? GetLatestEnd(bool isLost, bool checkOverrideLevel) =>
        GetLatestQuestEvent(isLost ? static ev => ev.IsFail : static ev => ev.IsSuccess, checkOverrideLevel);

    /// <summary>The event that says how the quest stands: the latest success, else the latest failure, else its beginning; null before that.</summary>
    public StageQuestEvent? GetDecisiveQuestEvent()
    {
        if (GetLatestEnd(isLost: false, checkOverrideLevel: true) is { } success) return success;
        if (GetLatestQuestEvent(static ev => ev.IsStart, checkOverrideLevel: true) is not { } start) return null;
        return GetLatestEnd(isLost: true, checkOverrideLevel: true) ?? start;
    }

    /// <summary>The highest level of all that happened, at least 0.</summary>
    public int GetQuestOverrideMaxLevel()
    {
        var highest = 0;
        foreach (var ev in IDPair.StageInfo?.questChain.events ?? [])
            if (ev.overrideLevel > highest && IsQuestEventActive(ev.id, checkOverrideLevel: false)) highest = ev.overrideLevel;
        return highest;
    }
}
