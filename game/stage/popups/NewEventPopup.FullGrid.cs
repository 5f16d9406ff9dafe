using System.Collections;

namespace Zyrel;

/// <summary>The open sheet: all events of the stage, and what each of them says.</summary>
public sealed partial class NewEventPopup
{
    /// <summary>Room over and under the cards, for the edges of the sheet and for what is said.</summary>
    private const float AroundGrid = 180;

    /// <summary>Holds both grids, of which one is filled.</summary>
    public CanvasGroup fullGrids;
    public StoryEventGrid storyFullGrid;
    public QuestEventGrid questFullGrid;

    public Rectangle infoBoxContainer;
    public Template infoBoxTemplate;
    public float infoBoxYOffset;
    public Template? effectChainUITemplate;

    private IEnumerable<StageEventStamp> fullGridStamps = [];

    /// <summary>What led to the chosen card can be seen.</summary>
    private bool hasMore;

    private InfoBoxStacker infoBoxStacker => field ??= new(infoBoxTemplate, infoBoxContainer, infoBoxYOffset);

    private void InitFullStoryGrid()
    {
        storyFullGrid.InitWithStage(refStageIDPair, highlightNewEvents: false);
        storyFullGrid.SetHoverEventDelegate(OnHoverStoryEvent);
        fullGridStamps = storyFullGrid.EnumerateStamps();
    }

    private void InitFullQuestGrid()
    {
        questFullGrid.InitSubPanels();
        questFullGrid.InitWithStage(refStageIDPair, highlightNewEvents: false);
        questFullGrid.SetHoverEventDelegate(OnHoverQuestEvent);
        questFullGrid.SetShowEffectChainDelegate(OnClickShowEffect);
        fullGridStamps = questFullGrid.EnumerateStamps(includeExtraStamps: true);
    }

    private IEnumerator OpenFullGrid()
    {
        ZyrelSoundManager.TriggerSound("eventgrid_expand");
        LeaveSign();
        FadeOutContent();
        bannerTweener.AniCurve = ZyrelAnimationCurves.Presets.QuartEaseInOut;
        bannerTweener.AnimateRT(0.5f, 1, -bannerTweener.InitAnchoredPosition);
        Unfold(Math.Max(storyFullGrid.GetGridHeight(), questFullGrid.GetGridHeight()) + AroundGrid, 0.5f, ZyrelAnimationCurves.Presets.QuartEaseInOut);
        yield return RoutineYields.WaitForSeconds(0.3f);

        FadeFullGrids(fadeIn: true);
        yield return new EventReveal(this).Play(storyFullGrid, refStoryEvent, refStoryEventSave, questFullGrid, refStageIDPair);
        yield return RoutineYields.WaitForSeconds(0.4f);
    }

    private IEnumerator CloseFullGrid()
    {
        ZyrelSoundManager.TriggerSound("eventgrid_dismiss");
        // What there is to do now stands at the edge before that can be seen again.
        StageUI.Current?.RefreshQuestNote();
        infoBoxStacker.SetInfoText(null);
        FadeBackground(Dimmed, 0, 0.2f);
        FadeFullGrids(fadeIn: false);
        Unfold(ClosedHeight, 0.2f, ZyrelAnimationCurves.Presets.ExpoEaseIn);
        yield return RoutineYields.WaitForSeconds(0.1f);

        bannerTweener.AnimateAlphaFade(0.1f, fadeIn: false);
        Foreground.SetBlur(this, false);
        yield return RoutineYields.WaitForSeconds(0.1f);
    }

    private void FadeFullGrids(bool fadeIn) => new ZyrelCanvasGroupTweener(fullGrids, this).AnimateAlphaFade(0.2f, fadeIn);

    private void OnHoverStoryEvent(ReasonRefEventInfo ev, bool isFlipped) =>
        infoBoxStacker.SetInfoText(isFullGridShown && !isFlipped ? ev.GetShownTexts() : null);

    private void OnHoverQuestEvent(StageQuestEvent? ev, bool isExtraStamp)
    {
        infoBoxStacker.SetInfoText(!isFullGridShown || ev is null || refStageIDPair.StageInfo is not { } stage ? null : [stage.GetQuestEventText(ev, isExtraStamp)]);
        hasMore = isExtraStamp && ev is { IsEffect: true };
        ExplainButtons();
    }

    protected override void ExplainButtons()
    {
        goOnMark.Enabled = IsWayOnOpen;
        if (!isFullGridShown) base.ExplainButtons();
        else layer.Navi.SetInputTips("Move:$<Btip-Select>" + (!IsWayOnOpen ? "" : hasMore ? "/Cancel:$<Btip-GoOn>/Confirm:$<Btip-ShowEffect>" : "/Confirm:$<Btip-GoOn>"));
    }

    private void OnClickShowEffect(StageQuestEvent? ev, bool isExtraStamp)
    {
        if (ev is null || !isFullGridShown || refStageIDPair.StageInfo is not { } stage) return;
        EffectSlideUI.ShowEffect(stage, ev.effectChainID, Object, effectChainUITemplate);
    }
}
