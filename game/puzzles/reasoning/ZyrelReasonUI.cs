namespace Zyrel;

/// <summary>The board of one thought. Its steps hang from one another; the player fills the last one from the envelope.</summary>
public sealed partial class ZyrelReasonUI : StepBoard
{
    private readonly List<ZyrelReasonStepView> views = [];
    private ReasonTopic topic;
    private ReasonSave save;

    protected override int StepCount => views.Count;
    private ZyrelReasonStepView View => views[Current];

    protected override void Begin(IThinkingTopic topic)
    {
        this.topic = (ReasonTopic)topic;
        save = this.topic.Resume();
        infoBar.SetInfoBar(topic);
        eventPicker.Init(topic, this.topic.EnumerateStages(), isForReasoning: true);
        foreach (var view in views) view.Object.Destroy();
        views.Clear();
        foreach (var step in save.steps) AddView(step);
        ShowStep(views.Count - 1);
        RefreshHint(animate: false);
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

    private void AddView(ReasonStepSave step)
    {
        var view = stepTemplate.Make<ZyrelReasonStepView>(strip.Object);
        view.Object.Name = $"Step {views.Count + 1}";
        view.Object.Rect!.Anchored = new(0, -views.Count * StepInterval);
        view.Init(topic.GetStep(step.stepID), step);
        view.selectEventSlotDelegate = SelectEventSlot;
        view.onClickInfer = Infer;
        view.onHoverEvent = ev => Explain(ev.IsNull ? null : ev.Card?.text);
        views.Add(view);
    }

    private void RefreshCandidates()
    {
        var (all, first) = View.GetButtons();
        Offer(all, first);
    }
}
