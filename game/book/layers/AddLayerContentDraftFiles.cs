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

    /// <summary>For those who like everything larger; the other one where it is missing.</summary>
    public Template? questCenterUITemplate_Zoomed;

    private QuestCenterUI? questCenterUIInstance;
    private IThinkingScreen? screen;

    public override void OnPreLayerAttach()
    {
        if (loadContent == LoadContent.QuestCenter && IsAnyQuestBegun)
        {
            var template = ZyrelUI.IsZoomed && questCenterUITemplate_Zoomed is not null ? questCenterUITemplate_Zoomed : questCenterUITemplate;
            // It has a sheet of its own, which cannot lie on another one.
            questCenterUIInstance = template?.Make<QuestCenterUI>();
            questCenterUIInstance?.SetDismissDelegate(Close);
            return;
        }
        screen = ThinkingTemplate?.Make(Object).GetBelow<IThinkingScreen>();
        screen?.Open(topic: null, Close);
    }

    public override void OnPostLayerDetach()
    {
        base.OnPostLayerDetach();
        (questCenterUIInstance?.Board ?? screen)?.SaveChanges();
        questCenterUIInstance?.Object.Destroy();
    }

    [Callable]
    public void Close() => DetachFromContainer();

    /// <summary>Before that there is nothing to think about either.</summary>
    private static bool IsAnyQuestBegun => ZData.Config.storylines.storylines.Exists(static storyline => storyline.stages.Exists(static stage => stage.IDPair.IsQuestStarted));

    private Template? ThinkingTemplate => loadContent switch
    {
        LoadContent.Draft => draftManagerUITemplate,
        LoadContent.Reason => reasonManagerUITemplate,
        _ => mindmapManagerUITemplate,
    };
}
