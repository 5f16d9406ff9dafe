using System.Diagnostics.CodeAnalysis;

namespace Zyrel;

/// <summary>The pages of the journal, from the title to the last note.</summary>
[Config("book")]
public sealed partial class ZyrelBookConfig
{
    /// <summary>How many pages there are. The last page of all comes after them.</summary>
    [Runtime] public int _builtPageCount;
    public ZyrelBookPageInfo[] prePages = [];
    public ZyrelBookStorySectionPageInfo[] storylineSectionPages = [];
    public ZyrelBookStoryGridPageInfo[] storyGridPages = [];
    public ZyrelBookPageInfo[] midPages = [];
    public ZyrelBookGeographyNotePageInfo[] geographyPages = [];
    public ZyrelBookPageInfo[] postPages = [];

    private ZyrelCache<int, IZyrelBookPageInfo>? infoCache;

    public IZyrelBookPageInfo? GetPageInfoByIndex(int index) => (infoCache ??= new(PageInfoFetcher)).GetValue(index);

    public bool PageInfoFetcher(int index, [MaybeNullWhen(false)] out IZyrelBookPageInfo info)
    {
        info = GetPageInfoEnumerable().FirstOrDefault(page => page.GetIndex() == index);
        return info is not null;
    }

    /// <summary>All pages as they lie in the journal.</summary>
    public IEnumerable<IZyrelBookPageInfo> GetPageInfoEnumerable() =>
        prePages.Concat<IZyrelBookPageInfo>(storylineSectionPages.SelectMany(static section => section.storyPages.Prepend<IZyrelBookPageInfo>(section)))
            .Concat(storyGridPages).Concat(midPages).Concat(geographyPages).Concat(postPages);

    /// <summary>Counts the pages and reads the lists that authors write as text. Done once, when the journal's file was read.</summary>
    public void RebuildPageIndexAndParams()
    {
        foreach (var section in storylineSectionPages)
            foreach (var page in section.storyPages) page.RebuildStageIDPairs(section.storylineID);
        foreach (var page in storyGridPages) page.RebuildStorylineIDs();
        _builtPageCount = 0;
        foreach (var page in GetPageInfoEnumerable().Cast<ZyrelBookPageInfo>()) page._builtIndex = _builtPageCount++;
        infoCache?.Clear();
        Log.Info("ZyrelBookConfig: Finished RebuildPageIndexAndParams.");
    }
}
