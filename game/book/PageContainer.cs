namespace Zyrel;

/// <summary>Holds the one page that is open, and prints its number.</summary>
public sealed class PageContainer : Component
{
    public Text? pageNumberText_DecDigit0;
    public Text? pageNumberText_DecDigit1;

    /// <summary>What was lit when each page was turned: whoever leafs on and back finds the same thing lit.</summary>
    private readonly Dictionary<int, int> lastLit = [];
    private int? index;
    private Vector2 initAnchoredPosition;
    private PageContent? pageContent;

    public PageContent? GetCurrentPageContent() => pageContent.Alive();
    public T? GetCurrentPageContent<T>() where T : PageContent => GetCurrentPageContent() as T;
    public int? GetContentIndex() => index;

    public void LoadContent(PageContent content)
    {
        UnloadContent();
        pageContent = content;
        SetContentIndex(content.PageIndex);
        content.OnPrePageContentLoad();
        content.Object.SetParent(Object);
        content.OnPostPageContentLoad();
        if (content.Get<ZyrelUINaviGroup>() is { } navi && lastLit.TryGetValue(content.PageIndex, out var lit))
            navi.designatedFirstSelectable ??= navi.selectables.ElementAtOrDefault(lit);
    }

    public void UnloadContent()
    {
        var content = GetCurrentPageContent();
        (pageContent, index) = (null, null);
        if (content is null) return;
        LetGo(content);
        content.Object.Destroy();
        content.OnPostPageContentUnload();
    }

    /// <summary>The page is about to turn.</summary>
    public void PreUnload()
    {
        if (GetCurrentPageContent() is { } content) LetGo(content);
    }

    public void SetContentIndex(int pageIndex)
    {
        index = pageIndex;
        if (pageNumberText_DecDigit0 is not { } ones || pageNumberText_DecDigit1 is not { } tens) return;
        (tens.Words, ones.Words) = ($"{(pageIndex + 1) / 10}", $"{(pageIndex + 1) % 10}");
    }

    public void Show() => Object.Active = true;
    public void Hide() => Object.Active = false;

    public void SetAnchoredPositionOffset(Vector2 offset) => Object.Rect!.Anchored = initAnchoredPosition + offset;
    public void SetAnchoredPositionOffsetX(float x) => SetAnchoredPositionOffset(new(x, 0));

    private void LetGo(PageContent content)
    {
        var navi = content.Get<ZyrelUINaviGroup>();
        // A page that turns is let go twice, the second time with nothing lit.
        navi?.RememberLit();
        if (navi?.designatedFirstSelectable is { } lit) lastLit[content.PageIndex] = navi.selectables.IndexOf(lit);
        content.Leave();
    }

    protected override void OnCreate() => initAnchoredPosition = Object.Rect!.Anchored;
}
