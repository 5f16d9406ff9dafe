namespace Zyrel;

/// <summary>The developers' window into the game's data: every stage with its progress, and all that can be changed by hand.</summary>
/// <remarks>What is edited here is saved when the player's game is saved next.</remarks>
public sealed partial class ZyrelDevConsoleUI : ZyrelDevTabs<ZyrelDevConsoleUI.Tab>
{
    public ZyrelDevConsoleUI_StageSelector stageSelector;
    public ZyrelDevStageTab stageTab;
    public ZyrelDevSceneTab sceneTab;
    public ZyrelDevGlobalTab globalTab;

    public enum Tab { Stage, Scene, Global }

    /// <summary>Shows the stage that is played, or the first one.</summary>
    public void SelectCurrentStage()
    {
        var played = ZData.Runtime.CurrentStage;
        SelectStage(played.IsNull ? ZData.Config.storylines.storylines[0].stages[0].IDPair : played);
    }

    public void SelectStage(StageIDPair stage)
    {
        SelectTab(Tab.Stage, force: false);
        stageTab.InitWithStage(stage);
    }

    [Callable]
    public void Close() => ZData.ToggleDevConsole();

    /// <summary>Goes to a scene that belongs to no stage.</summary>
    [Callable]
    public void Visit(string scene)
    {
        ZyrelDataManager.Instance.LoadSceneByName(scene);
        Close();
    }

    /// <summary>Reads texts and talks from their files again, for whoever is just writing them.</summary>
    [Callable]
    public void ReloadTexts()
    {
        foreach (var talks in Scenes.FindAll<ZyrelTranscriptBundle>()) talks.ForceUnloadAllOverrideBundles();
        foreach (var language in ZData.Config.localizationConfig.profiles) language.ForceUnload();
        L10N.NotifyLocaleChanged();
    }

    public void RefreshStages() => stageSelector.RefreshStages();

    protected override void OnCreate()
    {
        tabContents[Tab.Stage] = stageTab.Object;
        tabContents[Tab.Scene] = sceneTab.Object;
        tabContents[Tab.Global] = globalTab.Object;
        InitTabs();
        ListenToSlots();
        WhileEnabled(() => Scenes.Started += ReadAnew, () => Scenes.Started -= ReadAnew);
    }

    protected override void OnStart()
    {
        stageSelector.Init();
        stageSelector.SetSelectStageDelegate(SelectStage);
        stageTab.SetStageStateChangedDelegate(RefreshStages);
        SelectCurrentStage();
    }

    /// <summary>While the console was hidden, the game went on.</summary>
    protected override void OnEnable()
    {
        RefreshStages();
        ShowSlot();
    }

    /// <summary>With the scene the whole game may be another one. Every page reads its data when it is switched on.</summary>
    private void ReadAnew(Scene scene)
    {
        Object.Active = false;
        Object.Active = true;
    }
}
