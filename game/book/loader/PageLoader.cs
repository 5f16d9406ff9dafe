using System.Collections;

namespace Zyrel;

/// <summary>The journal on the desk: opens it where it was left, and puts one page after another into it.</summary>
public sealed partial class PageLoader : Component
{
    /// <summary>What is remembered instead of a page while the cover is closed.</summary>
    private const int ClosedCover = ZyrelRuntimeData.NullIndex;

    public PageContainer pageContainer;
    public EndPageContainer endPageContainer;
    public BookCover? bookCover;

    /// <summary>Where the cover lies as long as its front shows, and where once it has turned away.</summary>
    public SceneObject? bookCoverPanelPerspective;
    public SceneObject? bookCoverPanelBase;

    /// <summary>The pages that were turned, on the left, and the edge of those still to come, on the right.</summary>
    public Rectangle? pageBoardBackface;
    public Rectangle? bookSideForeEdge;

    /// <summary>How far the pages have moved to the right at the end of the journal.</summary>
    public float xPosOffsetMax = 20;

    private Vector2 initPageBoardBackfaceAPOffset;
    private int currentPageIndex;

    public static ZyrelBookConfig Book => ZData.Config.book;
    public static int PageCount => Book._builtPageCount;

    /// <summary>Opens a page at once. The one after all others is the last page of the story.</summary>
    public void LoadPage(int index)
    {
        if (index < 0 || index > PageCount) return;
        if (index == PageCount)
        {
            endPageContainer.Show();
            pageContainer.Hide();
            SetCurrentPageIndex(index);
            return;
        }
        endPageContainer.Hide();
        pageContainer.Show();
        var content = Book.GetPageInfoByIndex(index)!.InstantiatePageContent();
        content.PageIndex = index;
        SetCurrentPageIndex(index);
        pageContainer.LoadContent(content);
    }

    /// <summary>Does something once a page is open and has come to rest.</summary>
    public void ExecuteAfterLoadingPageByIndex(int index, ZyrelVoidDelegate step) => Start(WaitForPage(index, step));

    public void SetCurrentPageIndex(int index)
    {
        pageContainer.SetAnchoredPositionOffsetX(GetXPosOffsetForPageIndex(index));
        currentPageIndex = index;
        // The journal may be closed again before the page is there.
        RememberMainPageIndex(bookCover?.IsCoverOpen() == false ? ClosedCover : index);
    }

    public float GetXPosOffsetForPageIndex(int index) => PageCount < 2 ? 0 : (float)index / (PageCount - 1) * xPosOffsetMax;

    /// <summary>Where the journal opens when the player comes back to the desk.</summary>
    public void RememberMainPageIndex(int index) => ZData.Runtime.mainPageIndex = index;

    public PageContentStoryGrid? TryGetCurrentStoryGridPage() => pageContainer.GetCurrentPageContent<PageContentStoryGrid>();

    public void SetPageBoardBackfaceVisible(bool visible) => pageBoardBackface?.Object.Active = visible;
    public void SetBookSideForeEdgeVisible(bool visible) => bookSideForeEdge?.Object.Active = visible;
    public void RefreshPageBoardBackfaceXOffset() => pageBoardBackface?.Anchored = pageContainer.Object.Rect!.Anchored + initPageBoardBackfaceAPOffset;

    protected override void OnStart()
    {
        bookCover?.SetCoverFlipMiddleCallback(HandleBookCoverFlipMiddleCallback);
        if (pageBoardBackface is { } board) initPageBoardBackfaceAPOffset = board.Anchored - pageContainer.Object.Rect!.Anchored;
        InitPageControlUI();
        LoadInitialPage();
        RefreshPageControlUI(refreshPageButtonOffset: true);
        if (!ZData.Common.HasInitSetOnStartup && !ZyrelGlobalVarAccess.ShouldShowIntroStage) ZData.Common.SetHasInitSetOnStartup();
        ZyrelAchievementConfig.ReEvaluateGameClear();
        ZData.Config.achievementConfig.ReEvaluateAll();
        Save();
    }

    protected override void OnDestroy()
    {
        ZyrelUINaviHandler.Instance.PageTips = "";
        ZyrelAssetManager.Instance.BookAssets.ReleaseAll();
    }

    private void LoadInitialPage()
    {
        var isStoryOver = ZData.Runtime.IsReturningFromFinalStageSuccessEnd;
        var index = isStoryOver ? ClosedCover : ZData.Runtime.mainPageIndex;
        (lastPlayed, lastWoken) = (ZData.Runtime.GetSaveCopyStageIDPair(), ZData.Save.storylinesSave.GetNewlyUnlockedStages().LastOrDefault());
        // Only the pages of the night tell what a visit has changed. On all others it simply is so.
        if (isStoryOver || Book.GetPageInfoByIndex(index) is not ZyrelBookStoryGridPageInfo) ZData.Runtime.RemoveStageSaveCopyBeforeEnter();
        LoadPage(Math.Max(0, index));
        ShowTurnedPages(index > 0);
        if (index != ClosedCover) OpenBookCover(skipAnimation: true);
        if (!isStoryOver) ShowLastStageSession();
    }

    /// <summary>Whoever opens the journal may be sure that all is written down.</summary>
    private void Save()
    {
        if (ZyrelDataManager.Instance.SaveCurrentPlayerData() && bookCover?.IsCoverOpen() == true) SaveNotice.ShowSaved();
    }

    private IEnumerator WaitForPage(int index, ZyrelVoidDelegate step)
    {
        while (pageContainer.GetContentIndex() != index)
        {
            yield return null;
            // A page that the player turned in the same moment leads astray, and nobody could press anything until this ends.
            if (currentPageIndex != index && multiflipRoutine is not { IsRunning: true }) FlipToPageIndex(index, skipAnimation: false);
        }
        yield return RoutineYields.WaitForSeconds(PageContent.SettlingTime);
        step();
    }
}
