using System.Collections;

namespace Zyrel;

/// <summary>Asks for whom something is put into the past. Open quests lie under one tab, finished ones under the other.</summary>
public sealed class RewriteTaskPicker : Component
{
    private const float OpenTime = 0.2f;
    private const float FadeTime = 0.1f;
    private const float Shade = 0.4f;

    private readonly List<StageIDPair> activeTasks = [];
    private readonly List<StageIDPair> completedTasks = [];
    private readonly RoutineStub popping = new();
    private List<ZyrelDraftInfoBar> taskBars;
    private ZyrelCanvasGroupTweener closeMaskTweener;
    private ZyrelCanvasGroupTweener gridMaskTweener;
    private Vector2 gridMaskInitSize;
    private float taskBarYInterval;
    private bool showCompletedTasks;
    private int pageIndex;
    private bool isInitialized;
    private Layer layer;

    public CanvasGroup closeMaskGroup;
    public CanvasGroup gridMask;
    public Rectangle topicPanel;

    /// <summary>Stands in place of the rows where there is none.</summary>
    public Text emptyText;
    public Button prevButton;
    public Button nextButton;
    public Text pageText;
    public MultiToggleButton filterButton;

    [Runtime] public ZyrelVoidDelegate? closeDelegate { get; set; }
    [Runtime] public ZyrelStageDelegate? selectStageDelegate { get; set; }

    private List<StageIDPair> taskCandidates => showCompletedTasks ? completedTasks : activeTasks;
    private int PageCount => Math.Max(1, (taskCandidates.Count + taskBars.Count - 1) / taskBars.Count);

    public void InitWithStageCandidates(StageIDPair[] candidates)
    {
        if (!isInitialized) Prepare();
        isInitialized = true;
        activeTasks.Clear();
        completedTasks.Clear();
        foreach (var stage in candidates) (stage.IsQuestComplete ? completedTasks : activeTasks).Add(stage);
        RefreshTopics();
    }

    [Callable]
    public void Close()
    {
        layer.Navi.Select(null);
        closeDelegate?.Invoke();
    }

    public void AnimatePopup(bool popup, ZyrelVoidDelegate? onEnd) => popping.Start(AnimatePopupRoutine(popup, onEnd), this);

    protected override void OnUpdate()
    {
        if (!layer.Leads) return;
        if (layer.Takes(ZyrelInput.switchX)) filterButton.ToggleNext();
        else if (layer.Navi.HasNoValidNaviMoveOnFrame) TurnPageByKeys(ZyrelUINaviHandler.Instance.GetNaviInput());
    }

    private void Prepare()
    {
        layer = Get<Layer>()!;
        taskBars = topicPanel.Object.GetAllBelow<ZyrelDraftInfoBar>();
        taskBarYInterval = taskBars[0].rectTransform.Anchored.Y - taskBars[1].rectTransform.Anchored.Y;
        prevButton.OnClick.Add(() => SelectAdjacentPage(next: false));
        nextButton.OnClick.Add(() => SelectAdjacentPage(next: true));
        filterButton.Init();
        filterButton.SetOnToggle(OnToggleFilter);
        gridMaskInitSize = gridMask.Object.Rect!.Size;
        (closeMaskTweener, gridMaskTweener) = (new(closeMaskGroup, this), new(gridMask, this));
    }

    private void OnToggleFilter(int option)
    {
        ZyrelSoundManager.TriggerSound("stagecard_switch");
        (showCompletedTasks, pageIndex) = (option == 1, 0);
        RefreshTopics();
    }

    private void SelectAdjacentPage(bool next)
    {
        if (PageCount == 1) return;
        ZyrelSoundManager.TriggerSound("stagecard_switch");
        pageIndex = (pageIndex + (next ? 1 : PageCount - 1)) % PageCount;
        RefreshTopics();
    }

    /// <summary>Who goes on past the last row comes to the first one of the next page.</summary>
    private void TurnPageByKeys(Vector2 direction)
    {
        if (direction == Vector2.Zero || PageCount == 1) return;
        var isVertical = MathF.Abs(direction.Y) > MathF.Abs(direction.X);
        SelectAdjacentPage(next: isVertical ? direction.Y < 0 : direction.X > 0);
        layer.Navi.SelectIndex(isVertical && direction.Y > 0 ? layer.Navi.selectables.Count - 1 : 0);
    }

    private void RefreshTopics()
    {
        // Finished quests may have made the list shorter since it was last open.
        pageIndex = Math.Min(pageIndex, PageCount - 1);
        StageIDPair[] shown = [.. taskCandidates.Skip(pageIndex * taskBars.Count).Take(taskBars.Count)];
        for (var i = 0; i < taskBars.Count; i++)
        {
            var bar = taskBars[i];
            bar.Object.Active = i < shown.Length;
            if (i >= shown.Length) continue;
            var stage = shown[i];
            bar.SetInfoBar(stage);
            bar.SetClickDelegate(() => OnClickTask(stage));
            bar.rectTransform.Anchored = bar.rectTransform.Anchored with { Y = ((shown.Length - 1) * 0.5f - i) * taskBarYInterval };
        }
        emptyText.Object.Active = shown.Length == 0;
        prevButton.Object.Active = nextButton.Object.Active = pageText.Object.Active = PageCount > 1;
        pageText.Words = $"{pageIndex + 1} / {PageCount}";
        layer.Navi.SetCandidates(taskBars.Take(shown.Length).Select(static bar => bar.buttonBoard!));
        if (ZyrelUI.IsController) layer.Navi.SelectFirstSelectable();
        else layer.Navi.Select(null);
    }

    private void OnClickTask(StageIDPair stage)
    {
        ZyrelSoundManager.TriggerSound("stagecard_switch");
        selectStageDelegate?.Invoke(stage);
        Close();
    }

    private IEnumerator AnimatePopupRoutine(bool popup, ZyrelVoidDelegate? onEnd)
    {
        ZyrelSoundManager.TriggerSound(popup ? "paper_cut1" : "paper_cut2");
        layer.Navi.SetActive(popup);
        closeMaskTweener.AnimateAlphaFadeTo(OpenTime, popup ? Shade : 0);
        if (popup) gridMaskTweener.AnimateAlphaFade(FadeTime, fadeIn: true);
        yield return ZyrelCommonPopupTweener.UnfoldRoutine(gridMask.Object.Rect!, gridMaskInitSize, popup);
        if (!popup) gridMaskTweener.SetAlpha(0);
        onEnd?.Invoke();
    }
}
