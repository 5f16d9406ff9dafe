using System.Collections;

namespace Zyrel;

/// <summary>The sheet where one chooses what to think about. Each kind of thinking has a flap on it, and each person a flag.</summary>
public sealed partial class ZyrelTopicPicker : Component, IThinkingScreen
{
    private const float Darkness = 0.94f;

    private readonly RoutineStub folding = new();
    private FoldingSheet sheet;
    private ThinkingKind kind;
    private List<IThinkingTopic> topics = [];
    private ZyrelVoidDelegate? onClosed;

    /// <summary>The sheet with all that lies on it. It goes while one thinks.</summary>
    public Layer layer;
    public CanvasGroup closeMaskGroup;
    public CanvasGroup gridMask;
    public InfoBarPages pages;
    public List<ThinkingKind> kinds = [];

    /// <summary>The way of thinking that the sheet is opened for.</summary>
    public ThinkingKind.What first;

    [Runtime]
    public bool HasUnsavedChanges
    {
        get => hasPaid || board is { HasUnsavedChanges: true };
        set
        {
            hasPaid = value;
            board?.HasUnsavedChanges = value;
        }
    }

    public void Open(IThinkingTopic? topic, ZyrelVoidDelegate onClosed)
    {
        this.onClosed = onClosed;
        Foreground.SetBlur(this, true);
        if (topic is null) Choose();
        else Think(topic, Leave);
    }

    [Callable]
    public void Close()
    {
        if (CanvasGroup.LetUse(layer.Object)) FoldAway(Leave);
    }

    protected override void OnCreate()
    {
        sheet = new(closeMaskGroup, Darkness, gridMask, this);
        layer.Object.Active = false;
        MakeFlags();
        foreach (var each in kinds) each.flap.OnClick.Add(() => TurnTo(each));
        pages.onShown = OnPageShown;
    }

    protected override void OnDestroy() => Foreground.Leave(this);

    protected override void OnUpdate()
    {
        if (layer.Takes(ZyrelInput.switchL)) SelectAdjacentStoryline(next: false);
        else if (layer.Takes(ZyrelInput.switchR)) SelectAdjacentStoryline(next: true);
        else if (layer.Takes(ZyrelInput.switchX)) TurnTo(OpenKinds[(OpenKinds.IndexOf(kind) + 1) % OpenKinds.Count]);
    }

    /// <summary>One goes from one way to another at the desk only, and when one knows what maps are.</summary>
    private List<ThinkingKind> OpenKinds => ZyrelGlobalVarAccess.IsDraftEnabled && ZyrelRuntimeData.IsMainScene ? kinds : kinds.FindAll(each => each.what == first);

    private void Choose()
    {
        layer.Object.Active = true;
        var open = OpenKinds;
        foreach (var each in kinds) each.flap.Object.Active = open.Count > 1;
        pages.otherTips = "SwitchLR:$<Btip-SwitchRole>" + (open.Count > 1 ? "/Switch:$<Btip-SwitchKind>" : "");
        SetInteractable(false);
        ShowKind(open.Contains(kind) ? kind : open.Find(each => each.what == first)!);
        folding.Start(Fold(isOpening: true, () =>
        {
            SetInteractable(true);
            UnlockFreeTopics();
            ExplainMoney();
        }), this);
    }

    private void FoldAway(ZyrelVoidDelegate onEnd, bool staysDark = false)
    {
        SetInteractable(false);
        folding.Start(Fold(isOpening: false, () =>
        {
            layer.Object.Active = false;
            onEnd();
        }, staysDark), this);
    }

    private IEnumerator Fold(bool isOpening, ZyrelVoidDelegate onEnd, bool staysDark = false)
    {
        yield return sheet.Fold(isOpening, staysDark);
        onEnd();
    }

    private void Leave()
    {
        Foreground.Leave(this);
        onClosed?.Invoke();
    }

    private void TurnTo(ThinkingKind next)
    {
        if (next == kind) return;
        ZyrelSoundManager.TriggerSound("stagecard_switch");
        ShowKind(next);
        ExplainMoney();
    }

    private void ShowKind(ThinkingKind next)
    {
        kind = next;
        foreach (var each in kinds) each.ShowOpen(each == kind);
        pages.emptyPanelText.Words = kind.nothing;
        ShowDrafts();
        RefreshFlags();
        SelectStoryline(Storyline);
    }

    private void ShowTopics() => pages.Show(topics.Count, (bar, index) =>
    {
        var topic = topics[index];
        bar.SetInfoBar(topic);
        bar.SetLockedStyle(IsLocked(topic));
        bar.SetPrice(Price.units.FirstOrDefault());
        bar.SetClickDelegate(() => Pick(topic, bar));
    });

    private void OnPageShown()
    {
        ShowDots();
        foreach (var stamp in draftStamps) layer.Navi.AddCandidate(stamp.button);
        if (CanvasGroup.LetUse(layer.Object)) UnlockFreeTopics();
    }

    private void Pick(IThinkingTopic topic, ZyrelDraftInfoBar bar)
    {
        ZyrelSoundManager.TriggerSound("stagecard_switch");
        if (topic is DraftTopic evening) PickDraft(evening, bar);
        else GoAndThink(topic);
    }

    /// <summary>Whoever comes back finds the same page, and the same thing lit.</summary>
    private void GoAndThink(IThinkingTopic topic)
    {
        var (page, lit) = (pages.PageIndex, layer.Navi.selectables.IndexOf(layer.Navi.LocalSelected!));
        FoldAway(() => Think(topic, () =>
        {
            Choose();
            pages.TurnTo(page);
            if (ZyrelUI.IsController) layer.Navi.SelectIndex(lit);
        }), staysDark: true);
    }

    private void SetInteractable(bool isInteractable) => layer.Object.GetOrAdd<CanvasGroup>().Interactable = isInteractable;
}
