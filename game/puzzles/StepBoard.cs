namespace Zyrel;

/// <summary>A board where one goes on step by step, with the envelope at hand: for thoughts and for drafts.</summary>
public abstract partial class StepBoard<TView, TStep> : Component, IThinkingScreen where TView : Component where TStep : TopicStepSave
{
    private ZyrelVoidDelegate? onClosed;

    public Layer layer;
    public BoardEntrance entrance;
    public ZyrelEventPicker eventPicker;
    public ZyrelDraftInfoBar infoBar;
    public Button closeButton;
    public Button prevButton;
    public Button nextButton;
    public ContinueMask continueMask;

    /// <summary>Shown at the very end, with a guide the first time.</summary>
    public Template endPopupTemplate;
    public int firstEndGuideGroup;

    // What the buttons do on a step that can only be read, on one with something to choose, on one with places to fill, and when all of these are full.
    public string readingTips = "";
    public string choosingTips = "";
    public string fillingTips = "";
    public string answeringTips = "";

    [Runtime] public bool HasUnsavedChanges { get; set; }

    /// <summary>The place that is being filled; -1 for none.</summary>
    protected int CurrentEventSlotIndex { get; private set; } = -1;

    /// <summary>There are places to fill, and they are open.</summary>
    protected abstract bool IsAsking { get; }

    /// <summary>Whatever is asked for lies there.</summary>
    protected abstract bool IsComplete { get; }

    public void Open(IThinkingTopic? topic, ZyrelVoidDelegate onClosed)
    {
        this.onClosed = onClosed;
        Begin(topic!);
        entrance.Animate(isComing: true, Read);
    }

    [Callable]
    public void Close()
    {
        if (!CanvasGroup.LetUse(Object)) return;
        continueMask.SetActive(false);
        this.SaveChanges();
        entrance.Animate(isComing: false, onClosed);
    }

    [Callable]
    public void ShutEnvelope() => SelectEventSlot(-1);

    protected abstract void Begin(IThinkingTopic topic);

    /// <summary>The board is whole, and the player can read.</summary>
    protected virtual void Read() { }
    protected abstract void OnSelectEvent(ReasonRefEventInfo ev);

    /// <summary>Leads to the place that comes next, or types the answer in.</summary>
    protected abstract void GoOnFilling();

    /// <summary>Opens the envelope for a place, or shuts it.</summary>
    protected virtual void SelectEventSlot(int index)
    {
        if (index >= 0 && index != CurrentEventSlotIndex) ZyrelSoundManager.TriggerSound("event_focus");
        CurrentEventSlotIndex = index;
        eventPicker.ToggleUI(index >= 0);
    }

    /// <summary>What was thought or paid is there after a power cut.</summary>
    protected void Save()
    {
        HasUnsavedChanges = true;
        this.SaveChanges();
    }

    /// <summary>What keys and pads can choose, and what they begin with.</summary>
    protected void Offer((IEnumerable<Selectable> All, Selectable? First) buttons)
    {
        layer.Navi.SetCandidates(buttons.All);
        layer.Navi.designatedFirstSelectable = buttons.First;
        layer.Navi.Select(null);
        var isAnswered = !Steps[Current].isStepEnd && IsAsking && IsComplete;
        // An arrow too many would lose a whole answer.
        layer.Navi.HasMore = views.Count > 1 && !isAnswered;
        layer.Navi.SetInputTips(Steps[Current].isStepEnd ? readingTips : !IsAsking ? choosingTips : isAnswered ? answeringTips : fillingTips);
    }

    protected void CelebrateEnd(string title, string words, Action<ZyrelDraftStamp> fill)
    {
        ZyrelSoundManager.TriggerSound("event_fadein_success");
        PopupBox.InstantiatePopup(endPopupTemplate, Object, popup =>
        {
            popup.SetText(title, words);
            fill(popup.Object.GetBelow<ZyrelDraftStamp>(withInactive: true)!);
        }, () => UIGuideLayer.TriggerGuide(firstEndGuideGroup, triggerOnlyOnce: true));
    }

    protected override void OnCreate()
    {
        closeButton.OnClick.Add(Close);
        prevButton.OnClick.Add(() => NavigateAdjacentStep(next: false));
        nextButton.OnClick.Add(() => NavigateAdjacentStep(next: true));
        eventPicker.selectEventDelegate = OnSelectEvent;
    }

    /// <summary>Whoever goes up from the upper edge of a step comes to the one before.</summary>
    protected override void OnUpdate()
    {
        // One fills places while the envelope is open, too.
        if (ZyrelInput.rewrite && IsAsking && (layer.Takes(true) || eventPicker.layer.Takes(true))) GoOnFilling();
        if (!layer.Leads || !layer.Navi.HasMore) return;
        if (ZyrelUINaviHandler.Instance.GetSpareNaviInput() is { X: 0, Y: not 0 and var way }) NavigateAdjacentStep(next: way < 0);
    }

    private void NavigateAdjacentStep(bool next)
    {
        var target = Current + (next ? 1 : -1);
        if (target < 0 || target >= views.Count || continueMask.Object.Active) return;
        SelectEventSlot(-1);
        ZyrelSoundManager.TriggerSound("typewriter_rewind");
        MoveTo(target);
    }
}
