namespace Zyrel;

/// <summary>The board of one draft: an evening is typed once more, and the player fills in what happened.</summary>
public sealed partial class ZyrelDraftUI : StepBoard<ZyrelDraftStepView, DraftStepSave>
{
    private DraftSave draft;
    private DraftTopic topic;

    protected override List<DraftStepSave> Steps => draft.steps;
    private DraftStep Step => topic.GetStep(draft.steps[Current].stepID)!;
    private bool IsOpenStep => !draft.steps[Current].isStepEnd;

    /// <param name="topic">The draft to go on with, or to read once more.</param>
    protected override void Begin(IThinkingTopic topic)
    {
        draft = (DraftSave)topic;
        this.topic = draft.Topic!;
        if (draft.steps.Count == 0)
        {
            draft.AppendStep(this.topic.GetFirstStep()!.id);
            Save();
        }
        Begin(topic, this.topic.EnumerateStages(), isForReasoning: false);
    }

    private void RefreshCandidates() => Offer(IsOpenStep ? View.GetButtons() : ([], null));
}
