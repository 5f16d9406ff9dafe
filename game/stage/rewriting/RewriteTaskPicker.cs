using System.Collections;

namespace Zyrel;

/// <summary>Asks for whom something is put into the past. Open quests lie under one tab, finished ones under the other.</summary>
public sealed class RewriteTaskPicker : Component
{
    private const float Shade = 0.4f;

    private readonly List<StageIDPair> activeTasks = [];
    private readonly List<StageIDPair> completedTasks = [];
    private readonly RoutineStub popping = new();
    private FoldingSheet? folding;
    private bool showCompletedTasks;
    private Layer layer;

    public CanvasGroup closeMaskGroup;
    public CanvasGroup gridMask;
    public InfoBarPages pages;
    public MultiToggleButton filterButton;

    [Runtime] public ZyrelVoidDelegate? closeDelegate { get; set; }
    [Runtime] public ZyrelStageDelegate? selectStageDelegate { get; set; }

    private List<StageIDPair> taskCandidates => showCompletedTasks ? completedTasks : activeTasks;

    public void InitWithStageCandidates(StageIDPair[] candidates)
    {
        if (folding is null) Prepare();
        activeTasks.Clear();
        completedTasks.Clear();
        foreach (var stage in candidates) (stage.IsQuestComplete ? completedTasks : activeTasks).Add(stage);
        // When everybody has been helped, there is still room for something small.
        if (taskCandidates.Count == 0)
        {
            showCompletedTasks = !showCompletedTasks;
            filterButton.SetIndex(showCompletedTasks ? 1 : 0, notifyChange: false);
        }
        ShowTasks(pages.PageIndex);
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
        if (layer.Takes(ZyrelInput.switchX)) filterButton.ToggleNext();
    }

    private void Prepare()
    {
        layer = Get<Layer>()!;
        filterButton.Init();
        filterButton.SetOnToggle(OnToggleFilter);
        folding = new(closeMaskGroup, Shade, gridMask, this);
    }

    private void OnToggleFilter(int option)
    {
        ZyrelSoundManager.TriggerSound("stagecard_switch");
        showCompletedTasks = option == 1;
        ShowTasks(page: 0);
    }

    private void ShowTasks(int page)
    {
        pages.otherTips = (showCompletedTasks ? activeTasks : completedTasks).Count > 0 ? "Switch:$<Btip-SwitchQuest>" : "";
        pages.Show(taskCandidates.Count, (bar, index) =>
        {
            var stage = taskCandidates[index];
            bar.SetInfoBar(stage);
            bar.SetClickDelegate(() => OnClickTask(stage));
        }, page);
    }

    private void OnClickTask(StageIDPair stage)
    {
        ZyrelSoundManager.TriggerSound("stagecard_switch");
        selectStageDelegate?.Invoke(stage);
        Close();
    }

    private IEnumerator AnimatePopupRoutine(bool popup, ZyrelVoidDelegate? onEnd)
    {
        layer.Navi.SetActive(popup);
        // Whoever clicks on would have it fold up from the beginning each time.
        closeMaskGroup.Interactable = gridMask.Interactable = popup;
        yield return folding!.Fold(popup);
        onEnd?.Invoke();
    }
}
