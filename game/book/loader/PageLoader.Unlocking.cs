namespace Zyrel;

/// <remarks>What the journal shows by itself when the player comes back from a stage.</remarks>
public sealed partial class PageLoader
{
    /// <summary>Stands over the closed journal for the moment before it opens by itself.</summary>
    public CanvasGroup? postLine;

    /// <summary>Tells what the last visit has changed, then goes to every stage that has become possible.</summary>
    public void AnimateUnlock(ZyrelVoidDelegate? onEnd)
    {
        var unblock = BlockUI();
        if (ZData.Runtime.IsReturningFromFinalStageSuccessEnd) AnimateShowPostcards(() =>
        {
            unblock();
            ZData.Runtime.IsReturningFromFinalStageSuccessEnd = false;
            onEnd?.Invoke();
        });
        else ShowStageInfoUpdate(() =>
        {
            unblock();
            AnimateShowUnlockedStages(onEnd);
        });
    }

    /// <summary>The post has come.</summary>
    public void AnimateShowPostcards(ZyrelVoidDelegate? onEnd)
    {
        // Whoever has lived the last hour again knows the post.
        if (ZyrelGlobalVarAccess.IsPostRead)
        {
            OpenPost(onEnd);
            return;
        }
        var line = postLine is null ? null : new ZyrelCanvasGroupTweener(postLine, this);
        line?.AnimateAlphaFadeTo(0.5f, 1);
        // The journal is only just there, and sounds are still coming up.
        Start(ZyrelTweenHelper.WaitBeforeRoutine(1.4f, static () => ZyrelSoundManager.TriggerSound("paper_unroll")));
        Start(ZyrelTweenHelper.WaitBeforeRoutine(3, () =>
        {
            line?.AnimateAlphaFadeTo(0.3f, 0);
            OpenPost(onEnd);
        }));
    }

    private void OpenPost(ZyrelVoidDelegate? onEnd)
    {
        var title = Book.GetTitlePageIndex();
        ExecuteAfterLoadingPageByIndex(title, () =>
        {
            if (pageContainer.GetCurrentPageContent<PageContentTitlePage>() is { } page) page.AnimateShowPostcards(onEnd);
            else onEnd?.Invoke();
        });
        FlipToPageIndex(title, skipAnimation: false);
    }

    public void AnimateShowUnlockedStages(ZyrelVoidDelegate? onEnd)
    {
        if (!HasNewUnlockableStagesOrPosterPieces())
        {
            onEnd?.Invoke();
            return;
        }
        var unblock = BlockUI();
        SetPageControlHidden(true, refresh: true);
        GetStageInfoAddLayerInstance()?.Dismiss();
        AutoFlipPagesWithUnlockedStages(FindPagesWithNews(), () => ResetZoom(animate: true, () =>
        {
            SetPageControlHidden(false, refresh: true);
            // What was told once is not told again, even if the power goes next.
            ZyrelDataManager.Instance.SaveCurrentPlayerData();
            onEnd?.Invoke();
            unblock();
        }));
    }

    /// <summary>One page after another, each when the one before has shown all it has.</summary>
    private void AutoFlipPagesWithUnlockedStages(List<ZyrelBookStoryGridPageInfo> pages, ZyrelVoidDelegate onEnd)
    {
        var queue = new DelegateQueue();
        foreach (var page in pages) queue.Enqueue(() => Visit(page._builtIndex));
        queue.Enqueue(onEnd);
        queue.Execute();

        void Visit(int index)
        {
            if (index == currentPageIndex) TryAnimateCurrentPageUnlockStages(queue, index, onEnd);
            else ResetZoom(animate: true, () =>
            {
                ExecuteAfterLoadingPageByIndex(index, () => TryAnimateCurrentPageUnlockStages(queue, index, onEnd));
                FlipToPageIndex(index, skipAnimation: false);
            });
        }
    }

    private void TryAnimateCurrentPageUnlockStages(DelegateQueue queue, int pageIndex, ZyrelVoidDelegate onEnd)
    {
        if (TryGetCurrentStoryGridPage() is { } page)
        {
            page.AnimateUnlockStages(() => queue.Dequeue(executeNext: true));
            return;
        }
        Log.Error($"AutoflipUnlockStages Error: PageContentStoryGrid not found on PageIndex#{pageIndex}");
        onEnd();
    }

    /// <summary>The pages with stages that have just become possible; last the one of the final chapter, if there is a new piece of its picture.</summary>
    private static List<ZyrelBookStoryGridPageInfo> FindPagesWithNews()
    {
        var stages = ZData.Save.storylinesSave;
        var pages = stages.GetNewlyUnlockedStages().Select(Book.GetStoryGridPageInfo);
        if (stages.GetCheckedCompleteStorylineCount() < stages.GetCurrentCompletedStorylineCount()) pages = pages.Append(Book.GetFinalChapterPageInfo());
        return [.. pages.OfType<ZyrelBookStoryGridPageInfo>().Distinct()];
    }

    /// <summary>Keeps the player from interfering; the answer ends that, unless somebody else wanted it before.</summary>
    private static ZyrelVoidDelegate BlockUI()
    {
        if (UINavigator.IsUIBlocked()) return static () => { };
        UINavigator.SetUIBlock(true);
        return static () => UINavigator.SetUIBlock(false);
    }
}
