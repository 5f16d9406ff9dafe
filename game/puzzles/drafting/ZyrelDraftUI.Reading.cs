namespace Zyrel;

/// <summary>The paper runs through the typewriter: what is typed last always lies just above it.</summary>
public sealed partial class ZyrelDraftUI
{
    private const float ScrollTime = 0.4f;

    private readonly RoutineStub scrolling = new();

    /// <summary>Hangs from the typewriter, and holds all steps one below the other.</summary>
    public Rectangle column;

    /// <summary>The holes at the sides of the paper, a picture that goes on and on.</summary>
    public Rectangle holes;
    public float holeInterval = 90;

    private void AddView(DraftStepSave step)
    {
        var view = stepTemplate.Make<ZyrelDraftStepView>(column.Object);
        view.Object.Name = $"Step {views.Count + 1}";
        view.Init(topic.GetStep(step.stepID)!, step, IsLocked(step));
        view.selectEventSlotDelegate = SelectEventSlot;
        view.selectOptionDelegate = OnSelectOption;
        view.confirmEventsDelegate = OnConfirmEvents;
        view.unlockEventSlotDelegate = ShowUnlockEventSlotPrompt;
        view.Object.Rect!.Anchored = views.Count == 0 ? Vector2.Zero : views[^1].Object.Rect!.Anchored - new Vector2(0, views[^1].Height);
        views.Add(view);
    }

    /// <summary>Tells the present step, if it was not told to its end.</summary>
    protected override void Read()
    {
        if (!IsOpenStep) return;
        View.HideAll();
        View.ShowNext();
        ScrollTo(Current);
        continueMask.onContinue = ContinueStepBubble;
        continueMask.SetActive(true);
    }

    /// <summary>One press finishes a strip, the next one begins another.</summary>
    private void ContinueStepBubble()
    {
        if (View.IsTyping) View.EndTypewriter();
        else if (View.ShowNext()) ScrollTo(Current);
        else if (!Step.IsQuestionType)
        {
            if (TryGoOn(0, out _)) Advance();
        }
        else
        {
            continueMask.SetActive(false);
            View.ShowAll();
            ScrollTo(Current);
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
        else if (draft.steps.Count > views.Count)
        {
            AddView(draft.steps[^1]);
            ShowStep(views.Count - 1);
            Read();
        }
    }

    protected override void MoveTo(int step) => ShowStep(step);

    protected override void ShowStep(int index)
    {
        base.ShowStep(index);
        answers = new DraftRefEventInfo[Step.EventCount];
        if (IsOpenStep) View.ClearEventSlots();
        for (var i = 0; i < views.Count; i++) views[i].Object.GetOrAdd<CanvasGroup>().Interactable = i == index && IsOpenStep;
        ScrollTo(index);
        RefreshCandidates();
    }

    private void ScrollTo(int index)
    {
        var view = views[index];
        var (from, to) = (column.Anchored.Y, view.Height - view.bubbleInterval - view.Object.Rect!.Anchored.Y);
        scrolling.Start(ZyrelTweenHelper.Tween(ScrollTime, ZyrelAnimationCurves.Presets.CubicEaseInOut, part =>
        {
            column.Anchored = new(0, float.Lerp(from, to, part));
            holes.Anchored = new(0, column.Anchored.Y % holeInterval);
        }), this);
    }
}
