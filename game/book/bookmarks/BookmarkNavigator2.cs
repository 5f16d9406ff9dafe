namespace Zyrel;

/// <summary>The bookmarks at the edge of the journal. They come out for whoever looks at them, and lead to its parts.</summary>
public sealed class BookmarkNavigator2 : Bookmarks, IPointerHover
{
    private const float Away = 160;
    private const float SlideTime = 0.2f;

    /// <summary>How much further the bookmark of the open part looks out.</summary>
    private const float OpenLength = 18;

    public Button buttonMap;
    public Button buttonStory;
    public Button buttonMemories;
    public Button buttonGeography;
    public Button buttonQuests;
    public CanvasGroup buttonGroup;

    /// <summary>What the bookmarks are cut from, in the same order.</summary>
    public List<Image> sheets = [];
    public Sprite closedSheet;
    public Sprite openSheet;

    /// <summary>These say where there is something new.</summary>
    public Image? newmarkMap;
    public Image? newmarkMemories;
    public Image? newmarkGeonote;
    public Image? newmarkQuests;

    /// <summary>One for all of them, where they cannot be seen while they are away.</summary>
    public Image? newmarkCoalesce;

    /// <summary>Where a finger calls the bookmarks, and where it may come down without sending them away.</summary>
    public Rectangle rectRangeIn;
    public Rectangle rectRangeKeep;

    /// <summary>Dims the journal meanwhile. It lies beside the bookmarks, and still fades when one of them opens a screen that takes them away.</summary>
    public CanvasGroup blackMask;

    private SlidingPart slide;
    private ZyrelCanvasGroupTweener maskTweener;
    private int? shownPage;
    private int currentIndex;
    private bool isPointerInRange;
    private bool isShowing;

    /// <summary>Was followed with a mouse that may still lie on it.</summary>
    private Button? followed;
    private bool animating;

    /// <summary>Somebody explains the bookmarks, and they stay out meanwhile.</summary>
    [Runtime]
    public bool IsExplained
    {
        get;
        set
        {
            field = value;
            if (value) ShowBookmarks(show: true, animate: false);
        }
    }

    protected override int CurrentIndex => currentIndex;

    public override void SetNaviFocus(bool focus)
    {
        if (focus != IsNaviFocus) ShowBookmarks(focus, animate: true);
        base.SetNaviFocus(focus);
    }

    public void ShowBookmarks(bool show, bool animate)
    {
        // Something covers the journal; once it goes they are put away.
        if (!IsActive) return;
        isShowing = rectRangeKeep.Object.Active = show;
        animating = true;
        slide.Show(show, animate, () => animating = false);
        maskTweener.AnimateAlphaFadeTo(animate ? SlideTime : 0, show ? 1 : 0);
    }

    public void OnPointerEnter(Pointer pointer) => isPointerInRange |= !ZyrelUI.IsTouch;

    public void OnPointerExit(Pointer pointer)
    {
        isPointerInRange &= ZyrelUI.IsTouch;
        followed = null;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        slide = new(buttonGroup.Object.Rect!, new(Away, 0), this, staysActive: true);
        maskTweener = new(blackMask, blackMask);
        WhileEnabled(() => ZyrelUI.OnInputMethodChange += PassOn, () => ZyrelUI.OnInputMethodChange -= PassOn);
        var book = PageLoader.Book;
        LeadTo(buttonMap, book.GetMapPageIndex);
        LeadTo(buttonStory, book.GetStoryPageStartIndex);
        LeadTo(buttonMemories, book.GetMemoriePageIndex);
        LeadTo(buttonGeography, book.GetGeoPageNewIndex);
        buttonQuests.OnClick.Add(() =>
        {
            LetGo();
            UINavigator.GetPageLoaderInstance()?.AttachDraftFilesLayer();
        });
    }

