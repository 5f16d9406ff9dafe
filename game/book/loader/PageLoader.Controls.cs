namespace Zyrel;

/// <remarks>The buttons that open the journal and turn its pages. They show only while they can be used.</remarks>
public sealed partial class PageLoader
{
    private const float WishlistSlide = 300;
    private const float SideButtonSlide = 260;
    private const string PageTips = "SwitchLR:$<Btip-TurnPages>/Menu:$<Btip-Menu>";

    public Button? openBookButton;
    public Button? nextPageButton;
    public Button? prevPageButton;

    /// <summary>Leads to the notice board.</summary>
    public Button? wishlistButton;
    public BookmarkNavigator2? bookmarkNavigator2;

    /// <summary>Instead of these a journal may have a short strip, and a button of its own that leads to the thoughts.</summary>
    public BookmarkNavigator? bookmarkNavigator;
    public Button? draftButton;

    /// <summary>An hour waits on a page further on, or further back.</summary>
    public Image? newmarkNext;
    public Image? newmarkPrev;

    /// <summary>The way to the menu for mouse and finger.</summary>
    public Button? menuButton;

    private ZyrelUINaviGroup naviGroup;
    private SlidingPart? wishlistSlide;
    private SlidingPart? stripSlide;
    private SlidingPart? draftSlide;
    private bool isWishlistShown;
    private bool areSideButtonsShown;
    private bool isPageControlHidden;
    private bool isFirstGame;
    private float prevPageButtonInitPosX;
    private float nextPageButtonInitPosX;

    /// <summary>Shows what can be done now.</summary>
    /// <param name="refreshPageButtonOffset">The buttons move with the edges of the pages.</param>
    public void RefreshPageControlUI(bool refreshPageButtonOffset)
    {
        var isAnimating = bookCover is { IsAnimating: true };
        var isAvailable = !isPageControlHidden && HasNoAddLayer();
        var offersOpen = isAvailable && !isAnimating && bookCover?.IsCoverOpen() == false;
        var isBlocked = ZyrelUI.IsController && ZyrelUINaviHandler.Instance.BlockBookPageLR;
        var isOpen = isAvailable && !offersOpen && !isAnimating;
        var canTurn = isOpen && !isBlocked;
        if (refreshPageButtonOffset) SetPageButtonOffset(currentPageIndex);
        Show(menuButton, isAvailable);
        Show(nextPageButton, canTurn && currentPageIndex < LastPageIndex);
        Show(prevPageButton, canTurn);
        newmarkNext?.Enabled = ZyrelUnreadHelper.HasWaitingStage(currentPageIndex, afterwards: true);
        newmarkPrev?.Enabled = ZyrelUnreadHelper.HasWaitingStage(currentPageIndex, afterwards: false);
        Show(bookmarkNavigator2, isOpen);
        if (isOpen != areSideButtonsShown) ShowNavigationSideButtons(isOpen, animate: true);
        var offersBoard = isAvailable && bookCover?.IsCoverOpen() != false;
        if (offersBoard != isWishlistShown) ShowWishlistSideButton(offersBoard, animate: true);
        ZyrelUINaviHandler.Instance.PageTips = canTurn ? PageTips : "";
        OfferOpening(offersOpen);

        static void Show(Component? control, bool show) => control?.Object.GetOrAdd<FadingPart>().Show(show);
    }

    public void SetPageControlHidden(bool hide, bool refresh)
    {
        isPageControlHidden = hide;
        if (refresh) RefreshPageControlUI(refreshPageButtonOffset: true);
    }

    public void SetPageButtonOffset(int index)
    {
        var offset = GetXPosOffsetForPageIndex(index);
        nextPageButton?.Object.Rect!.Anchored = nextPageButton.Object.Rect.Anchored with { X = nextPageButtonInitPosX + offset };
        prevPageButton?.Object.Rect!.Anchored = prevPageButton.Object.Rect.Anchored with { X = prevPageButtonInitPosX + offset };
    }

