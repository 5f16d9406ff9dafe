namespace Zyrel;

/// <summary>The cards of an effect: how one small thing led to another.</summary>
public sealed class EffectChainGrid : GridPanelFlex
{
    /// <param name="ev">What the player looks at; null when they look away.</param>
    public delegate void ZyrelEffectEventDelegate(StageEffectChainEvent? ev);

    private readonly List<StageEventStamp> stamps = [];
    private readonly List<SceneObject> chainLinks = [];
    private StageEffectChain effectChain;
    private HoverableUI? hoveringStamp;

    public Template eventStampTemplate;
    public Template chainLinkTemplate;

    [Runtime] public ZyrelEffectEventDelegate? hoverEventDelegate { get; set; }

    public IEnumerable<StageEventStamp> EnumerateStamps() => stamps;

    public void InitWithChain(StageEffectChain chain)
    {
        effectChain = chain;
        RefreshUI();
    }

    public void RefreshUI()
    {
        Clear();
        var (rowFrom, rowTo, columnFrom, columnTo) = (1, 1, 1, 1);
        foreach (var ev in effectChain.events)
        {
            (rowFrom, rowTo) = (Math.Min(rowFrom, ev.grid.row), Math.Max(rowTo, ev.grid.row));
            (columnFrom, columnTo) = (Math.Min(columnFrom, ev.grid.column), Math.Max(columnTo, ev.grid.column));
        }
        SetGridScale(rowFrom, rowTo, columnFrom, columnTo);
        foreach (var ev in effectChain.events) AddStamp(ev);
        foreach (var (id, next) in effectChain.eventChain.EnumerateIDPairs()) LinkStamps(GetStamp(id), GetStamp(next));
    }

    public override void Clear()
    {
        stamps.Clear();
        foreach (var link in chainLinks) link.Destroy();
        chainLinks.Clear();
        base.Clear();
    }

    public StageEventStamp? GetStamp(int id) => stamps.Find(stamp => stamp.ID == id);

    private void AddStamp(StageEffectChainEvent ev)
    {
        var stamp = eventStampTemplate.Make<StageEventStamp>(Object);
        stamp.Object.Name = $"Event#{ev.id}";
        stamp.ID = ev.id;
        stamp.SetType(StageEventStamp.StampType.Event, ev.iconStyle);
        stamp.SetIcon(ev.info.icon);
        stamp.SetHoverDelegate(OnHoverStamp);
        Add(stamp.rectTransform, ev.grid.row, ev.grid.column);
        stamps.Add(stamp);
    }

    private void LinkStamps(StageEventStamp? from, StageEventStamp? to)
    {
        if (from is not null && to is not null) chainLinks.Add(from.MakeThreadTo(to, chainLinkTemplate));
    }

    private void OnHoverStamp(HoverableUI sender, bool isIn)
    {
        var stamp = (StageEventStamp)sender;
        stamp.SetFocus(isIn, mute: false);
        if (isIn) hoveringStamp = stamp;
        else if (hoveringStamp != stamp) return;
        hoverEventDelegate?.Invoke(isIn ? effectChain.GetEvent(stamp.ID) : null);
    }
}
