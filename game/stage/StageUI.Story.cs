using System.Collections;

namespace Zyrel;

/// <remarks>News that the story waits for: whoever brought it goes on when the player has seen it, or at once when there is nothing to see.</remarks>
public sealed partial class StageUI
{
    /// <summary>A strip across the picture, and the whole screen for what matters more.</summary>
    public Template newEventBannerPopupTemplate;
    public Template newEventFullPopupTemplate;
    public Template? newMemoriePopupTemplate;

    private void OnStoryEventChange(
        StageIDPair stage, int eventID, int optionID, bool isNew, ZyrelVoidDelegate? onEnd, NewEventPopup.CallbackPhase callbackPhase)
    {
        HasNews |= isNew;
        var ev = stage.StageInfo?.GetStoryEvent(eventID);
        if (ev is null || !isNew || IsSilent(ev, stage, optionID))
        {
            onEnd?.Invoke();
            return;
        }
        Announce(ev.IsButterflyEffect ? newEventFullPopupTemplate : newEventBannerPopupTemplate, popup =>
        {
            (popup.refStageIDPair, popup.NotifyCallbackWhen) = (stage, callbackPhase);
            popup.InitWithStoryEvent(ev, stage.StageSave?.GetStoryEvent(eventID, createIfNotFound: false));
        }, onEnd);
    }

    /// <summary>Some events are only noted, and so is what is less than the player knows already.</summary>
    private static bool IsSilent(StageStoryEvent ev, StageIDPair stage, int optionID)
    {
        var isLess = ev.HasOverrideOption && optionID < stage.StageSave?.GetStoryEvent(ev.id, createIfNotFound: false)?.activeOptionId;
        if (isLess) Log.Info("silent-get lower option id");
        var isSilent = isLess || ev.CardOf(optionID).silentGet;
        if (isSilent) Log.Info($"StoryEvent#{ev.id}: SilentGet");
        return isSilent;
    }

    private void OnQuestEventChange(StageIDPair stage, int eventID, bool isNew, ZyrelVoidDelegate? onEnd, NewEventPopup.CallbackPhase callbackPhase)
    {
        var save = stage.StageSave;
        var quest = stage.StageInfo?.questChain;
        if (quest?.GetActiveOrDefaultSuccessEvent(save) is { } done && save?.IsQuestEventActive(done.id, checkOverrideLevel: true) == true)
        {
            // A quest that is won has no further news, but what led to another way is shown once.
            if (done.id != eventID && !(isNew && quest.GetEvent(eventID) is { IsEffect: true }))
            {
                onEnd?.Invoke();
                return;
            }
            if (isNew) ZData.Config.achievementConfig.ReEvaluateType(ZyrelAchievementType.QuestComplete, submit: true);
        }
        HasNews = true;
        if (quest?.GetEvent(eventID) is not { type: not StageQuestEventType.Default } ev)
        {
            onEnd?.Invoke();
            return;
        }
        if (!ev.IsEffect || IsOver)
        {
            Tell(newEventFullPopupTemplate, onEnd);
            return;
        }
        var goOn = Await(onEnd);
        Start(ShowSlides());

        // What led to it is shown at once, over other news, but not where nobody sees it.
        IEnumerator ShowSlides()
        {
            while (IsCovered) yield return null;
            if (!waiting.Contains(goOn)) yield break;
            EffectSlideUI.Show(stage.StageInfo!.GetEffectSlideChain(ev.effectChainID), EffectSlideUI.OpenMode.Auto, popupContainer.Object,
                () =>
                {
                    if (waiting.Contains(goOn)) Tell(newEventBannerPopupTemplate, goOn);
                });
        }

        void Tell(Template template, ZyrelVoidDelegate? onEnd) => Announce(template, popup =>
        {
            (popup.refStageIDPair, popup.NotifyCallbackWhen) = (stage, callbackPhase);
            popup.InitWithQuestEvent(ev, save?.GetQuestEvent(eventID, createIfNotFound: false), isNew);
        }, onEnd);
    }

    private void OnMemorieCollected(int id, bool isNew, ZyrelVoidDelegate? onEnd)
    {
        if (!isNew)
        {
            onEnd?.Invoke();
            return;
        }
        ZData.Config.achievementConfig.ReEvaluateType(ZyrelAchievementType.MemoriesGroup, submit: true);
        HasNews = true;
        if (newMemoriePopupTemplate is null) onEnd?.Invoke();
        else Enqueue(newMemoriePopupTemplate, popup => ((NewMemoriePopup)popup).InitWithMemorieID(id), onEnd);
    }

    private void Announce(Template template, Action<NewEventPopup> fill, ZyrelVoidDelegate? onEnd) =>
        Enqueue(template, popup => fill((NewEventPopup)popup), onEnd);
}
