namespace Zyrel;

/// <summary>A page of the journal with the stages of several storylines: one row each, and one column for each hour.</summary>
public sealed partial class PageContentStoryGrid : PageContent
{
    private const string Tips = "Confirm:$<Btip-Open>/Move:$<Btip-Select>";

    public ChapterCategory chapter;
    public FinalChapterInfo finalChapterInfo = new();

    /// <summary>One for each stage of the page.</summary>
    public Template? stampTemplate;
    public GridPanelFixed? grid;

    private List<StoryGridStamp> gridStamps = [];
    private int[] storylineIDs = [];
    private int columnFrom;
    private int columnTo;
    private ZyrelUINaviGroup? navi;

    public enum ChapterCategory { Default, FinalChapter }

    public bool IsFinalChaper => chapter == ChapterCategory.FinalChapter;
    public ZyrelUINaviGroup? Navi => navi;

    /// <summary>Says which part of the story the page shows. The last chapter knows that itself.</summary>
    public void SetGrid(int[] storylineIDs, int columnFrom, int columnTo)
    {
        if (IsFinalChaper) return;
        (this.storylineIDs, this.columnFrom, this.columnTo) = (storylineIDs, columnFrom, columnTo);
        grid?.SetRowColumn(storylineIDs.Length, columnTo - columnFrom + 1);
    }

    public StoryGridStamp? GetStamp(StageIDPair stage) => gridStamps.Find(stamp => stamp.RefStageIDPair.Equals(stage));

    public override void OnPrePageContentLoad()
    {
        InitRoleStamps();
        LoadStamps();
        TieThreads();
        RefreshNaviGroup();
    }

    public override void OnPrePageContentUnload() => navi?.Cancel();

    /// <summary>Stages that are closed cannot be selected.</summary>
    public void RefreshNaviGroup()
    {
        if (navi is null)
        {
            navi = Object.Add<ZyrelUINaviGroup>(static group => (group.key, group.alwaysSelects) = ("StoryGrid", true));
            navi.SetActive(true);
        }
        navi.SetCandidates(gridStamps.Where(static stamp => stamp.Object.Active).Select(static stamp => stamp.GetAvailableButton()).OfType<Selectable>());
        navi.SetInputTips(navi.selectables.Count > 0 ? Tips : "");
        // The last stages lie one below the other.
        if (!IsFinalChaper) LinkRows();
    }

    /// <summary>Left and right go along a row while there is a further hour in it, and not to what lies nearer in another.</summary>
    private void LinkRows()
    {
        foreach (var row in gridStamps.Where(static stamp => stamp.Object.Active).GroupBy(static stamp => stamp.RefStageIDPair.storylineID))
        {
            Selectable? last = null;
            foreach (var button in row.OrderBy(static stamp => stamp.RefStageIDPair.StageInfo?.columnInGrid).Select(static stamp => stamp.GetAvailableButton()).OfType<Selectable>())
            {
                (button.Navigation, button.Left, button.Right) = (Navigation.Linked, last, null);
                if (last is not null) last.Right = button;
                last = button;
            }
        }
    }

    private void LoadStamps()
    {
        if (IsFinalChaper)
        {
            finalChapterInfo.Init(this);
            finalChapterInfo.LoadStamps();
            gridStamps = finalChapterInfo.stamps;
            foreach (var stamp in gridStamps) stamp.OnWoken = GreetStage;
            return;
        }
        if (stampTemplate is null || grid is null) return;
        for (var row = 0; row < storylineIDs.Length; row++)
            foreach (var stage in ZData.Config.storylines.GetStorylineByID(storylineIDs[row])?.stages ?? [])
                if (columnFrom <= stage.columnInGrid && stage.columnInGrid <= columnTo) gridStamps.Add(CreateNewStamp(stage.IDPair, row + 1, stage.columnInGrid));
    }

    private StoryGridStamp CreateNewStamp(StageIDPair stage, int row, int column)
    {
        var stamp = stampTemplate!.Make<StoryGridStamp>(Object);
        stamp.Object.Name = $"stage-{stage}";
        grid!.PlaceInGrid(stamp.rectTransform, row, column - columnFrom + 1);
        stamp.SetStageIDPair(stage);
        stamp.OnWoken = GreetStage;
        return stamp;
    }

    /// <summary>Whoever belongs to a stage that was just opened has something to say.</summary>
    private void GreetStage(StoryGridStamp stamp)
    {
        // Not to a page that has been turned meanwhile.
        if (IsGone || !Object.ActiveInTree) return;
        ShowStorylineRoleNarration(stamp.RefStageIDPair.storylineID, autoDismiss: true);
        RefreshNaviGroup();
        // Also for whoever takes up the keys only later.
        navi!.designatedFirstSelectable = stamp.entryButton;
        if (ZyrelUI.IsController) navi.Select(stamp.entryButton);
    }
}
