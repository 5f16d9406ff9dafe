namespace Zyrel;

/// <summary>The map of a region, with what the player has noted on it.</summary>
public sealed class PageContentGeographyNotes : PageContent
{
    [Runtime] public string regionKey { get; set; } = "";
}
