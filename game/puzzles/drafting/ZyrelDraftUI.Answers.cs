using System.Collections;

namespace Zyrel;

/// <summary>The player answers, and hears what became of it. A wrong answer costs nothing.</summary>
public sealed partial class ZyrelDraftUI
{
    private DraftRefEventInfo[] answers = [];

    protected override bool IsAsking => IsOpenStep && !continueMask.Object.Active && Step.IsEventQuestion && !IsLocked(draft.steps[Current]);
    protected override bool IsComplete => Array.TrueForAll(answers, static ev => !ev.IsNull);

    protected override void SelectEventSlot(int index)
    {
        base.SelectEventSlot(index);
        View.SelectEventSlot(index, IsAsking && IsComplete);
        RefreshCandidates();
    }

    protected override void OnSelectEvent(ReasonRefEventInfo ev)
    {
        answers[CurrentEventSlotIndex] = new(ev.stage, ev.eventID, ev.overrideOptionID);
        Log.Info(ev.overrideOptionID == 0 ? $"Select Event#{ev.eventID}" : $"Select Event#{ev.eventID}@Option#{ev.overrideOptionID}");
        View.SelectEvent(answers[CurrentEventSlotIndex], CurrentEventSlotIndex);
        SelectEventSlot(GetFirstEmptyEventSlotIndex());
    }

    private int GetFirstEmptyEventSlotIndex() => Array.FindIndex(answers, static ev => ev.IsNull);

    protected override void GoOnFilling()
    {
        if (IsComplete) OnConfirmEvents();
        else SelectEventSlot(GetFirstEmptyEventSlotIndex());
    }

    private void OnConfirmEvents() => Start(AnswerRoutine(0));

    private void OnSelectOption(int optionID)
    {
        Log.Info($"select option#{optionID}");
        Start(AnswerRoutine(optionID));
    }

    private IEnumerator AnswerRoutine(int optionID)
    {
        entrance.board.Interactable = false;
        eventPicker.ToggleUI(false);
        var isRight = TryGoOn(optionID, out var reply);
        if (Step.IsEventQuestion)
        {
            Start(View.AnimateCheckAnswer(isRight));
            yield return RoutineYields.WaitForSeconds(isRight ? 1.3f : 1);
        }
        else
        {
            ZyrelSoundManager.TriggerSound(isRight ? "typewriter_bell" : "typewriter_feed");
            View.AnimateQuestion(isPopup: false);
            // The bell is heard first.
            yield return RoutineYields.WaitForSeconds(0.2f);
            View.AnswerOption(optionID);
            ScrollToEnd();
            yield return RoutineYields.WaitForSeconds(0.8f);
            while (View.IsTypewriterInProgress()) yield return null;
        }
        entrance.board.Interactable = true;
        if (isRight) Advance();
        else if (reply is null) TakeBack();
        else
        {
            View.ReplyTo(reply);
            ScrollToEnd();
            continueMask.onContinue = () =>
            {
                if (View.IsTypewriterInProgress()) View.EndTypewriter();
                else TakeBack();
            };
            continueMask.SetActive(true);
        }
    }

    private bool TryGoOn(int optionID, out DraftStep? reply)
    {
        var isRight = topic.TryGoOn(draft, answers, optionID, out reply);
        if (isRight) Save();
        return isRight;
    }

    /// <summary>Everything is open again, and so is the envelope where it was needed.</summary>
    private void TakeBack()
    {
        continueMask.SetActive(false);
        View.TakeReplies();
        ShowStep(Current);
        if (Step.IsEventQuestion) SelectEventSlot(0);
        else View.AnimateQuestion(isPopup: true);
    }
}
