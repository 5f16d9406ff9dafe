namespace Zyrel;

/// <summary>The events of a stage, as its screens ask for them.</summary>
public sealed partial class StageInfo_SaveData
{
    public bool HasStoryEvent => eventSave.HasStoryEvent;
    public StageStoryEvent_Save? GetStoryEvent(int id, bool createIfNotFound) => eventSave.GetStoryEvent(id, createIfNotFound);
    public bool SetStoryEventActive(int id, int optionId) => eventSave.SetStoryEventActive(id, optionId);
    public bool IsStoryEventActive(int id, int optionId) => eventSave.IsStoryEventActive(id, optionId);
    public void AllowStoryEventEffect(int id) => eventSave.AllowStoryEventEffect(id);
    public bool IsStoryEventEffectAllowed(int id) => eventSave.IsStoryEventEffectAllowed(id);
    public bool IsStoryEventHidden(int id) => !ZData.Config.conditionConfig.IsStoryEventRevealed(IDPair, id);

    public bool HasQuestEvent => eventSave.HasQuestEvent;
    public StageQuestEvent_Save? GetQuestEvent(int id, bool createIfNotFound) => eventSave.GetQuestEvent(id, createIfNotFound);

    /// <remarks>Whoever wins its quest in an hour that was won before has seen what changed there, and need not live it to its end again.</remarks>
    public bool SetQuestEventActive(int id)
    {
        if (!eventSave.SetQuestEventActive(id)) return false;
        if (IsFinishedSuccess && IDPair.StageInfo?.GetQuestEvent(id) is { IsSuccess: true }) knownChanges = CountChanges();
        return true;
    }

    public bool IsQuestEventActive(int id, bool checkOverrideLevel) => eventSave.IsQuestEventActive(id, checkOverrideLevel);
    public int GetQuestOverrideMaxLevel() => eventSave.GetQuestOverrideMaxLevel();

    public bool IsQuestStarted() =>
        IDPair.StageInfo?.questChain.GetStartEvent() is { } start && IsQuestEventActive(start.id, checkOverrideLevel: false);

    /// <summary>Whether the quest was won: in any way, or in the one that the author put first.</summary>
    public bool IsQuestComplete(bool anyComplete)
    {
        if (IDPair.StageInfo?.questChain is not { } quest) return false;
        return anyComplete
            ? quest.GetSuccessEvents().Any(ev => IsQuestEventActive(ev.id, checkOverrideLevel: true))
            : quest.GetSuccessEvent() is { } first && IsQuestEventActive(first.id, checkOverrideLevel: false);
    }
}
