using System.Collections;

namespace Zyrel;

/// <summary>Plays back on a sheet of cards what has just changed there: one card after another turns over or pops in, then the threads follow.</summary>
internal sealed class EventReveal(Component host)
{
    private const float Interval = 0.2f;
    private const float PitchStep = 0.05f;

    private readonly List<StageEventStamp> newStamps = [];
    private readonly List<(StageEventStamp[] Cards, Action ShowNow)> changed = [];
    private readonly HashSet<CanvasGroup> oldLinks = [];
    private readonly HashSet<CanvasGroup> newLinks = [];

    /// <summary>Nothing that is new may be seen before its turn, so all is put back first.</summary>
    public IEnumerator Play(StoryEventGrid story, StageStoryEvent? ev, StageStoryEvent_Save? save, QuestEventGrid quest, StageIDPair stage)
    {
        if (ev is not null && save is not null) PutBack(story, ev, save, stage);
        else if (stage.StageInfo is { } info && ZData.Runtime.CurrentStage.Equals(stage)) PutBack(quest, info, stage);
        yield return RoutineYields.WaitForSeconds(Interval);

        var pitch = 1f;
        foreach (var (cards, showNow) in changed)
        {
            yield return OneByOne(cards, isShown: false, pitch);
            showNow();
            yield return OneByOne(cards, isShown: true, pitch);
            pitch += PitchStep;
        }
        pitch = 1;
        foreach (var stamp in newStamps)
        {
            yield return OneByOne([stamp], isShown: true, pitch);
            pitch += PitchStep;
        }
        yield return FadeLinks(oldLinks, fadeIn: false, "eventlink_fadeout");
        yield return FadeLinks(newLinks, fadeIn: true, "eventlink_fadein");
    }

    private static IEnumerator OneByOne(StageEventStamp[] cards, bool isShown, float pitch)
    {
        foreach (var card in cards)
        {
            card.AnimateShowUp(isShown, pitch);
            yield return RoutineYields.WaitForSeconds(Interval);
        }
    }

    /// <summary>Known in fewer ways when the stage was entered, the card shows the last of them.</summary>
    private void PutBack(StoryEventGrid grid, StageStoryEvent ev, StageStoryEvent_Save save, StageIDPair stage)
    {
        if (grid.GetStoryStamp(ev.id, autoCreate: false) is not { } stamp) return;
        var before = ZData.Runtime.GetStageSaveCopyBeforeEnter(stage)?.GetStoryEvent(ev.id, createIfNotFound: false);
        if (before is not { IsActive: true }) PutAway(stamp);
        else if (before.GetOptionIdCount() < save.GetOptionIdCount())
        {
            grid.SetStamp(stamp, ev, before, stage, useActiveOptionFromOldSave: true);
            changed.Add(([stamp], () => grid.SetStamp(stamp, ev, save, stage, useActiveOptionFromOldSave: false)));
        }
    }

    private void PutBack(QuestEventGrid grid, StageInfo info, StageIDPair stage)
    {
        var after = ZData.Runtime.stageSession.tempEventSave;
        var before = BeforeNews(after);
        var (levelBefore, levelAfter) = (before.GetQuestOverrideMaxLevel(), after.GetQuestOverrideMaxLevel());
        PutBackLinks(grid, info, before, after);
        foreach (var stamp in grid.EnumerateStamps(includeExtraStamps: false).ToArray())
        {
            if (info.GetQuestEvent(stamp.ID) is not { } ev) continue;
            var extra = grid.GetExtraStamp(stamp.ID, autoCreate: false);
            StageEventStamp[] cards = extra is null ? [stamp] : extra.IsExtraStampBefore ? [extra, stamp] : [stamp, extra];
            var (isActive, wasActive) = (after.IsQuestEventActive(ev.id, checkOverrideLevel: true), before.IsQuestEventActive(ev.id, checkOverrideLevel: true));
            var level = ev.GetOverrideLevel(stage, fromSession: true);
            if (isActive && before.GetQuestEvent(ev.id, createIfNotFound: false) is null or { IsHidden: true })
                foreach (var card in cards) PutAway(card);
            else if (isActive != wasActive || level >= 1 && level >= levelBefore && level < levelAfter)
            {
                ShowAt(levelBefore);
                changed.Add((cards, () => ShowAt(levelAfter)));
            }

            // What something greater has taken the place of lies on its face.
            void ShowAt(int highest)
            {
                grid.SetStamp(stamp, ev, stage.StageSave?.GetQuestEvent(ev.id, createIfNotFound: false), autoCreateExtraStamp: true);
                foreach (var card in cards) card.SetFlipped(level >= 1 && level < highest, isUnavailable: false);
            }
        }
    }

    private void PutBackLinks(QuestEventGrid grid, StageInfo info, StageEventSave before, StageEventSave after)
    {
        foreach (var (id, next) in info.questChain.chains.EnumerateIDPairs())
        {
            if (info.GetQuestEvent(id) is { HasExtraStamp: true }) PutBackLink(id, id);
            if (info.GetQuestEvent(next) is { HasExtraStamp: true }) PutBackLink(next, next);
            PutBackLink(id, next);
        }

        void PutBackLink(int id, int next)
        {
            var (isThere, wasThere) = (Has(after, id, next), Has(before, id, next));
            if (isThere == wasThere) return;
            if (grid.GetLink(id, next) is null) grid.LinkStamps(grid.GetStamp(id, autoCreate: false), id == next ? grid.GetExtraStamp(id, autoCreate: false) : grid.GetStamp(next, autoCreate: false));
            if (grid.GetLink(id, next)?.rt.Object.GetOrAdd<CanvasGroup>() is not { } link) return;
            link.Alpha = wasThere ? 1 : 0;
            (wasThere ? oldLinks : newLinks).Add(link);
        }

        static bool Has(StageEventSave save, int id, int next) =>
            save.IsQuestEventActive(id, checkOverrideLevel: true) && save.IsQuestEventActive(next, checkOverrideLevel: true);
    }

    /// <summary>What had happened before the news that the player has not seen yet.</summary>
    private static StageEventSave BeforeNews(StageEventSave now)
    {
        var before = new StageEventSave { IDPair = now.IDPair };
        foreach (var row in now.questEventSave)
            before.questEventSave.Add(new() { id = row.id, state = now.IsQuestEventNew(row.id) ? StageQuestEventState.Hidden : row.state });
        return before;
    }

    private void PutAway(StageEventStamp stamp)
    {
        stamp.SetAlpha(0);
        newStamps.Add(stamp);
    }

    private IEnumerator FadeLinks(HashSet<CanvasGroup> links, bool fadeIn, string sound)
    {
        if (links.Count > 0) ZyrelSoundManager.TriggerSound(sound);
        foreach (var link in links)
        {
            var tweener = new ZyrelCanvasGroupTweener(link, host) { AniCurve = ZyrelAnimationCurves.Presets.QuartEaseIn };
            tweener.SetRT(fadeIn ? 1.5f : 1, Vector2.Zero, offsetFromInitAp: true);
            tweener.AnimateRT(Interval, fadeIn ? 1 : 1.5f);
            if (fadeIn) tweener.AnimateAlphaFade(Interval, fadeIn: true);
            else host.Start(ZyrelTweenHelper.WaitBeforeRoutine(Interval / 2, () => tweener.AnimateAlphaFade(Interval / 2, fadeIn: false)));
        }
        yield return RoutineYields.WaitForSeconds(Interval);
    }
}
