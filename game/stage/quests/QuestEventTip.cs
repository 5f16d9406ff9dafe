namespace Zyrel;

/// <summary>The label beside a quest that says what the card under the pointer tells. Without one it says what there is to do.</summary>
public sealed class QuestEventTip
{
    private readonly QuestEventGrid grid;
    private readonly TooltipBox infoTooltip;

    public QuestEventTip(QuestEventGrid grid, Rectangle infoBox)
    {
        (this.grid, infoTooltip) = (grid, infoBox.Object.Get<TooltipBox>()!);
        infoTooltip.Initialize();
        infoTooltip.SetActive(false);
    }

    public void Show(StageQuestEvent? ev, bool isExtraStamp)
    {
        var stage = grid.RefStageInfo;
        SetInfoText(
            ev is not null ? stage?.GetQuestEventText(ev, isExtraStamp)
            : stage is { IDPair.IsQuestComplete: false } ? stage.questChain.GetStartEvent()?.ExtraText
            : null);
    }

    public void SetInfoText(string? text)
    {
        if (!string.IsNullOrEmpty(text))
        {
            infoTooltip.SetActive(true);
            infoTooltip.SetText(text, animatePopup: true);
        }
        else if (infoTooltip.Object.Active) infoTooltip.AnimatedDeactivate();
    }
}
