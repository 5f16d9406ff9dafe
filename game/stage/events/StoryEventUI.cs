namespace Zyrel;

/// <summary>What has happened in the stage being played, and what each of these things was.</summary>
public sealed class StoryEventUI : Component
{
    private EventSheet sheet;
    private InfoBoxStacker infoStacker;

    public StoryEventGrid grid;

    /// <summary>One box for each way in which something happened.</summary>
    public Template infoBoxTemplate;
    public Rectangle infoBoxContainer;
    public float infoBoxYOffset;

    protected override void OnStart()
    {
        sheet = Get<EventSheet>()!;
        infoStacker = new(infoBoxTemplate, infoBoxContainer, infoBoxYOffset);
        grid.SetHoverEventDelegate(OnHoverEvent);
        grid.InitWithStage(ZData.Runtime.CurrentStage, highlightNewEvents: false);
        sheet.closing = () => infoStacker.SetInfoText(null);
        sheet.Open(grid.EnumerateStamps());
    }

    /// <summary>The key that opened it can still be seen beside it, and closes it.</summary>
    protected override void OnUpdate()
    {
        if (Get<Layer>()!.Takes(ZyrelInput.events)) sheet.Dismiss();
    }

    private void OnHoverEvent(ReasonRefEventInfo ev, bool isFlipped) =>
        infoStacker.SetInfoText(sheet.IsOpen && !isFlipped ? ev.GetShownTexts() : null);
}
