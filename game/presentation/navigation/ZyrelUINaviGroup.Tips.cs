namespace Zyrel;

public sealed partial class ZyrelUINaviGroup
{
    /// <summary>Whether one can go back from here; its button is then explained with the others.</summary>
    [Runtime]
    public bool CanGoBack
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            RefreshInputTips();
        }
    }

    /// <summary>It leads on from here, since there is nothing left to do.</summary>
    [Runtime]
    public bool IsBackTheWayOn
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            RefreshInputTips();
        }
    }

    /// <summary>The button that leads on as well, while there is one.</summary>
    [Runtime]
    public Selectable? WayOn
    {
        get;
        set
        {
            if (field is not null) selectables.Remove(field);
            field = value;
            AddCandidate(value);
        }
    }

    private string Back => IsBackTheWayOn ? "Cancel:$<Btip-GoOn>" : "Cancel:$<Btip-Back>";

    /// <summary>All that is explained now, the way back before the moving about.</summary>
    internal string ShownTips
    {
        get
        {
            if (WayOn is not null && LocalSelected == WayOn) return "Confirm:$<Btip-GoOn>/Move:$<Btip-Select>";
            // Some have another word for it.
            if (inputTips.Contains("Cancel:", StringComparison.Ordinal)) return inputTips;
            // A page that has a way back of its own keeps the menu from opening.
            if (!CanGoBack && priority < Priority_Bookmark && Handler.PageTips != "") return inputTips == "" ? Handler.PageTips : $"{inputTips}/{Handler.PageTips}";
            if (!CanGoBack) return inputTips;
            var place = inputTips.IndexOf("Move:", StringComparison.Ordinal);
            return place >= 0 ? inputTips.Insert(place, Back + "/") : inputTips == "" ? Back : $"{inputTips}/{Back}";
        }
    }

    public void SetInputTips(string code)
    {
        inputTips = code;
        if (Handler.IsBlocked) ZyrelUI.SetIconTips("");
        else if (IsActiveGroup) ZyrelUI.SetIconTips(ShownTips);
    }

    public void RefreshInputTips() => SetInputTips(inputTips);
}
