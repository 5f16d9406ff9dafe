namespace Zyrel;

/// <summary>What the people of the island have kept.</summary>
public sealed class PageContentMemories : PageContent
{
}
