namespace Zyrel;

/// <summary>The story and quest events that happened in a stage.</summary>
public sealed partial class StageEventSave
{
    public List<StageStoryEvent_Save> storyEventSave = [];
    public List<StageQuestEvent_Save> questEventSave = [];
    public StageIDPair IDPair;

    /// <summary>Events since the lists were last cleared, in their order; one may stand here twice.</summary>
    public List<int> newStoryEventIDs = [];
    public List<int> newQuestEventIDs = [];

    public bool HasStoryEvent => storyEventSave.Count > 0;
    public bool HasQuestEvent => questEventSave.Count > 0;
    public int GetStoryEventCount() => storyEventSave.Count;

    public bool IsStoryEventNew(int id) => newStoryEventIDs.Contains(id);
    public bool IsQuestEventNew(int id) => newQuestEventIDs.Contains(id);
    public IEnumerable<int> EnumerateNewStoryEventIDs() => newStoryEventIDs;
    public IEnumerable<int> EnumerateNewQuestEventIDs() => newQuestEventIDs;
    public void ClearNewStoryEventIDs() => newStoryEventIDs.Clear();
    public void ClearNewQuestEventIDs() => newQuestEventIDs.Clear();

    public void ClearAll()
    {
        storyEventSave.Clear();
        questEventSave.Clear();
        newStoryEventIDs.Clear();
        newQuestEventIDs.Clear();
        IDPair = StageIDPair.Null;
    }

    public StageStoryEvent_Save? GetStoryEvent(int id, bool createIfNotFound) =>
        storyEventSave.Find(id, static (ev, id) => ev.id == id, createIfNotFound, static id => new() { id = id });

    /// <summary>Notes that an event happened and, where there are several ways, in which. False when the stage has no such event.</summary>
    public bool SetStoryEventActive(int id, int optionId)
    {
        if (IDPair.StageInfo?.GetStoryEvent(id) is not { } ev)
        {
            Log.Error($"StoryEvent#{id} not found.");
            return false;
        }
        var save = GetStoryEvent(id, createIfNotFound: true)!;
        var isKnown = save.IsActive && (!ev.HasOverrideOption || save.activeOptionId >= optionId);
        if (ev.HasOverrideOption) save.SetOptionId(optionId);
        save.Activate();
        if (!isKnown) newStoryEventIDs.Add(id);
        return true;
    }

    /// <summary>Whether an event happened. Of several ways only the last one counts; 0 asks for any.</summary>
    public bool IsStoryEventActive(int id, int optionId)
    {
        if (GetStoryEvent(id, createIfNotFound: false) is not { IsActive: true } save) return false;
        return optionId == 0 || save.IsOptionIdActive(optionId) || IDPair.StageInfo?.GetStoryEvent(id) is { HasOverrideOption: false };
    }

    /// <summary>Makes room for a butterfly event: from now on it can happen.</summary>
    public void AllowStoryEventEffect(int id)
    {
        if (IDPair.StageInfo?.GetStoryEvent(id) is null) Log.Error($"StoryEvent#{id} not found.");
        else GetStoryEvent(id, createIfNotFound: true)!.allowEffect = true;
    }

    /// <summary>Makes room, and leaves no more to do.</summary>
    public void DecideStoryEvent(int id)
    {
        AllowStoryEventEffect(id);
        GetStoryEvent(id, createIfNotFound: false)?.isDecided = true;
    }

    /// <summary>What is decided and was not told yet has happened all the same.</summary>
    public void HappenUnseen()
    {
        foreach (var ev in storyEventSave.FindAll(static ev => ev is { isDecided: true, IsActive: false })) SetStoryEventActive(ev.id, 0);
    }

    public bool IsStoryEventEffectAllowed(int id) => GetStoryEvent(id, createIfNotFound: false) is { allowEffect: true };
}
