namespace Zyrel;

/// <summary>The pages of the journal, from the title to the last note.</summary>
[Config("book")]
public sealed partial class ZyrelBookConfig
{
    public ZyrelBookPageInfo[] prePages = [];
    public ZyrelBookStorySectionPageInfo[] storylineSectionPages = [];
    public ZyrelBookStoryGridPageInfo[] storyGridPages = [];
    public ZyrelBookPageInfo[] midPages = [];
    public ZyrelBookGeographyNotePageInfo[] geographyPages = [];
    public ZyrelBookPageInfo[] postPages = [];
}
