namespace Zyrel;

/// <summary>The bars on a sheet, page by page. Whoever goes on past the last one with keys turns the page.</summary>
public sealed class InfoBarPages : Component
{
    private Layer layer;
    private List<ZyrelDraftInfoBar> bars;
    private float interval;
    private int count;
    private Action<ZyrelDraftInfoBar, int> fill;

    public Button prevButton;
    public Button nextButton;
    public Text? pageText;

    /// <summary>Stands in place of the bars where there is none.</summary>
    public Text emptyPanelText;

    /// <summary>After the last page comes the first one.</summary>
    public bool goesRound;

    /// <summary>Explains what can be done with a bar, as long as there is any.</summary>
    public string tipsOnBar = "Confirm:$<Btip-Confirm>/Move:$<Btip-Select>";

    /// <summary>Explains what else there is to press on the sheet.</summary>
    public string otherTips = "";

    /// <summary>Called when a page has been filled. What else can be chosen on the sheet belongs beside its bars.</summary>
    [Runtime] public ZyrelVoidDelegate? onShown { get; set; }
    [Runtime] public int PageIndex { get; private set; }

    /// <summary>The bars of this page, with the numbers of what they stand for.</summary>
    public IEnumerable<(ZyrelDraftInfoBar Bar, int Index)> Shown => bars.Take(count - PageIndex * bars.Count).Select((bar, place) => (bar, PageIndex * bars.Count + place));
    public int PageCount => Math.Max(1, (count + bars.Count - 1) / bars.Count);

    /// <param name="fill">Writes on a bar what it stands for, by the number of that in the whole list.</param>
    public void Show(int count, Action<ZyrelDraftInfoBar, int> fill, int page = 0)
    {
        (this.count, this.fill) = (count, fill);
        TurnTo(page);
    }

    /// <summary>The list may have become shorter since it was last open.</summary>
    public void TurnTo(int page)
    {
        PageIndex = Math.Clamp(page, 0, PageCount - 1);
        Refresh();
    }

    /// <summary>Fills the bars of this page anew, from the middle outwards.</summary>
    public void Refresh()
    {
        var shown = Shown.ToList();
        for (var i = 0; i < bars.Count; i++) bars[i].Object.Active = i < shown.Count;
        for (var i = 0; i < shown.Count; i++)
        {
            bars[i].rectTransform.Anchored = bars[i].rectTransform.Anchored with { Y = ((shown.Count - 1) * 0.5f - i) * interval };
            fill(bars[i], shown[i].Index);
        }
        emptyPanelText.Object.Active = count == 0;
        prevButton.Object.Active = nextButton.Object.Active = PageCount > 1;
        pageText?.Object.Active = PageCount > 1;
        pageText?.Words = $"{PageIndex + 1} / {PageCount}";
        layer.Navi.SetCandidates(shown.Select(static entry => entry.Bar.buttonBoard!));
        layer.Navi.HasMore = PageCount > 1;
        onShown?.Invoke();
        layer.Navi.SetInputTips(layer.Navi.selectables.Count > 0 ? $"{tipsOnBar}/{otherTips}" : otherTips);
        if (ZyrelUI.IsController) layer.Navi.SelectFirstSelectable();
        else layer.Navi.Select(null);
    }

    protected override void OnCreate()
    {
        layer = Object.GetAbove<Layer>()!;
        bars = Object.GetAllBelow<ZyrelDraftInfoBar>(withInactive: true);
        if (bars.Count > 1) interval = bars[0].rectTransform.Anchored.Y - bars[1].rectTransform.Anchored.Y;
        prevButton.OnClick.Add(() => Turn(next: false));
        nextButton.OnClick.Add(() => Turn(next: true));
    }

    protected override void OnUpdate()
    {
        var direction = ZyrelUINaviHandler.Instance.GetSpareNaviInput();
        if (direction == Vector2.Zero || !layer.Leads) return;
        var isVertical = MathF.Abs(direction.Y) > MathF.Abs(direction.X);
        if (Turn(next: isVertical ? direction.Y < 0 : direction.X > 0))
            layer.Navi.SelectIndex(isVertical && direction.Y > 0 ? layer.Navi.selectables.Count - 1 : 0);
    }

    private bool Turn(bool next)
    {
        if (PageCount == 1) return false;
        ZyrelSoundManager.TriggerSound("stagecard_switch");
        var page = PageIndex + (next ? 1 : -1);
        if (page < 0 || page >= PageCount)
        {
            if (!goesRound) return false;
            page = (page + PageCount) % PageCount;
        }
        PageIndex = page;
        Refresh();
        return true;
    }
}
