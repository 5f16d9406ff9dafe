namespace Zyrel;

/// <summary>Where in the journal one finds what.</summary>
public sealed partial class ZyrelBookConfig
{
    public int GetTitlePageIndex() => Find<PageContentTitlePage>(prePages) ?? 0;

    /// <summary>The page with who was where lies just before the stages.</summary>
    public int GetMapPageIndex() => GetStoryPageStartIndex() - 1;
    public int GetStoryPageStartIndex() => storyGridPages[0]._builtIndex;
    public int GetStoryPageEndIndex() => storyGridPages[^1]._builtIndex;
    public int GetMemoriePageIndex() => Find<PageContentMemories>(midPages) ?? Find<PageContentMemories>(postPages) ?? GetGeoPageStartIndex();
    public int GetGeoPageStartIndex() => geographyPages[0]._builtIndex;
    public int GetGeoPageEndIndex() => geographyPages[^1]._builtIndex;

    /// <summary>What introduces the maps belongs to them.</summary>
    public int GetPlacesStartIndex() => Find<PageContentGeographySection>(midPages) ?? GetGeoPageStartIndex();

    /// <summary>The first map on which there is something new.</summary>
    public int GetGeoPageNewIndex() =>
        Array.Find(geographyPages, static page => ZyrelUnreadHelper.HasUnreadGeoNoteRegion(page.geographyRegionKey))?._builtIndex ?? GetGeoPageStartIndex();

    /// <summary>The page about a person; a storyline without one begins where its first stages are.</summary>
    public int GetStorylinePageIndex(int storylineID) =>
        (Array.Find(storylineSectionPages, page => page.storylineID == storylineID)
        ?? Array.Find(postPages, page => page.templateTemplate.Get<PageContentStorySection>()?.storylineID == storylineID)
        ?? Array.Find(storyGridPages, page => page.HasStoryline(storylineID)))?._builtIndex ?? 0;

    public ZyrelBookStoryGridPageInfo? GetFinalChapterPageInfo()
    {
        var found = Array.Find(storyGridPages, static page => page.Content is { chapter: PageContentStoryGrid.ChapterCategory.FinalChapter });
        if (found is null) Log.Error("FinalChapterPage not found.");
        return found;
    }

    /// <summary>The page that shows a stage; null when none does.</summary>
    public ZyrelBookStoryGridPageInfo? GetStoryGridPageInfo(StageIDPair stage)
    {
        if (stage.IsStageFromFinalChapter) return GetFinalChapterPageInfo();
        return stage.StageInfo is { } info
            ? Array.Find(storyGridPages, page => page.HasStoryline(stage.OriginalIDP.storylineID) && page.IsColumnInRange(info.columnInGrid))
            : null;
    }

    private static int? Find<T>(ZyrelBookPageInfo[] pages) where T : PageContent =>
        Array.Find(pages, static page => page.templateTemplate.Get<T>() is not null)?._builtIndex;
}
