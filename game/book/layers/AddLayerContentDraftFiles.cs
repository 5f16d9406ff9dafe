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

    public override void OnPreLayerAttach()
    {
        if (loadContent == LoadContent.QuestCenter)
        {
            var template = ZyrelUI.IsZoomed && questCenterUITemplate_Zoomed is not null ? questCenterUITemplate_Zoomed : questCenterUITemplate;
            template?.Make<QuestCenterUI>(Object).SetDismissDelegate(Close);
            return;
        }
        if (ThinkingTemplate?.Make(Object).GetBelow<IThinkingScreen>() is not { } screen) return;
        (screen.dismissDelegate, screen.RefBookLayerContainer) = (Close, layerContainer);
        screen.Initialize();
        screen.Show();
    }

    [Callable]
    public void Close() => DetachFromContainer();

    private Template? ThinkingTemplate => loadContent switch
    {
        LoadContent.Draft => draftManagerUITemplate,
        LoadContent.Reason => reasonManagerUITemplate,
        _ => mindmapManagerUITemplate,
    };
}
