namespace Zyrel;

/// <summary>Opens over the gallery's journal what the menu of the game has no entry for.</summary>
public sealed class GalleryJournal : Component
{
    public Template journalsTemplate;
    public AddLayerContentSettings_Staff staff;

    [Callable]
    public void ShowJournals() => UINavigator.GetPageLoaderInstance()!.AttachAddLayer(journalsTemplate, zoomable: false);

    /// <summary>On a page with the hours of one person.</summary>
    [Callable]
    public void ShowCards() =>
        UINavigator.GetPageLoaderInstance()!.pageContainer.GetCurrentPageContent<PageContentStoryStages>()?.TestAnimateUnlockAll(isAfterPageFlip: true, onEnd: null);

    [Callable]
    public void ShowStaff()
    {
        staff.SetOnCloseDelegate(() => staff.Show(false));
        staff.Show(true);
    }
}
