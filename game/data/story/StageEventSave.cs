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
}

public sealed partial class StageStoryEvent_Save
{
    public int id;
    public StageStoryEventState state;

    /// <summary>Collected options, lowest first.</summary>
    public List<int> optionIds = [];
    public int activeOptionId;
    public NewMark newMark;

    /// <summary>The player made room for this butterfly event in the past.</summary>
    public bool allowEffect;
}

public sealed partial class StageQuestEvent_Save
{
    public int id;
    public StageQuestEventState state;
    public NewMark newMark;
}

public enum StageStoryEventState { Hidden, Locked, Active }
public enum StageQuestEventState { Hidden, Locked, Active }
public enum NewMark { None, Passive, Active }
