namespace Zyrel;

/// <summary>Introduces a storyline before its stages.</summary>
public sealed class PageContentStorySection : PageContent
{
    [Runtime] public int storylineID { get; set; }
}
