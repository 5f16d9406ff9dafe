namespace Zyrel;

/// <summary>A page of the journal with the stages of several storylines.</summary>
public sealed partial class PageContentStoryGrid : Component
{
    public ChapterCategory chapter;
    public FinalChapterInfo finalChapterInfo = new();

    public enum ChapterCategory { Default, FinalChapter }

    /// <summary>The stages of the last chapter, whichever storyline they belong to.</summary>
    public sealed partial class FinalChapterInfo
    {
        public List<StageIDPair> designatedStages = [];
    }
}
