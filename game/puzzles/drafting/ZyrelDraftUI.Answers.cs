using System.Collections;

namespace Zyrel;

/// <summary>The player answers, and hears what became of it. A wrong answer costs nothing.</summary>
public sealed partial class ZyrelDraftUI
{
    private DraftRefEventInfo[] answers = [];
    private int currentEventSlotIndex = -1;

    /// <summary>Shown when a draft has come to its end, with a guide the first time.</summary>
    public Template draftCompletePopupTemplate;
    public int draftEndGuideGroup;

    /// <summary>There are places to fill, and they are open.</summary>
    private bool IsAsking => IsOpenStep && !continueMask.Object.Active && Step.IsEventQuestion && !IsLocked(draft.steps[current]);
    private bool IsComplete => Array.TrueForAll(answers, static ev => !ev.IsNull);

    /// <summary>Opens the envelope for a place, or shuts it.</summary>
    private void SelectEventSlot(int index)
    {
        if (index >= 0 && index != currentEventSlotIndex) ZyrelSoundManager.TriggerSound("event_focus");
        currentEventSlotIndex = index;
        View.SelectEventSlot(index, IsAsking && IsComplete);
        eventPicker.ToggleUI(index >= 0);
        RefreshCandidates();
    }

    [Callable]
    public void ShutEnvelope() => SelectEventSlot(-1);

    private void OnSelectEvent(ReasonRefEventInfo ev)
    {
        answers[currentEventSlotIndex] = new(ev.stage, ev.eventID, ev.overrideOptionID);
        View.SelectEvent(answers[currentEventSlotIndex], currentEventSlotIndex);
        SelectEventSlot(GetFirstEmptyEventSlotIndex());
    }

    private int GetFirstEmptyEventSlotIndex() => Array.FindIndex(answers, static ev => ev.IsNull);

    private void ConfirmOrComplete()
    {
        if (IsComplete) OnConfirmEvents();
        else SelectEventSlot(GetFirstEmptyEventSlotIndex());
    }

    private void OnConfirmEvents() => Start(AnswerRoutine(0));
    private void OnSelectOption(int optionID) => Start(AnswerRoutine(optionID));

    private IEnumerator AnswerRoutine(int optionID)
    {
        entrance.board.Interactable = false;
        eventPicker.ToggleUI(false);
        var isRight = topic.TryGoOn(draft, answers, optionID, out var reply);
        if (Step.IsEventQuestion)
        {
            Start(View.AnimateCheckAnswer(isRight));
            yield return RoutineYields.WaitForSeconds(isRight ? 1.3f : 1);
        }
        else
        {
            View.AnswerOption(optionID);
            ScrollTo(current);
            yield return RoutineYields.WaitForSeconds(0.8f);
        }
        entrance.board.Interactable = true;
        if (isRight) Advance();
        else if (reply is null) TakeBack();
        else
        {
            View.ReplyTo(reply);
            ScrollTo(current);
            continueMask.onContinue = () =>
            {
                if (View.IsTyping) View.EndTypewriter();
                else TakeBack();
            };
            continueMask.SetActive(true);
        }
    }

    /// <summary>Everything is open again.</summary>
    private void TakeBack()
    {
        continueMask.SetActive(false);
        View.TakeReplies();
        ShowStep(current);
    }

    private void CelebrateEnd()
    {
        ZyrelSoundManager.TriggerSound("event_fadein_success");
        draftInfoBar.SetInfoBar(draft);
        PopupBox.InstantiatePopup(draftCompletePopupTemplate, Object, popup =>
        {
            popup.SetText(topic.title, "$<UI-Draft-End>");
            popup.Object.GetBelow<ZyrelDraftStamp>(withInactive: true)!.InitWithDraftSave(draft);
        }, () => UIGuideLayer.TriggerGuide(draftEndGuideGroup, triggerOnlyOnce: true));
    }
}
