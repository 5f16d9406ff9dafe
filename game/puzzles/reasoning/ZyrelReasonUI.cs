namespace Zyrel;

/// <summary>The board of one thought. Its steps hang from one another; the player fills the last one from the envelope.</summary>
public sealed partial class ZyrelReasonUI : Component, IThinkingScreen
{
    private readonly List<ZyrelReasonStepView> views = [];
    private ReasonTopic topic;
    private ReasonSave save;
    private ZyrelVoidDelegate? onClosed;
    private int current;
    private int currentEventSlotIndex = -1;

    public Layer layer;
    public BoardEntrance entrance;
    public ZyrelEventPicker eventPicker;
    public ZyrelDraftInfoBar infoBar;
    public Template stepTemplate;
    public Button closeButton;
    public Button prevButton;
    public Button nextButton;

    /// <summary>Shown once, when the first thought is whole.</summary>
    public int firstEndGuideGroup;

    [Runtime] public bool HasUnsavedChanges { get; set; }

    private ZyrelReasonStepView View => views[current];

    public void Open(IThinkingTopic? topic, ZyrelVoidDelegate onClosed)
    {
        (this.topic, this.onClosed) = ((ReasonTopic)topic!, onClosed);
        save = this.topic.Resume();
        infoBar.SetInfoBar(this.topic);
        eventPicker.Init(this.topic, this.topic.steps.SelectMany(static step => step.inputs).SelectMany(static input => input.EnumerateIsotopes()).Select(static ev => ev.stage), isForReasoning: true);
        foreach (var view in views) view.Object.Destroy();
        views.Clear();
        foreach (var step in save.steps) AddView(step);
        ShowStep(views.Count - 1);
        RefreshHint(animate: false);
        entrance.Animate(isComing: true, null);
    }

    [Callable]
    public void Close()
    {
        if (!CanvasGroup.LetUse(Object)) return;
        continueMask.SetActive(false);
        SelectEventSlot(-1);
        this.SaveChanges();
        entrance.Animate(isComing: false, onClosed);
    }

    protected override void OnCreate()
    {
        closeButton.OnClick.Add(Close);
        prevButton.OnClick.Add(() => NavigateAdjacentStep(next: false));
        nextButton.OnClick.Add(() => NavigateAdjacentStep(next: true));
        eventPicker.selectEventDelegate = OnSelectEvent;
        continueMask.SetActive(false);
    }

    /// <summary>Whoever goes up from the upper edge of a step comes to the one before.</summary>
    protected override void OnUpdate()
    {
        if (!layer.Leads || !layer.Navi.HasNoValidNaviMoveOnFrame) return;
        if (ZyrelUINaviHandler.Instance.GetNaviInput() is { X: 0, Y: not 0 and var way }) NavigateAdjacentStep(next: way < 0);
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

    /// <summary>Opens the envelope for a place, or shuts it.</summary>
    private void SelectEventSlot(int index)
    {
        if (index >= 0 && index != currentEventSlotIndex) ZyrelSoundManager.TriggerSound("event_focus");
        currentEventSlotIndex = index;
        View.SelectEventSlot(index);
        eventPicker.ToggleUI(index >= 0);
    }

    [Callable]
    public void ShutEnvelope() => SelectEventSlot(-1);

    private void OnSelectEvent(ReasonRefEventInfo ev)
    {
        View.SelectEvent(ev, currentEventSlotIndex, topic);
        var (inputCount, isInferrable, isChaos) = View.Verdict;
        if (isInferrable) SelectEventSlot(-1);
        else if (!isChaos) SelectEventSlot(inputCount - 1);
        Guide(isInferrable ? tipStepFillInfer : isChaos ? tipStepFillWrong : tipStepFillLink);
        RefreshCandidates();
    }

    private void RefreshCandidates()
    {
        var (all, first) = View.GetButtons();
        layer.Navi.SetCandidates(all);
        layer.Navi.designatedFirstSelectable = first;
        layer.Navi.Select(null);
    }
}
