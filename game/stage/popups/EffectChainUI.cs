namespace Zyrel;

/// <summary>Tells in a few cards how something small came to matter elsewhere.</summary>
public sealed class EffectChainUI : Component
{
    private EventSheet sheet;
    private TooltipBox infoTooltip;

    public EffectChainGrid grid;
    public Rectangle infoBox;

    public void InitWithChain(StageEffectChain chain)
    {
        grid.InitWithChain(chain);
        sheet.Open(grid.EnumerateStamps());
    }

    protected override void OnCreate()
    {
        sheet = Get<EventSheet>()!;
        infoTooltip = infoBox.Object.Get<TooltipBox>()!;
        infoTooltip.Initialize();
        infoTooltip.SetActive(false);
        grid.hoverEventDelegate = OnHoverEvent;
    }

    private void OnHoverEvent(StageEffectChainEvent? ev)
    {
        if (ev is not null)
        {
            infoTooltip.SetActive(true);
            infoTooltip.SetText(ev.info.text, animatePopup: true);
        }
        else if (infoTooltip.Object.Active) infoTooltip.AnimatedDeactivate();
    }
}
