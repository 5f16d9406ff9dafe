namespace Zyrel;

/// <summary>One evening. Its first step is where every draft begins.</summary>
public sealed class DraftTopic : IThinkingTopic
{
    [Id] public int id;
    public string title = "";
    public StageIDPair refStage;
    public DraftTopicUnlockMode unlockMode;
    public DraftStep[] steps = [];

    string IThinkingTopic.Question => title;
    StageIDPair IThinkingTopic.RefStage => refStage;
    bool IThinkingTopic.IsThoughtThrough => ZData.Save.draftSave.HasDraftEnd(id);

    public DraftStep? GetFirstStep() => steps.FirstOrDefault();
    public DraftStep? GetStep(int stepID) => Array.Find(steps, step => step.id == stepID);

    /// <summary>Nobody can tell an evening that is still to be written.</summary>
    public bool IsRevealed() => steps.Length > 0 && unlockMode.IsReached(refStage, $"DraftTopic#{id}");

    /// <summary>Nobody pays for an evening that has ended well, in whatever way.</summary>
    public bool IsFree => refStage.IsQuestComplete;

    /// <summary>The hours that its questions ask about.</summary>
    public IEnumerable<StageIDPair> EnumerateStages() =>
        steps.SelectMany(static step => step.eventAnswer.events.Concat(step.branches.SelectMany(static branch => branch.eventAnswer.events))).Select(static ev => ev.stage);

    /// <summary>Writes down how the present step of a draft was answered, or read, and goes on to the next one.</summary>
    /// <param name="reply">For a wrong answer the step that says so, which is no part of the draft.</param>
    public bool TryGoOn(DraftSave draft, DraftRefEventInfo[] events, int optionID, out DraftStep? reply)
    {
        reply = null;
        if (draft.steps.LastOrDefault() is not { isStepEnd: false } present || GetStep(present.stepID) is not { } step) return false;
        var isRight = step.IsEventQuestion ? step.TryGetNextStepID(events, out var next)
            : step.IsOptionQuestion ? step.TryGetNextStepID(optionID, out next)
            : step.TryGetNextStepID(out next);
        if (!isRight)
        {
            reply = GetStep(next);
            return false;
        }
        if (step.IsEventQuestion) present.SetEvents(events);
        else if (step.IsOptionQuestion) present.SetAnswerOption(optionID);
        step.UnlockEffect();
        present.isStepEnd = true;
        if (next > 0)
        {
            draft.AppendStep(next);
            return true;
        }
        // Of several tellings with the same end only the last one stays.
        ZData.Save.draftSave.RemoveOldDraft(id, step.id);
        draft.isEnd = true;
        return true;
    }
}
