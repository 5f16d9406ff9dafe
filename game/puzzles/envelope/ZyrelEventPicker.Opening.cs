using System.Collections;

namespace Zyrel;

/// <summary>The envelope lies shut until there is a place to fill. Then it opens, and its tabs rise.</summary>
public sealed partial class ZyrelEventPicker
{
    private const float NarrowTabInterval = 104;
    private const float Raised = 30;

    private readonly RoutineStub opening = new();
    private readonly List<(StageIDPair Stage, StoryGridRoleStamp Tab, PageIndicator Dots)> tabs = [];
    private ZyrelUITweener openTweener;
    private ZyrelUITweener shutTweener;
    private ZyrelUITweener rolePanelTweener;

    /// <summary>Has keys and pads while the envelope is open.</summary>
    public Layer layer;
    public SceneObject activeBoard;
    public SceneObject inactiveBoard;

    /// <summary>Stands up behind the tabs of the open envelope.</summary>
    public SceneObject flap;
    public Rectangle rolePanel;
    public Template tabTemplate;

    /// <summary>From one tab to the next, as long as there are few.</summary>
    public float roleStampXInterval = 130;

    /// <summary>How far the tabs rise when the envelope opens.</summary>
    public float rise = 120;

    [Runtime] public bool IsOpen { get; private set; }

    private List<StageIDPair> Stages => tabs.ConvertAll(static entry => entry.Stage);

    public void ToggleUI(bool open)
    {
        if (IsOpen == open) return;
        IsOpen = open;
        // Keys and pads are for the board again while the envelope still shuts.
        if (activeBoard.Active) layer.Navi.SetActive(open);
        opening.Start(AniTogglePicker(open), this);
    }

    protected override void OnUpdate()
    {
        if (layer.Takes(ZyrelInput.switchL)) SelectAdjacentPage(next: false, acrossStages: true);
        else if (layer.Takes(ZyrelInput.switchR)) SelectAdjacentPage(next: true, acrossStages: true);
        else if (hoveringStamp?.PickMark is { IsSwitchable: true } mark && layer.Takes(ZyrelInput.switchX)) mark.Switch();
    }

    private void ShowShut()
    {
        openTweener ??= new(activeBoard, this);
        shutTweener ??= new(inactiveBoard, this);
        rolePanelTweener ??= new(rolePanel, this);
        opening.Stop(this);
        IsOpen = false;
        (activeBoard.Active, flap.Active, inactiveBoard.Active) = (false, false, true);
        shutTweener.RestoreRT();
        rolePanelTweener.RestoreRT();
    }

    private IEnumerator AniTogglePicker(bool open)
    {
        ZyrelSoundManager.TriggerSound(open ? "envelope_open" : "envelope_close");
        var curves = ZyrelAnimationCurves.Presets;
        var (going, coming) = open ? (shutTweener, openTweener) : (openTweener, shutTweener);
        going.AniCurve = curves.QuartEaseIn;
        going.AnimateRT(0.1f, 0.9f);
        // Without the flap behind them the tabs would hang in the air.
        if (!open) rolePanelTweener.AnimateRT(0.1f, 1);
        yield return RoutineYields.WaitForSeconds(0.1f);
        // Not before, or there would be no envelope for a moment.
        (open ? inactiveBoard : activeBoard).Active = false;
        coming.AniCurve = rolePanelTweener.AniCurve = curves.QuartEaseOut;
        coming.SetRT(0.9f, Vector2.Zero, offsetFromInitAp: true);
        coming.AnimateRestoreRT(0.3f);
        flap.Active = open;
        rolePanelTweener.AnimateRT(0.3f, 1, open ? new(0, rise) : Vector2.Zero);
        ShowTabs();
    }

    /// <summary>One for each hour, by persons and then by time.</summary>
    private void MakeTabs(IEnumerable<StageIDPair> stages)
    {
        foreach (var (_, tab, _) in tabs) tab.Object.Destroy();
        tabs.Clear();
        StageIDPair[] sorted = [.. stages.Distinct().OrderBy(static stage => ZData.Config.storylines.ConvertStorylineIDToRoleIndex(stage.storylineID)).ThenBy(static stage => stage.localStageID)];
        var interval = sorted.Length > 5 ? NarrowTabInterval : roleStampXInterval;
        foreach (var stage in sorted)
        {
            var tab = tabTemplate.Make<StoryGridRoleStamp>(rolePanel.Object);
            tab.Object.Name = $"{stage}";
            tab.SetRoleIconByStage(stage);
            tab.stampImage!.Sprite = ZData.Config.locationConfig.GetStoryline(stage.DisplayAlias.storylineID)?.letter;
            tab.rectTransform.Anchored = new((tabs.Count - (sorted.Length - 1) / 2f) * interval, 0);
            tab.Object.Get<Button>()!.OnClick.Add(() => OnClickStageCandidate(stage));
            tabs.Add((stage, tab, tab.Object.GetBelow<PageIndicator>(withInactive: true)!));
        }
    }

    private void OnClickStageCandidate(StageIDPair next)
    {
        if (!IsOpen || next.Equals(stage)) return;
        ZyrelSoundManager.TriggerSound("stagecard_switch");
        SelectStage(next, 0);
    }

    private void ShowTabs()
    {
        foreach (var (owner, tab, dots) in tabs)
        {
            var isChosen = IsOpen && owner.Equals(stage);
            tab.rectTransform.Anchored = tab.rectTransform.Anchored with { Y = isChosen ? Raised : 0 };
            // Whatever looks out of a shut envelope cannot be used.
            tab.Interactable = tab.Get<Button>()!.Interactable = IsOpen;
            dots.SetCount(isChosen && PageCount > 1 ? PageCount : 0);
            dots.SetActiveIndex(page);
        }
    }
}
