namespace Zyrel;

/// <summary>What comes before the maps.</summary>
public sealed class PageContentGeographySection : PageContent;
