namespace Zyrel;

/// <summary>The paper runs through the typewriter: what is typed last always lies just above it.</summary>
public sealed partial class ZyrelDraftUI
{
    private const float ScrollTime = 0.4f;

    private readonly RoutineStub scrolling = new();

    /// <summary>The holes at the sides of the paper, a picture that goes on and on.</summary>
    public Rectangle holes;
    public float holeInterval = 90;

    /// <summary>What was not told to its end is told once more from its beginning.</summary>
    protected override void Fill(ZyrelDraftStepView view, DraftStepSave step, ZyrelDraftStepView? above)
    {
        view.Init(topic.GetStep(step.stepID)!, step, IsLocked(step));
        view.selectEventSlotDelegate = SelectEventSlot;
        view.selectOptionDelegate = OnSelectOption;
        view.confirmEventsDelegate = OnConfirmEvents;
        view.unlockEventSlotDelegate = ShowUnlockEventSlotPrompt;
        view.Object.Rect!.Anchored = above is null ? Vector2.Zero : above.Object.Rect!.Anchored - new Vector2(0, above.Height);
        if (!step.isStepEnd) view.HideAllBubbles();
    }

    /// <summary>Tells the present step, if it was not told to its end.</summary>
    protected override void Read()
    {
        if (!IsOpenStep) return;
        View.HideAllBubbles();
        continueMask.onContinue = ContinueStepBubble;
        continueMask.SetActive(true);
        // A question without words is open at once.
        ContinueStepBubble();
    }

    /// <summary>One press finishes a strip, the next one begins another.</summary>
    private void ContinueStepBubble()
    {
        if (View.IsTypewriterInProgress()) View.EndTypewriter();
        else if (View.ShowNext()) ScrollToEnd();
        else if (!Step.IsQuestionType)
        {
            if (TryGoOn(0, out _)) Advance();
        }
        else
        {
            continueMask.SetActive(false);
            View.ShowAll();
            View.AnimateQuestion(isPopup: true);
            ScrollToEnd();
            RefreshCandidates();
            TryAutoUnlockEventSlots();
        }
    }

    /// <summary>Tells the next step, or that there is none.</summary>
    private void Advance()
    {
        continueMask.SetActive(false);
        View.ShowAll();
        if (draft.isEnd)
        {
            ShowStep(Current);
            infoBar.SetInfoBar(draft);
            CelebrateEnd(topic.title, "$<UI-Draft-End>", stamp => stamp.InitWithDraftSave(draft));
        }
        else if (Current < Steps.Count - 1)
        {
            ZyrelSoundManager.TriggerSound("typewriter_rewind");
            AddViews();
            ShowStep(Steps.Count - 1);
            Read();
        }
    }

    protected override void MoveTo(int step) => ShowStep(step);

    protected override void ShowStep(int index)
    {
        base.ShowStep(index);
        answers = new DraftRefEventInfo[Step.EventCount];
        if (IsOpenStep) View.ClearEventSlots();
        View.Get<CanvasGroup>()!.Interactable = IsOpenStep;
        ScrollToEnd();
        RefreshCandidates();
    }

    /// <summary>Down to what was typed last of the present step.</summary>
    private void ScrollToEnd()
    {
        var (from, to) = (column.Anchored.Y, View.Height - View.bubbleInterval - View.Object.Rect!.Anchored.Y);
        scrolling.Start(ZyrelTweenHelper.Tween(ScrollTime, ZyrelAnimationCurves.Presets.CubicEaseInOut, part =>
        {
            column.Anchored = new(0, float.Lerp(from, to, part));
            holes.Anchored = new(0, column.Anchored.Y % holeInterval);
        }), this);
    }
}
