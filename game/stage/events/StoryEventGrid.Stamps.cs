namespace Zyrel;

/// <summary>What is on each stamp, and which one the player looks at.</summary>
public sealed partial class StoryEventGrid
{
    private HoverableUI? hoveringStamp;

    public StageEventStamp? GetStoryStamp(int id, bool autoCreate) => GetStamp(id, isInference: false, autoCreate);
    public StageEventStamp? GetInferStamp(int id, bool autoCreate) => GetStamp(id, isInference: true, autoCreate);

    /// <param name="useActiveOptionFromOldSave">Shows the way in which it happened last, even when that has been used up.</param>
    public void SetStamp(StageEventStamp stamp, StageStoryEvent ev, StageStoryEvent_Save? save, StageIDPair stage, bool useActiveOptionFromOldSave)
    {
        stamp.SetType(ev.IsButterflyEffect ? StageEventStamp.StampType.ButterflyEffect : StageEventStamp.StampType.Event, ev.iconStyle);
        stamp.SetFlipped(save is not { IsActive: true }, !ZData.Config.conditionConfig.IsStoryEventRevealable(stage, ev.id));
        stamp.SetHoverDelegate(OnHoverStamp);
        var picture = ev.info;
        if (save is not null && ev.HasOverrideOption)
        {
            var reference = RefOf(stage, ev.id);
            stamp.SetOverriddenBackboardCount(reference.GetUnusedOptionCount() - 1, -1);
            picture = ev.CardOf(useActiveOptionFromOldSave ? save.activeOptionId : reference.GetNewestUnusedOptionId());
        }
        stamp.SetIcon(save is null ? null : picture.icon);
        stamp.SetGlow(save is not null && ev.IsButterflyEffect);
        if (save is not null && ev.IsButterflyEffect) stamp.Object.MoveToBack();
    }

    public void SetStamp(StageEventStamp stamp, ReasonRefEventInfo reference)
    {
        (stamp.IsInference, stamp.ID) = (reference.IsInference, reference.eventID);
        if (reference.StoryEvent is not { } ev) return;
        stamp.SetInferRank(null);
        SetStamp(stamp, ev, reference.StoryEventSave, reference.stage, useActiveOptionFromOldSave: false);
    }

    private StageEventStamp? GetStamp(int id, bool isInference, bool autoCreate)
    {
        var stamp = stamps.Find(stamp => stamp.ID == id && stamp.IsInference == isInference);
        if (stamp is not null || !autoCreate) return stamp;
        stamp = eventStampTemplate.Make<StageEventStamp>(Object);
        stamp.Object.Name = $"{(isInference ? "Infer" : "Event")}#{id}";
        (stamp.IsInference, stamp.ID) = (isInference, id);
        Add(stamp.rectTransform);
        stamps.Add(stamp);
        return stamp;
    }

    private void OnHoverStamp(HoverableUI sender, bool isIn)
    {
        if (hoverEventDelegate is null) return;
        var stamp = (StageEventStamp)sender;
        stamp.SetFocus(isIn, MuteHover);
        if (isIn)
        {
            hoveringStamp = stamp;
            if (stamp.IsInference) hoverEventDelegate(ReasonRefEventInfo.InferEventRef(idp, stamp.ID), isFlipped: false);
            else hoverEventDelegate(RefOf(idp, stamp.ID), isFlipped: RefOf(idp, stamp.ID).StoryEventSave is not { IsActive: true });
        }
        else if (hoveringStamp == stamp)
        {
            hoveringStamp = null;
            hoverEventDelegate(ReasonRefEventInfo.Null, isFlipped: false);
        }
    }
}
