using System.Collections;

namespace Zyrel;

/// <remarks>Turns one page: a picture of it is put on a sheet, which turns while the next page already lies below.</remarks>
public sealed partial class PageLoader
{
    /// <summary>Whoever turns pages faster than this sees sheets go by, and only the page where the turning ends.</summary>
    public float triggerLoadDelay = 0.2f;

    /// <summary>Shows the journal, and hands over pictures of it.</summary>
    public Camera probe;

    /// <summary>Frames that a page gets to load its pictures before it turns without them.</summary>
    private const int MostLate = 20;

    private float triggerLoadTimer;

    /// <summary>How many pages have been turned. What is still to be done after one turn is left undone once the next has begun.</summary>
    private int turns;

    /// <param name="update">Puts the next page in place.</param>
    private void FlipPage(ZyrelVoidDelegate update)
    {
        pageContainer.PreUnload();
        var sheet = DequeueReusableDummyPage(currentPageIndex, isOverlap: false);
        UpdateSiblingIndices();
        var (next, turn) = (currentPageIndex + 1, ++turns);
        dummyPageOverlapList.RemoveAll(page => page == sheet || page.PageIndex == next && page.isPageAnimationInProgress);
        DelayedRecycleDummyPages();
        SetPageContainerBlocked(forceBlock: true);
        sheet.pageAnimationFinishCallback = _ =>
        {
            SetPageContainerBlocked(forceBlock: false);
            if (sheet.PageIndex >= 0) ShowTurnedPages(true);
            RecyclePage(sheet);
        };
        // Coming back, it would arrive and be put away before its picture is taken.
        if (sheet.isPageAnimationInProgress) sheet.Flip();
        SetBookSideForeEdgeVisible(currentPageIndex < PageCount - 1);
        ZyrelSoundManager.TriggerSound("page_flip");
        if (IsLeafingQuickly())
        {
            Turn();
            if (next == destination) Load();
            else
            {
                // Plain paper lies below the sheet until then, not an earlier page.
                pageContainer.UnloadContent();
                Start(LoadWhenSettled(next, Load));
            }
        }
        else TakePicture(sheet, () =>
        {
            Turn();
            Load();
        });

        void Turn()
        {
            sheet.SetActive(true);
            sheet.Flip();
        }

        void Load()
        {
            update();
            // Whoever left this page a moment ago would find it below the sheet that hid it, and not see what is lit there.
            Start(OnceLoaded(next, () =>
            {
                if (turn == turns) dummyPageOverlapList.FindAll(page => page.PageIndex == next).ForEach(RecyclePage);
            }));
        }
    }

    /// <param name="update">Puts the previous page in place.</param>
    /// <param name="isEndPage">The last page of all has no number.</param>
    private void FlipPageBack(ZyrelVoidDelegate update, bool isEndPage, ZyrelVoidDelegate afterFlip)
    {
        pageContainer.PreUnload();
        turns++;
        var cover = DequeueOptionalOverlapDummyPage();
        if (isEndPage) cover.SetPageIndexVisible(false);
        var previous = currentPageIndex - 1;
        var sheet = DequeueReusableDummyPage(previous, isOverlap: false);
        UpdateSiblingIndices();
        sheet.SetActive(true);
        ShowTurnedPages(previous > 0);
        if (sheet.isPageAnimationInProgress) sheet.FlipBack();
        else sheet.SetInstantFlipped(isFinished: false);
        DelayedRecycleDummyPages();
        SetPageContainerBlocked(forceBlock: true);
        sheet.pageAnimationFinishCallback = _ =>
        {
            afterFlip();
            SetPageContainerBlocked(forceBlock: false);
            if (!dummyPageOverlapList.Contains(sheet)) RecyclePage(sheet);
            // Later pages lie below this one now. One of them may have been late itself, and nobody else would put away what hid it.
            dummyPageOverlapList.FindAll(page => page.PageIndex > previous).ForEach(RecyclePage);
            SetBookSideForeEdgeVisible(currentPageIndex < PageCount);
        };
        ZyrelSoundManager.TriggerSound("page_flip");
        if (IsLeafingQuickly())
        {
            sheet.FlipBack();
            Start(LoadWhenSettled(previous, () =>
            {
                update();
                TakePictureOnceLoaded(sheet, null);
            }));
        }
        else TakePicture(cover, () =>
        {
            cover.SetActive(true);
            update();
            TakePictureOnceLoaded(sheet, sheet.FlipBack);
        });
    }

    /// <summary>Whether nobody has read this page: the last one was turned just now, or the cover still lies on it.</summary>
    private bool IsLeafingQuickly()
    {
        var isQuick = triggerLoadTimer <= triggerLoadDelay || bookCover is { HidesPage: true };
        triggerLoadTimer = 0;
        return isQuick;
    }

    private void AdvanceLoadTimer()
    {
        if (triggerLoadTimer <= triggerLoadDelay) triggerLoadTimer += Clock.Delta;
    }

    /// <summary>Opens a page unless the player has gone on meanwhile.</summary>
    private IEnumerator LoadWhenSettled(int index, ZyrelVoidDelegate update)
    {
        SetCurrentPageIndex(index);
        yield return RoutineYields.WaitForSeconds(triggerLoadDelay);
        if (currentPageIndex == index) update();
    }

    private bool IsStillLoading() => pageContainer.Object.GetAllBelow<Image>().Exists(static image => image is { Sprite: not null, Texture: null });

    /// <summary>What a new page shows may come a moment after its words.</summary>
    private IEnumerator OnceLoaded(int index, ZyrelVoidDelegate then)
    {
        for (var left = MostLate; left > 0 && currentPageIndex == index && IsStillLoading(); left--) yield return null;
        then();
    }

    /// <summary>Else it would be missing as long as the sheet turns.</summary>
    private void TakePictureOnceLoaded(PageFlipDummy sheet, ZyrelVoidDelegate? then)
    {
        var index = sheet.PageIndex;
        Start(OnceLoaded(index, () =>
        {
            // Whoever has leafed on again meanwhile turns it the other way.
            if (sheet.PageIndex == index && currentPageIndex <= index) TakePicture(sheet, then);
        }));
    }

    /// <summary>Puts on a sheet what the next frame shows in its place, unless it stands for another page by then.</summary>
    private void TakePicture(PageFlipDummy sheet, ZyrelVoidDelegate? then)
    {
        var index = sheet.PageIndex;
        // Whoever has only just closed the menu would turn a sheet that is out of focus.
        probe.Blur.Settle();
        probe.TakePicture(snapshot =>
        {
            if (IsGone || sheet.PageIndex != index) return;
            var place = sheet.picture!.Rect.ScreenArea;
            var low = new Vector2(MathF.Floor(place.Min.X), MathF.Floor(place.Min.Y));
            var pixels = new Area(low, new Vector2(MathF.Ceiling(place.Max.X), MathF.Ceiling(place.Max.Y)) - low);
            sheet.SetPageTextureInImageSize(snapshot.Copy(pixels), releaseOnClear: true);
            sheet.picture.Part = new((place.Min - pixels.Min) / pixels.Size, place.Size / pixels.Size);
            then?.Invoke();
        });
    }
}