    /// <summary>Whatever lay over the journal, they are put away at first.</summary>
    protected override void OnEnable()
    {
        isPointerInRange = false;
        ShowBookmarks(show: false, animate: false);
    }

    protected override void OnDisable()
    {
        if (blackMask.IsActive) maskTweener.AnimateAlphaFadeTo(SlideTime, 0);
    }

    protected override void OnUpdate()
    {
        RefreshNewMarks();
        RefreshCurrentIndicator();
        if (IsNaviFocus && !ZyrelUI.IsController)
        {
            // Keys have called them. They stay for a finger until it is lifted, and for a mouse only if it lies there.
            isPointerInRange |= ZyrelUI.IsTouch;
            base.SetNaviFocus(false);
        }
        if ((isShowing || !animating) && ZyrelUI.IsTouch && ZyrelUI.CheckTouchJustReleased(nonBlocking: false))
            isPointerInRange = ZyrelUI.CheckMouseOrTouchRect(isShowing ? rectRangeKeep : rectRangeIn, isInRect: true);
        if (followed is not null && !ZyrelUI.IsTouch && FindPointedBookmark() is { } pointed && pointed != followed) (followed, isPointerInRange) = (null, true);
        var isWanted = IsExplained || IsNaviFocus || isPointerInRange && !ZyrelUI.IsController;
        if (isWanted != isShowing && !(isWanted && animating)) ShowBookmarks(isWanted, animate: true);
    }

    /// <summary>Keys that choose or go back are for the bookmarks that a pointer has called. What a finger has called does not stay for a mouse that lies elsewhere.</summary>
    private void PassOn()
    {
        if (ZyrelUI.IsController && isPointerInRange && (ZyrelInput.confirm || ZyrelInput.cancel || ZyrelUI.CheckAnyDirectionInput(true, true)))
        {
            navi.SetActive(true);
            navi.SelectLit();
        }
        isPointerInRange &= ZyrelUI.IsTouch;
        // A mouse that has rested on one of them may click before they come out again. A finger first calls them.
        buttonGroup.Interactable = isShowing || ZyrelUI.IsPC;
    }

    private Selectable? FindPointedBookmark() => navi.selectables.Find(static bookmark => bookmark.Object.Rect!.Covers(Input.Current.Mouse.Position));

    protected override void LeadTo(Button bookmark, Func<int> page)
    {
        base.LeadTo(bookmark, page);
        bookmark.OnClick.Add(() => followed = ZyrelUI.IsPC ? bookmark : null);
    }

    protected override void LetGo()
    {
        isPointerInRange = false;
        base.LetGo();
        if (isShowing) ShowBookmarks(show: false, animate: true);
    }

    private void RefreshNewMarks()
    {
        var (hours, memories, places, thoughts) =
            (ZyrelUnreadHelper.HasAnyNewTimelineMark(), ZyrelUnreadHelper.HasAnyUnreadMemorie(), ZyrelUnreadHelper.HasAnyUnreadGeoNote(), ZyrelUnreadHelper.HasAnyUnreadMindmapData());
        newmarkMap?.Enabled = hours;
        newmarkMemories?.Enabled = memories;
        newmarkGeonote?.Enabled = places;
        newmarkQuests?.Enabled = thoughts;
        newmarkCoalesce?.Enabled = !isShowing && (hours || memories || places || thoughts);
    }

    /// <summary>Where no bookmark leads, the last one stays the first to be chosen.</summary>
    private void RefreshCurrentIndicator()
    {
        if (shownPage == ZData.Runtime.mainPageIndex) return;
        shownPage = ZData.Runtime.mainPageIndex;
        var open = (int?)OpenPart;
        currentIndex = open ?? currentIndex;
        for (var i = 0; i < sheets.Count; i++)
        {
            sheets[i].Sprite = i == open ? openSheet : closedSheet;
            sheets[i].Rect.Anchored = new(i == open ? -OpenLength : 0, 0);
        }
    }
}
