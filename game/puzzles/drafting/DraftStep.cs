namespace Zyrel;

/// <summary>A few lines of a draft, maybe with a question.</summary>
public sealed class DraftStep
{
    [Id] public int id;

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

    public bool IsDefaultType => type == DraftStepType.Default;
    public bool IsQuestionType => type == DraftStepType.Question;
    public bool IsUnlockEffectType => type == DraftStepType.UnlockEffect;

    public int EventCount => eventAnswer.EventCount;
    public bool IsEventQuestion => EventCount > 0;
    public bool IsSingleEventQuestion => EventCount == 1;
    public bool IsMultiEventQuestion => EventCount > 1;
    public bool IsOptionQuestion => options.Length > 0;
    public bool IsLastStep => nextStepID == 0 && branches.Length == 0;

    public DraftAnswerOptionInfo? GetOptionInfo(int id) => Array.Find(options, option => option.id == id);

    /// <summary>Reveals the butterfly event of a hint.</summary>
    public void UnlockEffect()
    {
        if (IsUnlockEffectType) ZData.Save.draftSave.MarkButterflyEventAsHinted(unlockEffect);
    }

    /// <summary>Where a step without a question leads.</summary>
    public bool TryGetNextStepID(out int stepID) => IsQuestionType ? Refuse(out stepID) : GoTo(nextStepID, out stepID);

    /// <summary>Where an answer in events leads: false, and the step that says so, for a wrong one.</summary>
    public bool TryGetNextStepID(IEnumerable<DraftRefEventInfo> events, out int stepID)
    {
        if (!IsEventQuestion) return Refuse(out stepID);
        if (Array.Find(branches, branch => branch.MatchEvents(events)) is { } branch) return GoTo(branch.nextStepID, out stepID);
        if (eventAnswer.MatchMultiple(events)) return GoTo(nextStepID, out stepID);
        stepID = wrongStepID;
        return false;
    }

    /// <summary>The same for one of the options.</summary>
    public bool TryGetNextStepID(int optionID, out int stepID)
    {
        if (!IsOptionQuestion) return Refuse(out stepID);
        if (Array.Find(branches, branch => branch.MatchOption(optionID)) is { } branch) return GoTo(branch.nextStepID, out stepID);
        if (optionID == optionAnswerID) return GoTo(nextStepID, out stepID);
        stepID = wrongStepID;
        return false;
    }

    private static bool GoTo(int next, out int stepID)
    {
        stepID = next;
        return true;
    }

    private static bool Refuse(out int stepID)
    {
        Log.Error("ZyrelDraftStep: Bad type TryGetNextStepID call.");
        stepID = 0;
        return false;
    }
}

public enum DraftStepType { Default, Question, UnlockEffect }

/// <summary>Another right answer, and where it leads.</summary>
public sealed class DraftStepOutlet
{
    public DraftEventAnswer eventAnswer = new();
    public int optionAnswerID;
    public int nextStepID;

    public bool HasEventInAnswer(DraftRefEventInfo ev) => eventAnswer.HasEvent(ev);
    public DraftRefEventInfo GetEventInAnswerByIndex(int index) => eventAnswer.GetEventByIndex(index);
    public bool MatchEvent(DraftRefEventInfo ev) => eventAnswer.MatchSingle(ev);
    public bool MatchEvents(IEnumerable<DraftRefEventInfo> events) => eventAnswer.MatchMultiple(events);
    public bool MatchOption(int optionID) => optionID == optionAnswerID;
}

public sealed class DraftAnswerOptionInfo
{
    [Id] public int id;
    public string text = "";
}
