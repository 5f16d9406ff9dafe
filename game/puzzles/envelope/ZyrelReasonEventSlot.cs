namespace Zyrel;

/// <summary>A place for something that happened, or for what follows from it.</summary>
public sealed class ZyrelReasonEventSlot : HoverableUI
{
    public StageEventStamp eventStamp;
    public Image place;
    public Image chosen;
    public Button eventButton;

    [Runtime] public ReasonRefEventInfo selectedEvent { get; private set; }

    public void Show(ReasonRefEventInfo ev)
    {
        selectedEvent = ev;
        eventStamp.Object.Active = !ev.IsNull;
        place.Enabled = ev.IsNull;
        if (!ev.IsNull) eventStamp.ShowEvent(ev, isKnown: true);
    }

    /// <summary>The same for an event that has just been put here.</summary>
    public void Fill(ReasonRefEventInfo ev)
    {
        Show(ev);
        ZyrelSoundManager.TriggerSound("typewriter_click");
        if (!ev.IsNull) eventStamp.AnimateFillIcon();
    }

    public void SetSelected(bool isSelected) => chosen.Enabled = isSelected;
    public void AnimateCheckAnswer(bool correct) => eventStamp.AnimateCheckAnswer(correct);

    public override void DoHover(bool isIn)
    {
        eventStamp.SetFocus(isIn && IsInteractable && !selectedEvent.IsNull, mute: false);
        base.DoHover(isIn);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Initialize();
    }
}
