using System.Collections;

namespace Zyrel;

/// <remarks>Goes from page to page.</remarks>
public sealed partial class PageLoader
{
    public float autoMultiFlipInterval = 0.1f;

    /// <summary>Whoever turns faster than this sees only the page where the turning ends.</summary>
    public float triggerLoadDelay = 0.2f;

    private float triggerLoadTimer;
    private Routine? multiflipRoutine;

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

    /// <summary>Goes to any page, one by one unless told to be there at once.</summary>
    public void FlipToPageIndex(int index, bool skipAnimation)
    {
        if (!skipAnimation)
        {
            StopMultiflipRoutine();
            multiflipRoutine = Start(FlipToPageRoutine(index));
            return;
        }
        OpenBookCover(skipAnimation: true);
        LoadPage(index);
        SetPageBoardBackfaceVisible(index > 0);
        RefreshPageBoardBackfaceXOffset();
        RefreshPageControlUI(refreshPageButtonOffset: true);
    }

    public void StopMultiflipRoutine()
    {
        Stop(multiflipRoutine);
        multiflipRoutine = null;
    }

    /// <summary>On a closed journal the first step opens it.</summary>
    private void FlipToNextPageNoInterrupt()
    {
        if (OpenBookCover(skipAnimation: false) || currentPageIndex >= LastPageIndex) return;
        FlipToPageIndex(currentPageIndex + 1, skipAnimation: true);
    }

    /// <summary>Back from the first page is the way out.</summary>
    private void FlipToPrevPageNoInterrupt()
    {
        if (currentPageIndex == 0)
        {
            CloseBookCover(skipAnimation: false);
            return;
        }
        FlipToPageIndex(currentPageIndex - 1, skipAnimation: true);
    }

    private IEnumerator FlipToPageRoutine(int index)
    {
        var steps = index - currentPageIndex;
        if (OpenBookCover(skipAnimation: false)) yield return RoutineYields.WaitForSeconds(1);
        for (var i = 0; i < Math.Abs(steps); i++)
        {
            if (steps > 0) FlipToNextPageNoInterrupt();
            else FlipToPrevPageNoInterrupt();
            yield return RoutineYields.WaitForSeconds(autoMultiFlipInterval);
        }
    }

    private void AdvanceLoadTimer()
    {
        if (triggerLoadTimer <= triggerLoadDelay) triggerLoadTimer += Clock.Delta;
    }

    private void DismissStoryGridPageNarrationBubbles() => TryGetCurrentStoryGridPage()?.DismissRoleSpeechBubbles();
}
