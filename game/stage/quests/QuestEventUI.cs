namespace Zyrel;

/// <summary>The quest of the stage being played, and no other: for those who have only just begun to have quests.</summary>
public sealed class QuestEventUI : Component
{
    private EventSheet sheet;
    private QuestEventTip tip;

    public QuestEventGrid grid;
    public Rectangle infoBox;
    public Template? effectChainUITemplate;

    protected override void OnStart()
    {
        sheet = Get<EventSheet>()!;
        tip = new(grid, infoBox);
        grid.InitSubPanels();
        grid.SetHoverEventDelegate(OnHoverEvent);
        grid.SetShowEffectChainDelegate(OnClickShowEffect);
        grid.InitWithStage(ZData.Runtime.CurrentStage, highlightNewEvents: false);
        sheet.closing = () => tip.SetInfoText(null);
        sheet.Open(grid.EnumerateStamps(includeExtraStamps: true), () => OnHoverEvent(null, isExtraStamp: false));
    }

    private void OnHoverEvent(StageQuestEvent? ev, bool isExtraStamp)
    {
        if (sheet.IsOpen) tip.Show(ev, isExtraStamp);
    }

    private void OnClickShowEffect(StageQuestEvent? ev, bool isExtraStamp)
    {
        if (sheet.IsOpen && ev is not null && grid.RefStageInfo is { } stage) EffectSlideUI.ShowEffect(stage, ev.effectChainID, Object, effectChainUITemplate);
    }
}
