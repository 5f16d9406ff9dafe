namespace Zyrel;

public sealed class StageStoryEvent_Save
{
    public int id;
    public StageStoryEventState state;

    /// <summary>Collected options, lowest first.</summary>
    public List<int> optionIds = [];
    public int activeOptionId;
    public NewMark newMark;

    /// <summary>The player made room for this butterfly event in the past.</summary>
    public bool allowEffect;

    /// <summary>There is nothing left to do for it: it happens at the latest when the player leaves, even if nobody sees it.</summary>
    public bool isDecided;

    public bool IsActive => state == StageStoryEventState.Active;
    public bool IsHidden => state == StageStoryEventState.Hidden;
    public void Activate() => SetState(active: true);
    public void SetState(bool active) => state = active ? StageStoryEventState.Active : StageStoryEventState.Hidden;

    public bool IsOptionIdCollected(int optionId) => optionIds.Contains(optionId);
    public bool IsOptionIdActive(int optionId) => activeOptionId == optionId;
    public int GetOptionIdCount() => optionIds.Count;

    /// <summary>Collects one of the ways in which the event can happen. The highest one counts.</summary>
    public void SetOptionId(int optionId)
    {
        if (IsOptionIdCollected(optionId)) return;
        optionIds.Add(optionId);
        ChooseActiveOption();
        Log.Info($"StoryEvent#{id} set option#{optionId} current active option#{activeOptionId}");
    }

    public void RemoveOptionId(int optionId)
    {
        if (optionIds.Remove(optionId)) ChooseActiveOption();
    }

    private void ChooseActiveOption()
    {
        optionIds.Sort();
        activeOptionId = optionIds.LastOrDefault();
    }
}

public sealed class StageQuestEvent_Save
{
    public int id;
    public StageQuestEventState state;
    public NewMark newMark;

    public bool IsActive => state == StageQuestEventState.Active;
    public bool IsLocked => state == StageQuestEventState.Locked;
    public bool IsHidden => state == StageQuestEventState.Hidden;
    public void Activate() => SetState(active: true);
    public void SetState(bool active) => state = active ? StageQuestEventState.Active : StageQuestEventState.Hidden;

    public void Lock()
    {
        if (IsHidden) state = StageQuestEventState.Locked;
    }
}

public enum StageStoryEventState { Hidden, Locked, Active }
public enum StageQuestEventState { Hidden, Locked, Active }
public enum NewMark { None, Passive, Active }
