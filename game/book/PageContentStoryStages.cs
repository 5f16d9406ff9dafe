namespace Zyrel;

/// <summary>Some stages of one storyline, each with its card.</summary>
public sealed class PageContentStoryStages : PageContent
{
    [Runtime] public StageIDPair[] stageIDPairs { get; set; } = [];
}
