namespace Zyrel;

/// <summary>The drafts begun and finished, and the butterfly events they hinted at.</summary>
public sealed partial class ZyrelDraftSaveData
{
    public List<DraftSave> save = [];
    public List<DraftRefEventInfo> hintedButterflyEvents = [];
}

/// <summary>One way through a drafting topic, step by step.</summary>
public sealed partial class DraftSave
{
    public int topicID;
    public bool isEnd;
    public List<DraftStepSave> steps = [];
}

public sealed partial class DraftStepSave
{
    public int stepID;
    public bool isStepEnd;
    public List<DraftRefEventInfo> events = [];
    public int answerOptionID;
}

/// <summary>The steps of a topic whose answer slots were paid for.</summary>
public sealed partial class DraftConsumptionSave
{
    public int topicID;
    public List<int> unlockedStepIDs = [];
}
