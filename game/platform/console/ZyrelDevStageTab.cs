namespace Zyrel;

/// <summary>The console's page about one stage. What is changed there also counts for the visit, if the stage is being played.</summary>
public sealed class ZyrelDevStageTab : ZyrelDevTabs<ZyrelDevStageTab.Tab>
{
    private StageIDPair idp;

    public Text title;
    public Button startButton;
    public ZyrelDevStageTab_Info info;
    public ZyrelDevStageTab_Event events;
    public ZyrelDevStageTab_Quest quests;

    public enum Tab { Info, Event, Quest }

    public void SetStageStateChangedDelegate(ZyrelVoidDelegate callback) => info.SetStageStateChangedDelegate(callback);

    public void InitWithStage(StageIDPair stage)
    {
        idp = stage;
        title.Words = $"Stage{stage}\n{Labels.Localize(stage.StageInfo?.stageName ?? "")}";
        startButton.Interactable = ContentFolder.Has($"scenes/{stage.StageInfo?.stageSceneName}");
        InitTabs();
        info.Init(stage);
        events.Init(stage);
        quests.Init(stage);
    }

    /// <summary>What one page has changed may be seen on the next.</summary>
    public override void SelectTab(Tab tab, bool force)
    {
        base.SelectTab(tab, force);
        Refresh();
    }

    /// <summary>Plays the stage, as if it had been chosen in the journal.</summary>
    [Callable]
    public void StartStage()
    {
        idp.StageSave?.MarkAsRead_Enter();
        ZyrelDataManager.Instance.LoadZyrelStage(idp.StageInfo, isRestart: false, ZyrelRuntimeData.CheckpointIDNull);
        ZData.ToggleDevConsole();
    }

    protected override void OnCreate()
    {
        tabContents[Tab.Info] = info.panel.Object;
        tabContents[Tab.Event] = events.panel.Object;
        tabContents[Tab.Quest] = quests.panel.Object;
    }

    protected override void OnEnable() => Refresh();

    private void Refresh()
    {
        if (idp.IsNull) return;
        info.RefreshStageInfo();
        events.RefreshEventState();
        quests.RefreshEventState();
    }
}
