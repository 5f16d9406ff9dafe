namespace Zyrel;

public sealed partial class ZyrelUINaviGroup
{
    private const string TipToSelect = "Move:$<Btip-Select>";
    private const string TipToMove = "Move:$<Btip-Move>";

    private bool hadChoice = true;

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

    /// <summary>Arrows lead on also where there is only one thing to choose: to other pages, say.</summary>
    [Runtime] public bool HasMore { get; set; }

    /// <summary>Where nothing is lit, an arrow lights it.</summary>
    private bool HasChoice => HasMore || offersAll || !alwaysSelects && IsNothingSelected || selectables.Count(static candidate => candidate is { State: not ControlState.Disabled, Object.ActiveInTree: true }) != 1;

    private string Back => IsBackTheWayOn ? "Cancel:$<Btip-GoOn>" : "Cancel:$<Btip-Back>";

    /// <summary>All that is explained now, the way back before the moving about.</summary>
    internal string ShownTips
    {
        get
        {
            if (WayOn is not null && LocalSelected == WayOn) return "Confirm:$<Btip-GoOn>" + (HasChoice ? "/" + TipToSelect : "");
            var tips = HasChoice ? inputTips : string.Join('/', inputTips.Split('/').Where(static tip => tip is not (TipToSelect or TipToMove)));
            // Some have another word for it.
            if (tips.Contains("Cancel:", StringComparison.Ordinal)) return tips;
            // A page that has a way back of its own keeps the menu from opening.
            if (!CanGoBack && priority < Priority_Bookmark && Handler.PageTips != "") return tips == "" ? Handler.PageTips : $"{tips}/{Handler.PageTips}";
            if (!CanGoBack) return tips;
            var place = tips.IndexOf("Move:", StringComparison.Ordinal);
            return place >= 0 ? tips.Insert(place, Back + "/") : tips == "" ? Back : $"{tips}/{Back}";
        }
    }

    public void SetInputTips(string code)
    {
        inputTips = code;
        if (Handler.IsBlocked) ZyrelUI.SetIconTips("");
        else if (IsActiveGroup) ZyrelUI.SetIconTips(ShownTips);
    }

    public void RefreshInputTips() => SetInputTips(inputTips);

    /// <summary>Offers arrows only while there are several things to choose from. They come and go.</summary>
    internal void NoteChoice()
    {
        if (hadChoice == HasChoice) return;
        hadChoice = !hadChoice;
        RefreshInputTips();
    }
}
