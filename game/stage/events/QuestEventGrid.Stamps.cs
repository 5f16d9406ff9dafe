namespace Zyrel;

/// <summary>What is on each card of a quest, and which one the player looks at.</summary>
public sealed partial class QuestEventGrid
{
    private HoverableUI? hoveringStamp;
    private HoverableUI? hoveringExStamp;

    [Runtime] public ZyrelQuestEventDelegate? hoverEventDelegate { get; set; }

    /// <summary>Called when the player wants to see what led to a butterfly effect.</summary>
    [Runtime] public ZyrelQuestEventDelegate? showEffectChainDelegate { get; set; }

    public void SetHoverEventDelegate(ZyrelQuestEventDelegate? callback) => hoverEventDelegate = callback;
    public void SetShowEffectChainDelegate(ZyrelQuestEventDelegate? callback) => showEffectChainDelegate = callback;

    public StageEventStamp? GetStamp(int id, bool autoCreate) => Get(stamps, id, autoCreate);
    public StageEventStamp? GetExtraStamp(int id, bool autoCreate) => Get(extraStamps, id, autoCreate);

    public void SetStamp(StageEventStamp stamp, StageQuestEvent ev, StageQuestEvent_Save? save, bool autoCreateExtraStamp)
    {
        stamp.SetType(StageEventStamp.StampType.Quest, ev.iconStyle);
        stamp.SetFlipped(save is null or { IsLocked: true }, false);
        stamp.SetIcon(ev.info.icon);
        stamp.SetHoverDelegate(OnHoverStamp);
        if (ev.HasExtraStamp && autoCreateExtraStamp) SetExtraStamp(stamp, GetExtraStamp(ev.id, autoCreate: true)!, ev);
    }

    public void SetExtraStamp(StageEventStamp host, StageEventStamp extra, StageQuestEvent ev)
    {
        var (type, word) = ev.type switch
        {
            StageQuestEventType.Start => (StageEventStamp.StampType.QuestStart, "Start"),
            StageQuestEventType.Fail => (StageEventStamp.StampType.QuestFailed, "Fail"),
            StageQuestEventType.Success => (StageEventStamp.StampType.QuestComplete, "Success"),
            _ => (StageEventStamp.StampType.ButterflyEffect, "Effect"),
        };
        extra.Object.Name = $"{word}-{host.ID}";
        var cause = ev.IsEffect ? RefStageInfo?.GetEffectChain(ev.effectChainID)?.GetEndOfChain() : null;
        extra.SetType(type, cause?.iconStyle ?? EventStampIconStyle.Stack);
        extra.SetIcon(cause?.info.icon);
        extra.SetGlow(true);
        extra.SetHoverDelegate(OnHoverExtraStamp);
        if (!ev.IsEffect) return;
        extra.SetClickDelegate(() => showEffectChainDelegate?.Invoke(ev, isExtraStamp: true));
        host.SetGlow(true);
    }

    public void RemoveStamp(int id)
    {
        if (GetStamp(id, autoCreate: false) is not { } stamp) return;
        stamps.Remove(stamp);
        Remove(stamp.rectTransform, destroy: true);
    }

    private StageEventStamp? Get(List<StageEventStamp> list, int id, bool autoCreate)
    {
        var stamp = list.Find(stamp => stamp.ID == id);
        if (stamp is not null || !autoCreate) return stamp;
        stamp = eventStampTemplate.Make<StageEventStamp>(Object);
        stamp.Object.Name = $"Event#{id}";
        (stamp.ID, stamp.HideUnrevealedTag) = (id, true);
        Add(stamp.rectTransform);
        list.Add(stamp);
        stamp.SetSplitParent(subRtBelow, subRtAbove);
        return stamp;
    }

    private void OnHoverStamp(HoverableUI sender, bool isIn) => OnHover(sender, isIn, isExtraStamp: false, ref hoveringStamp);
    private void OnHoverExtraStamp(HoverableUI sender, bool isIn) => OnHover(sender, isIn, isExtraStamp: true, ref hoveringExStamp);

    private void OnHover(HoverableUI sender, bool isIn, bool isExtraStamp, ref HoverableUI? hovering)
    {
        if (hoverEventDelegate is null) return;
        var stamp = (StageEventStamp)sender;
        var ev = RefStageInfo?.GetQuestEvent(stamp.ID);
        if (isExtraStamp && ev is { IsEffect: true }) stamp.SetExpandIndicator(isIn);
        stamp.SetFocus(isIn, MuteHover);
        if (isIn)
        {
            hovering = stamp;
            hoverEventDelegate(ev, isExtraStamp);
        }
        else if (hovering == stamp)
        {
            hovering = null;
            hoverEventDelegate(null, isExtraStamp: false);
        }
    }
}
