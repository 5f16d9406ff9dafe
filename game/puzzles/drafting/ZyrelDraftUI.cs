namespace Zyrel;

/// <summary>The board of one draft: an evening is typed once more, and the player fills in what happened.</summary>
public sealed partial class ZyrelDraftUI : Component, IThinkingScreen
{
    private readonly List<ZyrelDraftStepView> views = [];
    private DraftSave draft;
    private DraftTopic topic;
    private ZyrelVoidDelegate? onClosed;
    private int current;

    public Layer layer;
    public BoardEntrance entrance;
    public ZyrelEventPicker eventPicker;
    public ZyrelDraftInfoBar draftInfoBar;
    public Template stepTemplate;
    public Button closeButton;
    public Button prevButton;
    public Button nextButton;
    public ContinueMask continueMask;

    [Runtime] public bool HasUnsavedChanges { get; set; }

    private ZyrelDraftStepView View => views[current];
    private DraftStep Step => topic.GetStep(draft.steps[current].stepID)!;
    private bool IsOpenStep => !draft.steps[current].isStepEnd;

    /// <param name="topic">The draft to go on with, or to read once more.</param>
    public void Open(IThinkingTopic? topic, ZyrelVoidDelegate onClosed)
    {
        (draft, this.onClosed) = ((DraftSave)topic!, onClosed);
        this.topic = draft.Topic!;
        if (draft.steps.Count == 0)
        {
            draft.AppendStep(this.topic.GetFirstStep()!.id);
            Save();
        }
        draftInfoBar.SetInfoBar(draft);
        eventPicker.Init(draft, this.topic.EnumerateStages(), isForReasoning: false);
        foreach (var view in views) view.Object.Destroy();
        views.Clear();
        foreach (var step in draft.steps) AddView(step);
        if (!draft.isEnd) views[^1].HideAll();
        ShowStep(views.Count - 1);
        entrance.Animate(isComing: true, Read);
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

    protected override void OnUpdate()
    {
        // Types the answer in, or shows where something is missing, also while the envelope is open.
        if (ZyrelInput.rewrite && IsAsking && (layer.Takes(ZyrelInput.rewrite) || eventPicker.layer.Takes(ZyrelInput.rewrite))) ConfirmOrComplete();
        if (!layer.Leads || !layer.Navi.HasNoValidNaviMoveOnFrame) return;
        if (ZyrelUINaviHandler.Instance.GetNaviInput() is { X: 0, Y: not 0 and var way }) NavigateAdjacentStep(next: way < 0);
    }

    /// <summary>What was told or paid is there after a power cut.</summary>
    private void Save()
    {
        HasUnsavedChanges = true;
        this.SaveChanges();
    }

    private void RefreshCandidates()
    {
        var (all, first) = IsOpenStep ? View.GetButtons() : ([], null);
        layer.Navi.SetCandidates(all);
        layer.Navi.designatedFirstSelectable = first;
        layer.Navi.Select(null);
    }
}
