using System.Collections;

namespace Zyrel;

/// <summary>What the player puts in, and what is said to it.</summary>
public sealed partial class ZyrelDraftStepView
{
    /// <param name="isComplete">All places are full: the answer can be typed in.</param>
    public void SelectEventSlot(int index, bool isComplete)
    {
        // Where none is chosen, the button lies on the last one.
        var chosen = index < 0 ? places.Count - 1 : index;
        for (var i = 0; i < places.Count; i++)
        {
            places[i].SetSelected(i == index);
            places[i].ShowConfirmButton(isComplete && i == chosen);
        }
    }

    public void SelectEvent(DraftRefEventInfo ev, int index) => places[index].Fill(ev);

    public void ClearEventSlots()
    {
        places.ForEach(static place => place.Show(DraftRefEventInfo.Null));
        SelectEventSlot(-1, isComplete: false);
    }

    /// <summary>Ticks or crosses, one by one.</summary>
    public IEnumerator AnimateCheckAnswer(bool correct)
    {
        foreach (var place in places)
        {
            place.SetSelected(false);
            place.ShowConfirmButton(false);
        }
        foreach (var place in places)
        {
            ZyrelSoundManager.TriggerSound(correct ? "typewriter_bell" : "typewriter_feed");
            place.slot.AnimateCheckAnswer(correct);
            yield return RoutineYields.WaitForSeconds(0.2f);
        }
    }

    /// <summary>The places or answers of a question come together, and are heard once. Answers also go together.</summary>
    public void AnimateQuestion(bool isPopup)
    {
        if (isPopup) ZyrelSoundManager.TriggerSound("typewriter_select");
        foreach (var part in places.Select(static place => place.Object.Rect!).Concat(options.Select(static option => option.Button.Object.Rect!)))
            Start(ZyrelCommonPopupTweener.TweenPopupRoutine(part, isPopup, null));
    }

    /// <summary>Types the chosen answer in place of all answers.</summary>
    public void AnswerOption(int optionID) => Reply(answerTemplate, options.Find(option => option.Option.id == optionID).Option.text);

    public void ReplyTo(DraftStep reply)
    {
        Reply(replyTemplate, reply.info);
        replies[^1].SetEndIndicator(true);
    }

    /// <summary>Takes the wrong answer back, with what was said to it.</summary>
    public void TakeReplies()
    {
        replies.ForEach(static reply => reply.Object.Destroy());
        replies.Clear();
        Layout();
    }

    public IEnumerator AnimateUnlockEventSlots()
    {
        for (var i = 1; i < places.Count; i++) places[i].Start(places[i].AnimateUnlock());
        yield return places[0].AnimateUnlock();
        foreach (var place in places) place.SetEventBoardLocked(false);
    }

    private void Reply(Template template, string words)
    {
        var reply = MakeLine(template, words);
        replies.Add(reply);
        Layout();
        reply.AnimatePopup();
    }
}
