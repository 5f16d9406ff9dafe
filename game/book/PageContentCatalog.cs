namespace Zyrel;

/// <summary>Says what is where in the journal.</summary>
public sealed class PageContentCatalog : PageContent
{
    [Runtime] public ZyrelBookCatalogPageEntryInfo[] entryInfos { get; set; } = [];
}
