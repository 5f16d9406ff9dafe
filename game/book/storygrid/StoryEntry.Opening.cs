namespace Zyrel;

public sealed partial class StoryEntry
{
    public Button entryButton;

    /// <summary>Tells all about the stage, and leads there.</summary>
    public Template openedTemplate;

    [Callable]
    public void Open()
    {
        if (UINavigator.GetPageLoaderInstance() is not { } journal || !journal.HasNoAddLayer()) return;
        var card = openedTemplate.Make<AddLayerContentStoryEntry>();
        card.RefStoryEntry = this;
        journal.addLayerContainer.AttachLayerContent(card);
        card.InitWithStageIDPair(stageIDPair);
        card.Popup();
    }
}
