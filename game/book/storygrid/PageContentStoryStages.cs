namespace Zyrel;

/// <summary>Some stages of one storyline, each with its card.</summary>
public sealed partial class PageContentStoryStages : PageContent
{
    public StageIDPair[] stageIDPairs = [];

    /// <summary>One card for each stage, in their order.</summary>
    public StoryEntry[] entries = [];

    /// <summary>What the journal comes near to for a card.</summary>
    public Rectangle[] entryZoomRects = [];

    public override void OnPrePageContentLoad()
    {
        if (entries.Length < stageIDPairs.Length) Log.Error($"PageContentStoryStages StoryEntry slot count < stage count: PageIndex#{PageIndex}");
        for (var i = 0; i < entries.Length; i++)
        {
            entries[i].refZoomRectTransform = entryZoomRects.ElementAtOrDefault(i);
            entries[i].SetStageIDPair(i < stageIDPairs.Length ? stageIDPairs[i] : StageIDPair.Null);
        }
    }

    public bool HasStoryEntry(StageIDPair stage) => Array.Exists(stageIDPairs, own => own.Equals(stage));
    public StoryEntry? GetStoryEntry(StageIDPair stage) => entries.ElementAtOrDefault(Array.FindIndex(stageIDPairs, own => own.Equals(stage)));

    /// <summary>Looks at a stage at once.</summary>
    public void SetZoomedStageIDPair(StageIDPair stage) => GetStoryEntry(stage)?.SetZoomed(true);
}
