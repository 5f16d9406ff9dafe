namespace Zyrel;

/// <summary>Introduces a storyline before its stages.</summary>
public sealed class PageContentStorySection : PageContent
{
    public int storylineID;
    public Text sectionTitleText;
    public Text sectionSummaryText;

    /// <summary>How much of the storyline was collected, on pages that count.</summary>
    public Text? collectionStatusText;

    public override void OnPrePageContentLoad()
    {
        if (ZData.Config.storylines.GetStorylineByID(storylineID) is not { } storyline) return;
        SetSectionText(storyline.storylineTitle, storyline.storylineInfo);
        SetCollectionStatusText(0, 0);
    }

    public void SetSectionText(string title, string summary) => (sectionTitleText.Words, sectionSummaryText.Words) = (title, summary);
    public void SetCollectionStatusText(int current, int total) => collectionStatusText?.Words = $"{current}/{total}";
}
