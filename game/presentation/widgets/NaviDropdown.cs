namespace Zyrel;

/// <summary>A dropdown whose open list can be chosen from with keys and pads as well.</summary>
public class NaviDropdown : Dropdown
{
    private Action<NaviDropdown>? onDropdownShown;

    /// <summary>Leads through the list as long as it is open.</summary>
    public ZyrelUINaviGroup? refNavi { get; set; }

    public void SetOnDropdownShownDelegate(Action<NaviDropdown>? callback) => onDropdownShown = callback;

    protected override SceneObject MakeList()
    {
        var list = base.MakeList();
        refNavi.Alive()?.SetActive(true);
        return list;
    }

    protected override Toggle MakeItem(Toggle pattern, int index)
    {
        var item = base.MakeItem(pattern, index);
        if (refNavi.Alive() is not { } navi) return item;
        navi.AddCandidate(item);
        if (index == Value) navi.designatedFirstSelectable = item;
        return item;
    }

    protected override SceneObject MakeBlocker()
    {
        var blocker = base.MakeBlocker();
        onDropdownShown?.Invoke(this);
        return blocker;
    }

    protected override void DestroyList()
    {
        base.DestroyList();
        if (refNavi.Alive() is not { } navi) return;
        navi.SetCandidates(null);
        navi.SetActive(false);
    }
}
