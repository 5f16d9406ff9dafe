namespace Zyrel;

/// <remarks>Puts the cards of stages that have just become possible into their places, one after another.</remarks>
public sealed partial class PageContentStoryStages
{
    /// <summary>Usually the page of the night has told the news already. But the game may have been closed before.</summary>
    public override void OnPostPageContentLoad()
    {
        var navi = Object.GetOrAdd<ZyrelUINaviGroup>();
        (navi.key, navi.alwaysSelects) = ("StoryStages", true);
        // Also those that are still closed: one that opens now can be chosen at once.
        navi.SetCandidates(entries.Select(static entry => entry.entryButton));
        navi.SetInputTips("Confirm:$<Btip-Open>/Move:$<Btip-Select>");
        navi.SetActive(true);
        WhenSettled(TellNews);
    }

    /// <param name="isAfterPageFlip">The journal has moved already, and comes near sooner.</param>
    /// <param name="onEnd">Called when the journal shows the stage that the player comes from, or all of itself again.</param>
    public void AnimateUnlockStages(bool isAfterPageFlip, ZyrelVoidDelegate? onEnd)
    {
        var time = isAfterPageFlip ? 0.4f : 0.8f;
        var news = FindNews().ToArray();
        var queue = new DelegateQueue();
        foreach (var card in news) queue.Enqueue(() => Unlock(card, time, queue));
        queue.Enqueue(() =>
        {
            if (onEnd is null || news.Length == 0) onEnd?.Invoke();
            else if (GetStoryEntry(ZData.Runtime.GetSaveCopyStageIDPair()) is { } last) last.AnimateZoom(time, zoomIn: true, onEnd);
            else news[^1].AnimateZoom(time, zoomIn: false, onEnd);
        });
        queue.Execute();
    }

    /// <summary>Shows whoever lays out a page how each of its cards comes there, whatever its stage.</summary>
    public void TestAnimateUnlockAll(bool isAfterPageFlip, ZyrelVoidDelegate? onEnd)
    {
        var queue = new DelegateQueue();
        foreach (var card in entries) queue.Enqueue(() => Unlock(card, isAfterPageFlip ? 0.4f : 0.8f, queue));
        queue.Enqueue(() => UINavigator.GetPageLoaderInstance()?.ResetZoom(animate: true, onEnd));
        queue.Execute();
    }

    private IEnumerable<StoryEntry> FindNews() =>
        entries.Take(stageIDPairs.Length).Where((_, i) => stageIDPairs[i].StageSave is { IsUnlockableJustNow: true });

    private void TellNews()
    {
        if (!FindNews().Any()) return;
        SetTelling(true);
        AnimateUnlockStages(isAfterPageFlip: true, () => SetTelling(false));
    }

    private static void Unlock(StoryEntry card, float time, DelegateQueue queue) =>
        card.AnimateZoom(time, zoomIn: true, () => card.AnimateUnlockOnHighlightClone(() => queue.Dequeue(executeNext: true)));
}
