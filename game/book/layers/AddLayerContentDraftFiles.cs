namespace Zyrel;

/// <summary>Lays a screen with something to think about over the journal, and goes when that one is put away.</summary>
public sealed class AddLayerContentDraftFiles : AddLayerContent
{
    public enum LoadContent { Draft, Reason, Mindmap, QuestCenter }

    public LoadContent loadContent;
    public Template? draftManagerUITemplate;
    public Template? reasonManagerUITemplate;
    public Template? mindmapManagerUITemplate;
    public Template? questCenterUITemplate;
    public Template? questCenterUITemplate_Zoomed;

    /// <summary>A note that says so before any quest has begun. Without one the screen itself is shown.</summary>
    public Template? nothingTemplate;

    private SceneObject? screen;

    private QuestCenterUI? QuestCenter => screen?.GetBelow<QuestCenterUI>(withInactive: true);
    private IThinkingScreen? ThinkingScreen => QuestCenter is { } quests ? quests.Board : screen?.GetBelow<IThinkingScreen>(withInactive: true);

    public override void OnPreLayerAttach()
    {
        // The note lies on this sheet. All others have one of their own, which cannot lie on another.
        screen = nothingTemplate is null || ZData.Save.storylinesSave.HasAnyStartedQuest() ? ScreenTemplate?.Make() : nothingTemplate.Make(Object);
        if (QuestCenter is { } quests) quests.SetDismissDelegate(Close);
        else ThinkingScreen?.Open(topic: null, Close);
    }

    public override void OnPostLayerDetach()
    {
        base.OnPostLayerDetach();
        ThinkingScreen?.SaveChanges();
        QuestCenter?.Leave();
        screen?.Destroy();
    }

    [Callable]
    public void Close() => DetachFromContainer();

    private Template? ScreenTemplate => loadContent switch
    {
        LoadContent.Draft => draftManagerUITemplate,
        LoadContent.Reason => reasonManagerUITemplate,
        LoadContent.Mindmap => mindmapManagerUITemplate,
        _ => ZyrelUI.Choose(questCenterUITemplate, questCenterUITemplate_Zoomed),
    };
}
