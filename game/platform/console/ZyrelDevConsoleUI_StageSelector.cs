namespace Zyrel;

/// <summary>All stages in a grid, in the colours of their progress.</summary>
public sealed class ZyrelDevConsoleUI_StageSelector
{
    private readonly List<ZyrelDevStageButton> stageButtons = [];
    private ZyrelStageDelegate? onClickStage;

    public Template templateStageButton;
    public GridPanelFlex grid;

    public void SetSelectStageDelegate(ZyrelStageDelegate callback) => onClickStage = callback;

    /// <summary>A row for each protagonist. Stages that are no protagonist's own stand above, and those without an hour on the left.</summary>
    public void Init()
    {
        var config = ZData.Config.storylines;
        var stages = config.EnumerateStages().ToList();
        grid.SetGridScale(0, config.storylineIdsInDisplayOrder.Length, stages.Min(static stage => stage.columnInGrid), config.GetMaxColumnInGrid());
        foreach (var stage in stages)
        {
            var button = templateStageButton.Make<ZyrelDevStageButton>(grid.Object);
            button.SetStage(stage.IDPair);
            button.SetOnClick(() => OnClickStage(stage.IDPair));
            stageButtons.Add(button);
            grid.Add(button.rectTransform, config.ConvertStorylineIDToRoleIndex(stage.GetStorylineID()) + 1, stage.columnInGrid);
        }
    }

    public void RefreshStages() => stageButtons.ForEach(static button => button.RefreshButton());

    private void OnClickStage(StageIDPair stage) => onClickStage?.Invoke(stage);
}
