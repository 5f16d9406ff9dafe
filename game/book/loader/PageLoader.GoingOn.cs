using System.Collections;

namespace Zyrel;

/// <remarks>The hour in which the night goes on after a visit, so that whoever goes on pressing never goes round in a circle.</remarks>
public sealed partial class PageLoader
{
    private const float ReadingTime = 1.5f;

    /// <summary>What woke while the player was away. Noted here, since nothing is new any more once the journal has told of it.</summary>
    private StageIDPair lastWoken;

    /// <summary>Where the player comes from. Noted here as well: once the card of that hour has told what has changed, nobody else remembers.</summary>
    [Runtime] public StageIDPair lastPlayed { get; private set; }

    /// <summary>For the desk's own list of actions, as its last step. The journal first tells its news; nobody who only sits down there wants it to open by itself.</summary>
    [Callable]
    public void GoOn()
    {
        var hasAsked = ZData.Runtime.hasAskedForHour;
        ZData.Runtime.hasAskedForHour = false;
        // When the story is over there is post, and nobody has to be anywhere.
        var isStoryOver = ZData.Runtime.IsReturningFromFinalStageSuccessEnd;
        // Whoever opens it in the first moment of another day is at its title, and goes on from there.
        if (bookCover?.IsCoverOpen() != false && !lastPlayed.IsNull || isStoryOver) AnimateUnlock(() =>
        {
            if (isStoryOver) return;
            if (!hasAsked) Start(GoOnRoutine(WhereItGoesOn()));
            // The news of another hour have put the card away.
            else if (GetStageInfoAddLayerInstance() is null) Start(GoOnRoutine((lastPlayed, default)));
        });
    }

    /// <summary>Whether some hour still waits, for whoever opens the journal another day.</summary>
    public bool CanGoOn => !ZyrelGlobalVarAccess.IsGameClear && !WhereItGoesOn().Hour.IsNull;

    public void GoOnFromTitle() => Start(GoOnRoutine(WhereItGoesOn()));

    private IEnumerator GoOnRoutine((StageIDPair Hour, StageIDPair Whose) way)
    {
        var (next, whose) = way;
        var card = GetStageInfoAddLayerInstance();
        if (Book.GetStoryGridPageInfo(next) is not { _builtIndex: var page }) yield break;
        if (card?.Stage.Equals(next) == true)
        {
            card.SayWhy(WhyThere(next, whose));
            yield break;
        }

        // The journal lets go of the player once its news are told, which is just after this.
        if (card is null && page != currentPageIndex) yield return null;
        // Nobody may press on into the hour just lost.
        var unblock = BlockUI();
        if (card is not null) yield return RoutineYields.WaitForSeconds(ReadingTime);
        // An hour that sleeps has no card yet.
        var isAsleep = next.StageSave is { IsUnlockable: true };
        if (isAsleep) card?.Dismiss();
        if (page != currentPageIndex && (isAsleep || card is null))
        {
            FlipToPageIndex(page, skipAnimation: false);
            yield return WaitForPage(page, static () => { });
        }
        var stamp = TryGetCurrentStoryGridPage()?.GetStamp(next);
        if (stamp is not null) TryGetCurrentStoryGridPage()!.Navi?.designatedFirstSelectable = stamp.GetAvailableButton();
        if (!isAsleep) AttachStageInfoAddLayer(next, stamp, skipPopup: card is not null)?.SayWhy(WhyThere(next, whose));
        // Nor into the next one, before they have seen its card.
        if (card is not null || !isAsleep) yield return RoutineYields.WaitForSeconds(1);
        unblock();
    }

    /// <summary>The first that holds, and whose quest needs something from there.</summary>
    private (StageIDPair Hour, StageIDPair Whose) WhereItGoesOn()
    {
        // The prologue has no page of its own, and is never to come.
        var all = ZData.Config.storylines.EnumerateStages().Select(static stage => stage.IDPair)
            .Where(static stage => Book.GetStoryGridPageInfo(stage) is not null).ToList();
        // An hour that the power has cut short, or that somebody left another day, comes before any new one.
        if (lastPlayed.IsNull && all.Find(static stage => stage.Equals(ZData.Save.storylinesSave.stageUnderWay)) is { IsNull: false } cut) return (cut, default);
        if (lastPlayed.IsNull && all.Find(static stage => stage.StageSave is { IsVisited: true, IsNotFinished: true }) is { IsNull: false } left) return (left, default);
        if (!lastWoken.IsNull) return (lastWoken, default);
        // An hour left before its first end waits.
        if (lastPlayed is { IsNull: false, StageSave: not { HasFinishedRecord: true } }) return (lastPlayed, default);
        // On another day it is the hour that was lost that somebody comes back to.
        var played = lastPlayed.IsNull ? all.Find(static stage => stage.StageSave is { IsFinishedFailed: true }) : lastPlayed;
        var (isOpen, isLost, canRewrite) = (IsOpen(played), played.StageSave is { IsFinishedFailed: true }, ZyrelGlobalVarAccess.IsRewriteEnabled);
        var way = isOpen ? Cause(played) : default;
        var needsOther = !way.Whose.IsNull;
        // What a lost hour lacks, or what was left undone in this very one, comes before whatever else has changed.
        if (isOpen && canRewrite && (isLost || !needsOther) && played.StageSave is { IsChanged: false }) return way;
        if (all.Find(static stage => stage.StageSave is { IsChanged: true, IsWaiting: true }) is { IsNull: false } changed) return (changed, default);
        // As long as nothing can be put into the past, only a lost hour can be made better, and only if it needs no other.
        if (isOpen && (canRewrite || isLost && !needsOther)) return way;
        // Nobody has lived an hour that was only looked into.
        if (all.Find(static stage => stage.StageSave is { IsWaiting: true } or { IsVisited: true, IsNotFinished: true }) is { IsNull: false } fresh) return (fresh, default);
        return all.Where(IsOpen).Select(Cause).Append((lastPlayed, default)).First();

        static (StageIDPair Hour, StageIDPair Whose) Cause(StageIDPair stage)
        {
            if (FindMissing(stage) is not { } need) return (stage, default);
            // Nobody can lend what they lack themselves: the lantern waits for its oil.
            return need.conditionType == ZyrelConditionType.QuestEventActive && FindMissing(need.stageIDPair) is { } first
                ? (first.stageIDPair, need.stageIDPair) : (need.stageIDPair, stage);
        }

        static ZyrelCondition? FindMissing(StageIDPair stage) =>
            stage.StageInfo!.MissingChanges.FirstOrDefault(static change => change.stageIDPair.StageSave is { IsAvailable: true });
    }

    /// <remarks>A good end that somebody has read of and not waited for is none: the hour can still be lost.</remarks>
    private static bool IsOpen(StageIDPair stage) => stage.IsQuestStarted && (!stage.IsQuestComplete || stage.StageSave is { IsFinishedFailed: true });

    private static string? WhyThere(StageIDPair next, StageIDPair whose)
    {
        if (ZData.Config.storylines.GetStorylineByID(whose.storylineID) is { } person && !whose.IsNull)
            return string.Format(L10N.Localize("$<UI-StageCard-Missing>", inScene: false), L10N.Localize(person.storylineTitle, inScene: false));
        return next.StageSave is { IsChanged: true } ? "$<UI-StageCard-Changed>" : IsOpen(next) ? "$<UI-StageCard-Unfinished>" : null;
    }
}
