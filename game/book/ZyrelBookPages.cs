namespace Zyrel;

/// <summary>Knows where a page lies in the journal, and how it is made.</summary>
public interface IZyrelBookPageInfo
{
    int GetIndex();
    PageContent InstantiatePageContent();
}

/// <summary>A page that needs to know nothing but its template.</summary>
public partial class ZyrelBookPageInfo : IZyrelBookPageInfo
{
    /// <summary>Counted when the journal is put together.</summary>
    [Runtime] public int _builtIndex;
    public Template templateTemplate;

    public int GetIndex() => _builtIndex;
    public virtual PageContent InstantiatePageContent() => Make<PageContent>(templateTemplate);

    /// <summary>A page that is still to be written is blank.</summary>
    public static T Make<T>(Template template) where T : PageContent, new()
    {
        var page = template.Make();
        return page.GetBelow<T>(withInactive: true) ?? page.Add<T>();
    }
}

/// <summary>The first page of a storyline, followed by the pages with its stages.</summary>
public sealed partial class ZyrelBookStorySectionPageInfo : ZyrelBookPageInfo
{
    [Id] public int storylineID;
    public ZyrelBookStoryPageInfo[] storyPages = [];

    public override PageContent InstantiatePageContent()
    {
        var page = Make<PageContentStorySection>(templateTemplate);
        page.storylineID = storylineID;
        return page;
    }
}

public sealed partial class ZyrelBookStoryPageInfo : ZyrelBookPageInfo
{
    /// <summary>The stages of the storyline shown here: "1,2".</summary>
    public string localStageIds = "";
    [Runtime] public StageIDPair[] _builtStageIDPairs = [];

    public override PageContent InstantiatePageContent()
    {
        var page = Make<PageContentStoryStages>(templateTemplate);
        page.stageIDPairs = _builtStageIDPairs;
        return page;
    }

    /// <summary>What cannot be read leaves its place as it was.</summary>
    public void RebuildStageIDPairs(int storylineID)
    {
        var parts = localStageIds.Split(',');
        Array.Resize(ref _builtStageIDPairs, parts.Length);
        for (var i = 0; i < parts.Length; i++)
            if (int.TryParse(parts[i], out var id)) _builtStageIDPairs[i] = new(storylineID, id);
            else Log.Error($"ZyrelBookStoryPageInfo Storyline#{storylineID} invalid LocalStageID format: {parts[i]}");
    }
}

/// <summary>A page with the stages of several storylines, one row each.</summary>
public sealed partial class ZyrelBookStoryGridPageInfo : ZyrelBookPageInfo
{
    /// <summary>The storylines shown here: "1,2,3,4".</summary>
    public string storylines = "";
    public int columnFrom;
    public int columnTo;
    [Runtime] public int[] _builtStorylineIDs = [];

    /// <summary>The page as its template describes it.</summary>
    public PageContentStoryGrid? Content => templateTemplate.Get<PageContentStoryGrid>();

    public bool HasStoryline(int storylineID) => _builtStorylineIDs.Contains(storylineID);
    public bool IsColumnInRange(int column) => columnFrom <= column && column <= columnTo;

    public override PageContent InstantiatePageContent()
    {
        var page = Make<PageContentStoryGrid>(templateTemplate);
        page.SetGrid(_builtStorylineIDs, columnFrom, columnTo);
        return page;
    }

    /// <summary>What cannot be read leaves its place as it was.</summary>
    public void RebuildStorylineIDs()
    {
        var parts = storylines.Split(',');
        Array.Resize(ref _builtStorylineIDs, parts.Length);
        for (var i = 0; i < parts.Length; i++)
            if (int.TryParse(parts[i], out var id)) _builtStorylineIDs[i] = id;
            else Log.Error($"ZyrelBookStoryGridPageInfo invalid storylineID format: {parts[i]}");
    }
}

/// <summary>The map of one region.</summary>
public sealed partial class ZyrelBookGeographyNotePageInfo : ZyrelBookPageInfo
{
    public string geographyRegionKey = "";

    public override PageContent InstantiatePageContent()
    {
        var page = Make<PageContentGeographyNotes>(templateTemplate);
        Preload(geographyRegionKey);
        page.regionKey = geographyRegionKey;
        return page;
    }

    /// <summary>Begins to fetch the map, which is large.</summary>
    public static void Preload(string key)
    {
        if (ZData.Config.geographyNoteConfig.GetRegionByKey(key) is { } region)
            ZyrelAssetManager.Instance.BookAssets.LoadSpriteInfo(region.fullMap, static _ => { }, asyncLoad: true);
    }
}

/// <summary>What comes before the maps of several regions.</summary>
public sealed partial class ZyrelBookGeographySectionPageInfo : ZyrelBookPageInfo
{
    public ZyrelBookGeographyNotePageInfo[] geoNotePages = [];
}

/// <summary>A list of what the journal holds.</summary>
public sealed partial class ZyrelBookCatalogPageInfo : ZyrelBookPageInfo
{
    public ZyrelBookCatalogPageEntryInfo[] entries = [];

    public override PageContent InstantiatePageContent()
    {
        var page = Make<PageContentCatalog>(templateTemplate);
        page.entryInfos = entries;
        return page;
    }
}

public sealed class ZyrelBookCatalogPageEntryInfo
{
    public ZyrelBookCatalogPageEntryType entryType;
    public int intParam;
    public string optionalTitle = "";
    public Sprite? lockedIcon;
    public Sprite? unlockedIcon;

    /// <summary>Whether the player has met the storyline's person, or heard of a place in the region.</summary>
    public bool IsKnown => entryType == ZyrelBookCatalogPageEntryType.Storyline
        ? ZData.Save.storylinesSave.StorylineHasAnyUnlockedStage(intParam)
        : ZData.Config.geographyNoteConfig.GetRegionByKey(Region.geographyRegionKey)?.EnumerateNoteIDs().Any(ZData.Save.geographyNoteSave.IsGeoNoteRevealed) ?? false;

    public int PageIndex => entryType == ZyrelBookCatalogPageEntryType.Storyline ? ZData.Config.book.GetStorylinePageIndex(intParam) : Region._builtIndex;

    /// <summary>Regions are counted from 0, as their maps lie in the journal.</summary>
    private ZyrelBookGeographyNotePageInfo Region => ZData.Config.book.geographyPages[intParam];
}

public enum ZyrelBookCatalogPageEntryType { Storyline, Geography }
