namespace Zyrel;

/// <summary>The board of one thought. Its steps hang from one another; the player fills the last one from the envelope.</summary>
public sealed partial class ZyrelReasonUI : StepBoard<ZyrelReasonStepView, ReasonStepSave>
{
    private ReasonTopic topic;
    private ReasonSave save;

    protected override List<ReasonStepSave> Steps => save.steps;

    protected override bool IsAsking => !View.IsSolid;
    protected override bool IsComplete => View.Verdict.IsInferrable;

    protected override void Begin(IThinkingTopic topic)
    {
        this.topic = (ReasonTopic)topic;
        save = this.topic.Resume();
        // What was said about the last one is not seen to go.
        saysBox.Object.Active = false;
        Begin(topic, this.topic.EnumerateStages(), isForReasoning: true);
        RefreshHint(animate: false);
    }

    /// <summary>Whoever left before the end was celebrated has not been told yet.</summary>
    protected override void Read()
    {
        if (!save.isEnd && topic.IsThoughtThrough) End();
    }

    protected override void SelectEventSlot(int index)
    {
        base.SelectEventSlot(index);
        View.SelectEventSlot(index);
    }

    protected override void OnSelectEvent(ReasonRefEventInfo ev)
    {
        View.SelectEvent(ev, CurrentEventSlotIndex, topic);
        var (inputCount, isInferrable, isChaos) = View.Verdict;
        if (isInferrable) SelectEventSlot(-1);
        else if (!isChaos) SelectEventSlot(inputCount - 1);
        Guide(isInferrable ? tipStepFillInfer : isChaos ? tipStepFillWrong : tipStepFillLink);
        RefreshCandidates();
    }

    protected override void GoOnFilling()
    {
        if (View.Verdict.IsInferrable) Infer();
        else SelectEventSlot((CurrentEventSlotIndex + 1) % View.Verdict.InputCount);
    }

    protected override void Fill(ZyrelReasonStepView view, ReasonStepSave step, ZyrelReasonStepView? above)
    {
        view.Object.Rect!.Anchored = above is null ? Vector2.Zero : above.Object.Rect!.Anchored - new Vector2(0, GetStepInterval(above));
        view.Init(topic.GetStep(step.stepID), step);
        view.selectEventSlotDelegate = SelectEventSlot;
        view.onClickInfer = Infer;
        // While the steps move, whatever passes below the pointer has nothing to say.
        view.onHoverEvent = ev => Explain(ev.IsNull || !entrance.board.Interactable ? null : ev.Card?.text);
    }

    private void RefreshCandidates() => Offer(View.GetButtons());
}
