namespace Zyrel;

/// <summary>The developers' window into the game's data: every stage with its progress, and all that can be changed by hand.</summary>
/// <remarks>What is edited here is saved when the player's game is saved next.</remarks>
public sealed partial class ZyrelDevConsoleUI : Component
{
    public GridPanelFlex grid;
    public Template stageButtonTemplate;
    public Toggle stageToggle;
    public ZyrelDevStageTab stageTab;

    private ZyrelUINaviGroup navi;

    public void SelectStage(StageIDPair stage)
    {
        stageToggle.IsOn = true;
        stageTab.InitWithStage(stage);
    }

    /// <summary>Shows the stage that is played, or the first one.</summary>
    public void SelectCurrentStage()
    {
        var played = ZData.Runtime.CurrentStage;
        SelectStage(played.IsNull ? ZData.Config.storylines.storylines[0].stages[0].IDPair : played);
    }

    protected override void OnCreate()
    {
        navi = Object.Add<ZyrelUINaviGroup>(static group =>
            (group.key, group.priority, group.activateOnEnable) = ("Console", ZyrelUINaviGroup.Priority_Prompt - 1, true));
        FillGrid();
        ListenToSlots();
        SelectCurrentStage();
    }

    protected override void OnEnable()
    {
        Scenes.Started += ReadAnew;
        ShowSlot();
    }

    protected override void OnDisable() => Scenes.Started -= ReadAnew;

    /// <summary>Rows come and go, so what can be selected is looked up before each step.</summary>
    protected override void OnUpdate()
    {
        if (ZyrelUI.GetTriggerDirectionInput() != Vector2.Zero) navi.SetCandidates(Object.GetAllBelow<Selectable>());
    }

    /// <summary>With the scene the whole game may be another one. Every page reads its data when it is switched on.</summary>
    private void ReadAnew(Scene scene)
    {
        Object.Active = false;
        Object.Active = true;
    }

    /// <summary>A row for each protagonist. Stages that are no protagonist's own stand above, and those without an hour on the left.</summary>
    private void FillGrid()
    {
        var config = ZData.Config.storylines;
        var stages = config.storylines.SelectMany(static storyline => storyline.stages).ToList();
        grid.SetGridScale(0, config.storylineIdsInDisplayOrder.Length, stages.Min(static stage => stage.columnInGrid), config.GetMaxColumnInGrid());
        foreach (var stage in stages)
        {
            var button = stageButtonTemplate.Make<ZyrelDevStageButton>(grid.Object);
            button.SetStage(stage.IDPair);
            button.Get<Button>()!.OnClick.Add(() => SelectStage(stage.IDPair));
            grid.Add(button.Object.Rect!, config.ConvertStorylineIDToRoleIndex(stage.GetStorylineID()) + 1, stage.columnInGrid);
        }
    }
}
