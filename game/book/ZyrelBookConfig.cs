namespace Zyrel;

/// <summary>The pages of the journal, from the title to the last note.</summary>
[Config("book")]
public sealed partial class ZyrelBookConfig
{
    public ZyrelBookPageInfo[] prePages = [];
    public ZyrelBookStorySectionPageInfo[] storylineSectionPages = [];
    public ZyrelBookStoryGridPageInfo[] storyGridPages = [];
    public ZyrelBookPageInfo[] midPages = [];
    public ZyrelBookGeographyNotePageInfo[] geographyPages = [];
    public ZyrelBookPageInfo[] postPages = [];

    public ZyrelBookStoryGridPageInfo? GetFinalChapterPageInfo()
    {
        var found = Array.Find(storyGridPages, static page => page.Content is { chapter: PageContentStoryGrid.ChapterCategory.FinalChapter });
        if (found is null) Log.Error("FinalChapterPage not found.");
        return found;
    }
}
