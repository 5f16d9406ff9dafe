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

    protected override int CurrentIndex => IsStoryOpen ? 1 : IsGeographyOpen ? 2 : 0;

    private static ZyrelBookConfig Book => PageLoader.Book;
    private static int Page => ZData.Runtime.mainPageIndex;
    private static bool IsStoryOpen => Page >= Book.GetStoryPageStartIndex() && Page <= Book.GetStoryPageEndIndex();
    private static bool IsGeographyOpen => Page >= Book.GetGeoPageStartIndex() && Page <= Book.GetGeoPageEndIndex();

    protected override void OnCreate()
    {
        base.OnCreate();
        LeadTo(buttonMap, Book.GetMapPageIndex);
        LeadTo(buttonStory, Book.GetStoryPageStartIndex);
        LeadTo(buttonGeography, Book.GetGeoPageNewIndex);
    }

    /// <summary>Whoever chooses a bookmark sees only that one marked.</summary>
    protected override void OnUpdate()
    {
        indicatorMap.Enabled = !IsNaviFocus && Page == Book.GetMapPageIndex();
        indicatorStory.Enabled = !IsNaviFocus && IsStoryOpen;
        indicatorGeography.Enabled = !IsNaviFocus && IsGeographyOpen;
    }
}
