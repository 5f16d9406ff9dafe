namespace Zyrel;

/// <summary>A short strip with three bookmarks, for a journal that has no more parts. A mark lies on the one whose part is open.</summary>
public sealed class BookmarkNavigator : Bookmarks
{
    public Button buttonMap;
    public Button buttonStory;
    public Button buttonGeography;
    public Image indicatorMap;
    public Image indicatorStory;
    public Image indicatorGeography;

    protected override int CurrentIndex => OpenPart switch { Part.Story => 1, Part.Places => 2, _ => 0 };

    protected override void OnCreate()
    {
        base.OnCreate();
        var book = PageLoader.Book;
        LeadTo(buttonMap, book.GetMapPageIndex);
        LeadTo(buttonStory, book.GetStoryPageStartIndex);
        LeadTo(buttonGeography, book.GetGeoPageNewIndex);
    }

    /// <summary>Whoever chooses a bookmark sees only that one marked.</summary>
    protected override void OnUpdate()
    {
        var open = IsNaviFocus ? null : OpenPart;
        indicatorMap.Enabled = open == Part.Map;
        indicatorStory.Enabled = open == Part.Story;
        indicatorGeography.Enabled = open == Part.Places;
    }
}