    /// <summary>Lets the closed journal hop, so that a new player sees what to press.</summary>
    public void AnimateOpenCoverButton(bool animate) => openBookButton?.Object.GetBelow<Animator>()?.SetBool("wags", animate);

    public void ShowWishlistSideButton(bool show, bool animate)
    {
        isWishlistShown = show;
        if (wishlistButton is not { } button) return;
        (wishlistSlide ??= new(button.Object.Rect!, new(WishlistSlide, 0), this)).Show(show, animate);
    }

    /// <summary>Each comes once there is something it leads to.</summary>
    public void ShowNavigationSideButtons(bool show, bool animate)
    {
        areSideButtonsShown = show;
        var leadsOn = ZyrelGlobalVarAccess.IsTimelineEnabled || ZyrelGlobalVarAccess.IsGeoEnabled;
        if (bookmarkNavigator is { } strip) (stripSlide ??= new(strip.Object.Rect!, new(SideButtonSlide, 0), this)).Show(show && leadsOn, animate);
        if (draftButton is { } drafts) (draftSlide ??= new(drafts.Object.Rect!, new(SideButtonSlide, 0), this)).Show(show && ZyrelGlobalVarAccess.IsDraftEnabled, animate);
    }

    private Bookmarks? Bookmarks => bookmarkNavigator2 ?? (Bookmarks?)bookmarkNavigator;

    protected override void OnCreate()
    {
        pageContainerCanvasGroup = pageContainer.Object.GetOrAdd<CanvasGroup>();
        isFirstGame = ZyrelGlobalVarAccess.IsFirstGame;
        if (UINavigator.GetUIGuideLayerInstance() is { } guides)
        {
            guides.KeepTransformSibling = true;
            // Nobody is told the same thing twice, even if the power goes next.
            guides.OnGuideFinished += _ => Save();
        }
        naviGroup = Object.Add<ZyrelUINaviGroup>(static group => group.key = "Book");
        naviGroup.SetActive(true);
        WhileEnabled(() => ZyrelUI.OnInputMethodChange += OnInputMethodChange, () => ZyrelUI.OnInputMethodChange -= OnInputMethodChange);
        foreach (var stack in Stacks)
        {
            WhileEnabled(() => stack.OnLayerAttached += OnAddLayerChange, () => stack.OnLayerAttached -= OnAddLayerChange);
            WhileEnabled(() => stack.OnLayerDetached += OnAddLayerChange, () => stack.OnLayerDetached -= OnAddLayerChange);
        }
    }

    private void InitPageControlUI()
    {
        prevPageButtonInitPosX = prevPageButton?.Object.Rect!.Anchored.X ?? 0;
        nextPageButtonInitPosX = nextPageButton?.Object.Rect!.Anchored.X ?? 0;
        prevPageButton?.OnClick.Add(FlipToPrevPage);
        nextPageButton?.OnClick.Add(FlipToNextPage);
        openBookButton?.OnClick.Add(OnClickOpenCover);
        ShowWishlistSideButton(show: false, animate: false);
        ShowNavigationSideButtons(show: false, animate: false);
    }

    /// <summary>The last page of all is kept free until the story is over.</summary>
    private static int LastPageIndex => ZyrelGlobalVarAccess.IsGameClear ? PageCount : PageCount - 1;

    private void OfferOpening(bool isOffered)
    {
        // The closed journal lies on the desk, whatever opens over it.
        openBookButton?.Object.Active = isOffered || bookCover is { IsAnimating: true } || bookCover?.IsCoverOpen() == false;
        openBookButton?.Interactable = isOffered;
        AnimateOpenCoverButton(isOffered && isFirstGame);
        naviGroup.SetCandidates(isOffered && openBookButton is { } open ? [open] : null);
        naviGroup.alwaysSelects = isOffered;
        if (!isOffered) return;
        naviGroup.SetInputTips("Confirm:$<Btip-Open>");
        naviGroup.priority = 1;
    }

    private void OnInputMethodChange() => RefreshPageControlUI(refreshPageButtonOffset: false);
}
