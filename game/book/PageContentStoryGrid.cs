namespace Zyrel;

/// <summary>A page of the journal with the stages of several storylines: one row each, and one column for each hour.</summary>
public sealed partial class PageContentStoryGrid : PageContent
{
    public ChapterCategory chapter;
    public FinalChapterInfo finalChapterInfo = new();

    /// <summary>One for each stage of the page.</summary>
    public Template? stampTemplate;
    public GridPanelFixed? grid;

    private int[] storylineIDs = [];
    private int columnFrom;
    private int columnTo;

    public enum ChapterCategory { Default, FinalChapter }

    public bool IsFinalChaper => chapter == ChapterCategory.FinalChapter;

    /// <summary>Says which part of the story the page shows. The last chapter knows that itself.</summary>
    public void SetGrid(int[] storylineIDs, int columnFrom, int columnTo)
    {
        if (IsFinalChaper) return;
        (this.storylineIDs, this.columnFrom, this.columnTo) = (storylineIDs, columnFrom, columnTo);
        grid?.SetRowColumn(storylineIDs.Length, columnTo - columnFrom + 1);
    }

    public override void OnPrePageContentLoad()
    {
        var navi = Object.Add<ZyrelUINaviGroup>(static group =>
            (group.key, group.alwaysSelects, group.offersAll, group.inputTips) = ("StoryGrid", true, true, "Confirm:$<Btip-Open>/Move:$<Btip-Select>"));
        navi.SetActive(true);
        if (grid is null || stampTemplate is null) return;
        for (var row = 0; row < storylineIDs.Length; row++)
            foreach (var stage in ZData.Config.storylines.GetStorylineByID(storylineIDs[row])?.stages ?? [])
                if (columnFrom <= stage.columnInGrid && stage.columnInGrid <= columnTo)
                    AddStage(stage, row + 1, stage.columnInGrid - columnFrom + 1);
    }

    public void DismissRoleSpeechBubbles() { }

    private void AddStage(StageInfo stage, int row, int column)
    {
        var stamp = stampTemplate!.Make<StoryGridStamp>(Object);
        stamp.Object.Name = $"stage-{stage.IDPair}";
        grid!.PlaceInGrid(stamp.rectTransform, row, column);
        stamp.SetStageIDPair(stage.IDPair);
    }

    /// <summary>The stages of the last chapter, whichever storyline they belong to.</summary>
    public sealed partial class FinalChapterInfo
    {
        public List<StageIDPair> designatedStages = [];
    }
}
