namespace Zyrel;

/// <summary>The first page, which says whose journal it is.</summary>
public sealed class PageContentTitlePage : PageContent
{
}
