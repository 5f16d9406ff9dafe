namespace Zyrel;

/// <summary>The envelope with what happened, from which the player takes what answers a question. Each hour has a tab in it.</summary>
public sealed partial class ZyrelEventPicker : Component
{
    private readonly AssetReceipt addrs = new();
    private readonly List<StageEventStamp> cards = [];
    private List<Entry> events = [];
    private StageIDPair stage;
    private StageIDPair firstStage;
    private int page;

    /// <summary>What goes into a thought stays there, and what follows can go into the next one. Drafts only tell what happened.</summary>
    private bool isForReasoning;

    /// <summary>An event, and the ways in which it can be told. The reference holds the one that lies on top.</summary>
    private sealed record Entry(ReasonRefEventInfo Event, int[] Options, bool IsKnown);

    public GridPanelFixed eventPanel;
    public Template eventStampTemplate;
    public Template eventPickMarkTemplate;
    public Image stageImage;

    /// <summary>Says on the pocket of the envelope what the card under the pointer tells, or which hour it is.</summary>
    public Text infoText;
    public string emptyText = "";
    public Button prevButton;
    public Button nextButton;

    [Runtime] public Action<ReasonRefEventInfo>? selectEventDelegate { get; set; }

    private int PageCount => Math.Max(1, (events.Count + cards.Count - 1) / cards.Count);

    /// <summary>Lies shut, with a tab for each hour that the questions ask about.</summary>
    public void Init(IThinkingTopic topic, IEnumerable<StageIDPair> stages, bool isForReasoning)
    {
        this.isForReasoning = isForReasoning;
        ShowShut();
        MakeTabs(stages);
        firstStage = Stages.Contains(topic.RefStage) ? topic.RefStage : Stages.FirstOrDefault();
        SelectStage(firstStage, 0);
    }

    /// <summary>After something was used up, or something follows. Nobody goes on looking in an hour where nothing is left to take.</summary>
    public void RefreshCurrentStage() => SelectStage(List(stage).Any(static entry => entry.IsKnown) ? stage : firstStage, 0);

    public void SelectStage(StageIDPair next, int pageIndex)
    {
        (stage, events) = (next, [.. List(next)]);
        ShowPage(pageIndex);
        addrs.ReleaseAll();
        var (picture, other) = (stage.StageInfo?.eventPickerBackgroundRef, stage.StageInfo?.eventPickerBackground);
        stageImage.Enabled = (picture ?? other) is not null;
        addrs.LoadSpriteRef(picture, other, stageImage);
        // The envelope may still be shut, and opens with all its pictures.
        foreach (var entry in events)
            if (entry.Event.Card?.icon is { } icon) addrs.Track(icon);
    }

    protected override void OnCreate()
    {
        for (var i = 0; i < eventPanel.maxRow * eventPanel.maxColumn; i++) cards.Add(MakeCard(i));
        prevButton.OnClick.Add(() => SelectAdjacentPage(next: false, acrossStages: false));
        nextButton.OnClick.Add(() => SelectAdjacentPage(next: true, acrossStages: false));
    }

    protected override void OnDestroy() => addrs.ReleaseAll();

    /// <summary>Everything that the player knows about an hour, and room for what is still to be found.</summary>
    private IEnumerable<Entry> List(StageIDPair stage)
    {
        var used = ZData.Save.reasonSave;
        // Of an hour that nobody has been to there can still be conclusions.
        foreach (var ev in stage.StageSave is null ? [] : stage.StageInfo?.storyEvents ?? [])
        {
            var reference = ReasonRefEventInfo.StoryEventRef(stage, ev.id, 0);
            if (isForReasoning && (used.IsEventUsed(reference) || ZyrelGlobalVarAccess.Misc.enableTweaksForCnPressReview && !reference.StoryEventActiveIgnoreOption)) continue;
            if (!ev.HasOverrideOption || reference.StoryEventSave is not { } save)
            {
                yield return new(reference, [], reference.StoryEventActiveIgnoreOption);
                continue;
            }
            int[] options = isForReasoning ? [.. reference.EnumerateUnusedOptionIds()] : [.. save.optionIds];
            var shown = isForReasoning ? options.LastOrDefault() : save.activeOptionId;
            if (options.Length > 0 || !isForReasoning) yield return new(reference with { overrideOptionID = shown }, options, save.IsActive);
        }
        if (!isForReasoning) yield break;
        foreach (var inference in ZData.Config.reasonConfig.GetStageInference(stage)?.events ?? [])
        {
            var reference = ReasonRefEventInfo.InferEventRef(stage, inference.id);
            if (reference.InferenceEventActive && !used.IsEventUsed(reference)) yield return new(reference, [], true);
        }
    }

    private void ShowPage(int pageIndex)
    {
        page = Math.Clamp(pageIndex, 0, PageCount - 1);
        // Nobody has looked at these cards yet.
        hoveringStamp = selectableStamp = null;
        for (var i = 0; i < cards.Count; i++) Fill(i);
        prevButton.Object.Active = nextButton.Object.Active = PageCount > 1;
        layer.Navi.SetCandidates(cards.Where(static card => card.Object.Active));
        layer.Navi.Select(null);
        Say(null);
        RefreshTips();
        ShowTabs();
    }

    /// <summary>Leafs on through the hour and, for keys and pads, into the next one.</summary>
    private void SelectAdjacentPage(bool next, bool acrossStages)
    {
        ZyrelSoundManager.TriggerSound("stagecard_switch");
        var (target, step) = (page + (next ? 1 : -1), next ? 1 : -1);
        if (target >= 0 && target < PageCount) ShowPage(target);
        else if (acrossStages && Stages.Count > 0) SelectStage(Stages[Math.Clamp(Stages.IndexOf(stage) + step, 0, Stages.Count - 1)], next ? 0 : int.MaxValue);
    }
}
