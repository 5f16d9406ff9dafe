using System.Collections;

namespace Zyrel;

/// <remarks>Goes from page to page.</remarks>
public sealed partial class PageLoader
{
    public float autoMultiFlipInterval = 0.1f;

    private Routine? multiflipRoutine;

    /// <summary>The page where leafing ends. It lies below the last sheet from the start, or an earlier one would be seen there.</summary>
    private int? destination;

    [Callable]
    public void FlipToNextPage()
    {
        StopMultiflipRoutine();
        FlipToNextPageNoInterrupt();
        DismissStoryGridPageNarrationBubbles();
    }

    [Callable]
    public void FlipToPrevPage()
    {
        StopMultiflipRoutine();
        FlipToPrevPageNoInterrupt();
        DismissStoryGridPageNarrationBubbles();
    }

    /// <summary>Goes to any page: leafs through the journal, or is there at once.</summary>
    public void FlipToPageIndex(int index, bool skipAnimation)
    {
        StopMultiflipRoutine();
        if (!skipAnimation)
        {
            multiflipRoutine = Start(FlipToPageRoutine(index));
            return;
        }
        OpenBookCover(skipAnimation: true);
        LoadPage(index);
        ShowTurnedPages(index > 0);
        RefreshPageControlUI(refreshPageButtonOffset: true);
    }

    public void StopMultiflipRoutine()
    {
        Stop(multiflipRoutine);
        (multiflipRoutine, destination) = (null, null);
    }

    /// <summary>Goes to the page that tells who was where.</summary>
    [Callable]
    public void NavigateToTimelinePage()
    {
        GetStageInfoAddLayerInstance()?.Dismiss();
        ResetZoom(animate: true, () => FlipToPageIndex(Book.GetMapPageIndex(), skipAnimation: false));
    }

    /// <summary>On a closed journal the first step opens it.</summary>
    public void FlipToNextPageNoInterrupt()
    {
        if (!OpenBookCover(skipAnimation: false) && currentPageIndex < LastPageIndex) TurnToNextPage();
    }

    /// <summary>Looks at the last page of all, which is kept free as long as the story is not over.</summary>
    [Callable]
    public void FlipOverEndPage()
    {
        StopMultiflipRoutine();
        if (currentPageIndex == PageCount - 1) TurnToNextPage();
    }

    [Callable]
    public void FlipBackOverEndPage()
    {
        if (currentPageIndex == PageCount) FlipToPrevPage();
    }

    private void TurnToNextPage()
    {
        var next = currentPageIndex + 1;
        FlipPage(() =>
        {
            LoadPage(next);
            RefreshPageControlUI(refreshPageButtonOffset: true);
        });
        RefreshPageControlUI(refreshPageButtonOffset: true);
    }

    /// <summary>Back from the first page is the way out.</summary>
    public void FlipToPrevPageNoInterrupt()
    {
        var previous = currentPageIndex - 1;
        if (previous < 0)
        {
            CloseBookCover(skipAnimation: false);
            return;
        }
        FlipPageBack(() => LoadPage(previous), isEndPage: currentPageIndex == PageCount, () =>
        {
            SetPageButtonOffset(currentPageIndex);
            RefreshPageControlUI(refreshPageButtonOffset: false);
        });
        RefreshPageControlUI(refreshPageButtonOffset: false);
    }

    private IEnumerator FlipToPageRoutine(int index)
    {
        destination = index;
        var steps = index - currentPageIndex;
        if (OpenBookCover(skipAnimation: false)) yield return RoutineYields.WaitForSeconds(1);
        for (var i = 0; i < Math.Abs(steps); i++)
        {
            if (steps > 0) FlipToNextPageNoInterrupt();
            else FlipToPrevPageNoInterrupt();
            yield return RoutineYields.WaitForSeconds(autoMultiFlipInterval);
        }
    }

    private void ShowTurnedPages(bool areThereAny)
    {
        SetPageBoardBackfaceVisible(areThereAny);
        RefreshPageBoardBackfaceXOffset();
    }

    private void DismissStoryGridPageNarrationBubbles() => TryGetCurrentStoryGridPage()?.DismissRoleSpeechBubbles();
}
