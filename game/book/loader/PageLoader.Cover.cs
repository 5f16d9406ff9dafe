namespace Zyrel;

public sealed partial class PageLoader
{
    /// <summary>Opens the journal; false when it is open already.</summary>
    public bool OpenBookCover(bool skipAnimation)
    {
        naviGroup.SetInputTips("");
        naviGroup.priority = 0;
        ShowWishlistSideButton(show: true, animate: !skipAnimation);
        if (bookCover is not { } cover || cover.IsCoverOpen()) return false;
        RememberMainPageIndex(currentPageIndex);
        cover.Open(skipAnimation, () => RefreshPageControlUI(refreshPageButtonOffset: true));
        if (!skipAnimation) Save();
        RefreshPageControlUI(refreshPageButtonOffset: true);
        return true;
    }

    public bool CloseBookCover(bool skipAnimation)
    {
        ShowWishlistSideButton(show: false, animate: !skipAnimation);
        if (bookCover is not { } cover || !cover.IsCoverOpen()) return false;
        // Keys are not for the title below it any more.
        naviGroup.priority = 1;
        RememberMainPageIndex(ClosedCover);
        cover.Close(skipAnimation, () => RefreshPageControlUI(refreshPageButtonOffset: true));
        RefreshPageControlUI(refreshPageButtonOffset: true);
        return true;
    }

    public void HandleBookCoverFlipMiddleCallback(BookCover cover, bool cullFront) => SetBookCoverShowFace(cover, !cullFront);

    /// <summary>Closed, the cover lies over the pages; open, below those that were turned.</summary>
    public void SetBookCoverShowFace(BookCover cover, bool showFront) =>
        cover.Object.SetParent(showFront ? bookCoverPanelPerspective : bookCoverPanelBase);
}
