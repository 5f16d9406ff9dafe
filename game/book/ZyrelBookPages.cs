namespace Zyrel;

/// <summary>A page that needs to know nothing but its template.</summary>
public sealed partial class ZyrelBookPageInfo
{
    public Template? templateTemplate;
}

/// <summary>The first page of a storyline, followed by the pages with its stages.</summary>
public sealed partial class ZyrelBookStorySectionPageInfo
{
    public Template? templateTemplate;
    public int storylineID;
    public ZyrelBookStoryPageInfo[] storyPages = [];
}

public sealed partial class ZyrelBookStoryPageInfo
{
    public Template? templateTemplate;

    /// <summary>The stages of the storyline shown here: "1,2".</summary>
    public string localStageIds = "";
}

/// <summary>A page with the stages of several storylines, one row each.</summary>
public sealed partial class ZyrelBookStoryGridPageInfo
{
    public Template? templateTemplate;

    /// <summary>The storylines shown here: "1,2,3,4".</summary>
    public string storylines = "";
    public int columnFrom;
    public int columnTo;

    /// <summary>The page as its template describes it.</summary>
    public PageContentStoryGrid? Content => templateTemplate?.Get<PageContentStoryGrid>();
}

/// <summary>The map of one region.</summary>
public sealed partial class ZyrelBookGeographyNotePageInfo
{
    public Template? templateTemplate;
    public string geographyRegionKey = "";
}

/// <summary>What comes before the maps of several regions.</summary>
public sealed partial class ZyrelBookGeographySectionPageInfo
{
    public Template? templateTemplate;
    public ZyrelBookGeographyNotePageInfo[] geoNotePages = [];
}

/// <summary>A list of what the journal holds.</summary>
public sealed partial class ZyrelBookCatalogPageInfo
{
    public Template? templateTemplate;
    public ZyrelBookCatalogPageEntryInfo[] entries = [];
}

public sealed class ZyrelBookCatalogPageEntryInfo
{
    public ZyrelBookCatalogPageEntryType entryType;
    public int intParam;
    public string optionalTitle = "";
    public Sprite? lockedIcon;
    public Sprite? unlockedIcon;
}

public enum ZyrelBookCatalogPageEntryType { Storyline, Geography }
