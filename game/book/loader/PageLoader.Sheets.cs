namespace Zyrel;

/// <remarks>The sheets that turn in place of pages. They are kept and used again.</remarks>
public sealed partial class PageLoader
{
    private const float RecycleDelay = 2;

    public Template dummyPageTemplate;

    /// <summary>Sheets that turn, their backs, which lie over all of them, and sheets that hide a page while another one is put below.</summary>
    public SceneObject dummyPagePanel;
    public SceneObject dummyPageBackfacePanel;
    public SceneObject dummyPageOverlapPanel;

    private readonly List<PageFlipDummy> dummyPagePool = [];
    private readonly List<PageFlipDummy> dummyPageOverlapList = [];
    private readonly RoutineStub delayedRecycleDummyPages = new();
    private CanvasGroup pageContainerCanvasGroup;

    /// <summary>Keeps the open page from being used while any sheet is on its way.</summary>
    public void SetPageContainerBlocked(bool forceBlock) =>
        pageContainerCanvasGroup.Interactable = !forceBlock && !dummyPagePool.Exists(static page => page is { Object.Active: true, isPageAnimationInProgress: true });

    /// <summary>The sheet that stands for a page already, or a free one.</summary>
    public PageFlipDummy DequeueReusableDummyPage(int pageIndex, bool isOverlap)
    {
        var page = FindSheet(pageIndex);
        if (page is null)
        {
            page = FindSheet(-1) ?? MakeSheet();
            page.PageIndex = pageIndex;
            page.SetAnchoredPositionOffsetX(GetXPosOffsetForPageIndex(pageIndex), GetXPosOffsetForPageIndex(pageIndex + 1));
        }
        page.Object.SetParent(isOverlap ? dummyPageOverlapPanel : dummyPagePanel);
        return page;
    }

    /// <summary>A sheet that hides the open page. One that is still turning there will do.</summary>
    public PageFlipDummy DequeueOptionalOverlapDummyPage()
    {
        if (dummyPageOverlapList.Find(page => page.PageIndex == currentPageIndex) is { } known) return known;
        var page = FindSheet(currentPageIndex) is { PageAnimationState: not PageFlipDummy.PageAniState.Finished } turning
            ? turning
            : DequeueReusableDummyPage(currentPageIndex, isOverlap: true);
        dummyPageOverlapList.Add(page);
        return page;
    }

    public void RecyclePage(PageFlipDummy page)
    {
        if (page.PageIndex < 0) return;
        dummyPageOverlapList.Remove(page);
        page.ClearPageTexture();
        page.SetInstantUnflipped(isFinished: false);
        page.SetActive(false);
        page.PageIndex = -1;
        page.SetPageIndexVisible(true);
    }

    /// <summary>Whatever was still turning is over, and the page can be used.</summary>
    public void RecycleAllDummyPages()
    {
        dummyPagePool.ForEach(RecyclePage);
        SetPageContainerBlocked(forceBlock: false);
    }

    private void DelayedRecycleDummyPages() =>
        delayedRecycleDummyPages.Start(ZyrelTweenHelper.WaitBeforeRoutine(RecycleDelay, RecycleAllDummyPages), this);

    /// <summary>On the right, earlier pages lie in front; on the left, later ones.</summary>
    private void UpdateSiblingIndices()
    {
        dummyPagePool.Sort(static (a, b) => b.PageIndex.CompareTo(a.PageIndex));
        foreach (var page in dummyPagePool) page.Object.MoveToFront();
        for (var i = dummyPagePool.Count - 1; i >= 0; i--) dummyPagePool[i].backfaceDummy?.Object.MoveToFront();
    }

    private PageFlipDummy? FindSheet(int pageIndex) => dummyPagePool.Find(page => page.PageIndex == pageIndex);

    private PageFlipDummy MakeSheet()
    {
        var page = dummyPageTemplate.Make<PageFlipDummy>(dummyPagePanel);
        page.InstantiateBackface(dummyPageBackfacePanel);
        page.SetActive(false);
        dummyPagePool.Add(page);
        return page;
    }
}
