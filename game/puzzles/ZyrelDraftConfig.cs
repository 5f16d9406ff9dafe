namespace Zyrel;

/// <summary>Evenings to be told once more, from what the player knows.</summary>
[Config("drafts")]
public sealed partial class ZyrelDraftConfig
{
    public DraftTopic[] topics = [];
}

public sealed partial class DraftTopic
{
    public int id;
    public string title = "";
    public StageIDPair refStage;
    public DraftTopicUnlockMode unlockMode;
    public DraftStep[] steps = [];
}

public enum DraftTopicUnlockMode { QuestStart, QuestFailed, StageStart }

/// <summary>A few lines, maybe with a question.</summary>
public sealed partial class DraftStep
{
    public int id;

    /// <summary>One speech bubble for each part between '/'.</summary>
    public string info = "";
    public DraftStepType type;
    public DraftEventAnswer eventAnswer = new();
    public DraftAnswerOptionInfo[] options = [];
    public int optionAnswerID;

    /// <summary>The butterfly event that a hint reveals.</summary>
    public DraftRefEventInfo unlockEffect;
    public int nextStepID;
    public int wrongStepID;

    /// <summary>Other right answers, and where they lead.</summary>
    public DraftStepOutlet[] branches = [];
}

public enum DraftStepType { Default, Question, UnlockEffect }

/// <summary>The story events that answer a question.</summary>
public sealed partial class DraftEventAnswer
{
    public DraftRefEventInfo[] events = [];
    public bool checkOrder;
}

public sealed partial class DraftStepOutlet
{
    public DraftEventAnswer eventAnswer = new();
    public int optionAnswerID;
    public int nextStepID;
}

public sealed class DraftAnswerOptionInfo
{
    public int id;
    public string text = "";
}
