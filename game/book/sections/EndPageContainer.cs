namespace Zyrel;

/// <summary>Holds the last page of all, which can be read once the story is over.</summary>
public sealed class EndPageContainer : Component
{
    public Template endPageTemplate;

    private PageContent? endPageInstance;

    public bool isActive => Object.Active;

    public void Show()
    {
        Object.Active = true;
        LoadPage();
    }

    public void Hide()
    {
        UnloadPage();
        Object.Active = false;
    }

    public void LoadPage()
    {
        if (endPageInstance.Alive() is not null) return;
        endPageInstance = ZyrelBookPageInfo.Make<PageContent>(endPageTemplate);
        endPageInstance.Object.SetParent(Object);
        endPageInstance.OnPostPageContentLoad();
    }

    public void UnloadPage()
    {
        endPageInstance.Alive()?.Object.Destroy();
        endPageInstance = null;
    }

    protected override void OnCreate() => Object.Active = false;
}
