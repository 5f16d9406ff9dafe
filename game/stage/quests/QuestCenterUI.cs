namespace Zyrel;

/// <summary>All quests: the chosen one lies open, the others wait in a rack below it.</summary>
public sealed partial class QuestCenterUI : Component
{
    private StageIDPair stageIdp;
    private Layer layer;
    private QuestEventTip tip;
    private string inputTips;
    private bool shouldUnloadSlideTemplateOnExit;

    public QuestEventGrid grid;
    public Rectangle infoBox;
    public ZyrelDraftInfoBar infoBar;

    /// <summary>How many quests are done, of all there are.</summary>
    public Text doneLabel;
    public Button btnClose;
    public Template? effectChainUITemplate;

    /// <summary>Called when the screen has been put away. Without it the screen goes by itself.</summary>
    [Runtime] public ZyrelVoidDelegate? dismissDelegate { get; set; }

    private CanvasGroup canvasGroup => field ??= Object.GetOrAdd<CanvasGroup>();

    public void SetDismissDelegate(ZyrelVoidDelegate? callback) => dismissDelegate = callback;

    [Callable]
    public void Dismiss()
    {
        if (canvasGroup.Interactable) AnimatePopup(popup: false, dismissDelegate ?? Object.Destroy);
    }

    public void SelectQuestStage(StageIDPair stage)
    {
        if (stage.Equals(stageIdp)) return;
        SetStageButtonSelectedStyle(candidateIdps.IndexOf(stageIdp), selected: false);
        stageIdp = stage;
        var index = candidateIdps.IndexOf(stage);
        SetStageButtonSelectedStyle(index, selected: true);
        AnimateSelectedArrow(index);
        grid.InitWithStage(stage, highlightNewEvents: false);
        PreloadSlides();
        Explain(null, isExtraStamp: false);
        infoBar.Object.Active = true;
        infoBar.SetInfoBar(stage);
        infoBar.SetCurrentStageTip(IsPlayed(stage));
        RefreshMindmap();
        layer.Navi.SetCandidates(grid.EnumerateStamps(includeExtraStamps: true));
        layer.Navi.designatedFirstSelectable = GetFirstNaviStamp();
        if (ZyrelUI.IsController) layer.Navi.SelectFirstSelectable();
    }

    /// <summary>The card that says where the quest begins.</summary>
    public StageEventStamp? GetFirstNaviStamp() =>
        grid.EnumerateStamps(includeExtraStamps: true).FirstOrDefault(static stamp => stamp.IsStampTypeQuestStart)
        ?? grid.EnumerateStamps(includeExtraStamps: true).FirstOrDefault();

    protected override void OnStart()
    {
        layer = Get<Layer>()!;
        inputTips = layer.Navi.inputTips;
        tip = new(grid, infoBox);
        grid.InitSubPanels();
        grid.SetHoverEventDelegate(OnHoverEvent);
        grid.SetShowEffectChainDelegate(OnClickShowEffect);
        btnClose.OnClick.Add(Dismiss);
        btnMindmap.OnClick.Add(OnClickMindmap);
        btnMindmap.Object.Active = false;
        btnAllThoughts.OnClick.Add(() => Think(null));
        WhileEnabled(() => ZyrelUI.OnInputMethodChange += RefreshInputControlButtonVisibility, () => ZyrelUI.OnInputMethodChange -= RefreshInputControlButtonVisibility);
        RefreshInputControlButtonVisibility();
        InitQuestStages();
        SelectFirstAvailableStage();
        // What keys begin with says what there is to do, and that is read already.
        AnimatePopup(popup: true, ZyrelUI.IsController ? null : TellOfLitCard);
    }

    protected override void OnUpdate()
    {
        if (layer.Takes(ZyrelInput.switchL)) SelectAdjacentStage(next: false);
        else if (layer.Takes(ZyrelInput.switchR)) SelectAdjacentStage(next: true);
        else if (btnMindmap.Object.Active && layer.Takes(ZyrelInput.rewrite)) OnClickMindmap();
        else if (btnAllThoughts.Object.Active && layer.Takes(ZyrelInput.switchX)) Think(null);
    }

    protected override void OnDestroy()
    {
        Leave();
        if (shouldUnloadSlideTemplateOnExit) UINavigator.AdrefEffectSlideUI?.UnloadTemplate();
    }

    private void TellOfLitCard() => StageEventStamp.TellOfLit(grid.EnumerateStamps(includeExtraStamps: true));

    private void OnHoverEvent(StageQuestEvent? ev, bool isExtraStamp)
    {
        if (canvasGroup.Interactable) Explain(ev, isExtraStamp);
    }

    /// <summary>Says what a card tells, and whether there is more behind it.</summary>
    private void Explain(StageQuestEvent? ev, bool isExtraStamp)
    {
        tip.Show(ev, isExtraStamp);
        layer.Navi.SetInputTips(
            (isExtraStamp && ev is { IsEffect: true } ? "Confirm:$<Btip-ShowEffect>/" : "") + inputTips
            + (candidateIdps.Count(static stage => stage.IsQuestStarted) > 1 ? "/SwitchLR:$<Btip-SwitchQuest>" : "") + (stageIdp.IsMindmapRevealed ? "/Rewrite:$<Btip-OpenDrafts>" : "")
            + (ZyrelGlobalVarAccess.IsDraftEnabled ? "/Switch:$<Btip-AllThoughts>" : ""));
    }

    private void OnClickShowEffect(StageQuestEvent? ev, bool isExtraStamp)
    {
        if (canvasGroup.Interactable && ev is not null && grid.RefStageInfo is { } stage) EffectSlideUI.ShowEffect(stage, ev.effectChainID, Object, effectChainUITemplate);
    }

    /// <summary>Somebody who looks at a changed quest may soon want to know what changed it.</summary>
    private void PreloadSlides()
    {
        if (grid.RefStageInfo is not { } stage || !stage.questChain.HasEffectInfluenceEvent() || UINavigator.AdrefEffectSlideUI is not { IsTemplateLoaded: false } slides) return;
        shouldUnloadSlideTemplateOnExit = true;
        slides.PreloadTemplate();
    }

    private void RefreshInputControlButtonVisibility() => btnClose.Object.Active = !ZyrelUI.IsController;

    private static bool IsPlayed(StageIDPair stage) => ZData.Runtime.CurrentStage.Equals(stage);
}
