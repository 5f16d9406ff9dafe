using System.Collections;

namespace Zyrel;

/// <summary>The steps on their strings, what is said to them, and what follows.</summary>
public sealed partial class ZyrelReasonUI
{
    private const float StepInterval = 292;
    private const float ScrollTime = 0.7f;

    private readonly RoutineStub scrolling = new();
    private readonly RoutineStub saying = new();
    private string guidance = "";

    /// <summary>All steps, one below the other. It moves so that the present one hangs at the same place.</summary>
    public Rectangle strip;
    public Rectangle saysBox;
    public Text saysText;
    public Image saysMark;
    public SceneObject hintView;
    public Text hintText;
    public ContinueMask continueMask;
    public Template reasonEndPopupTemplate;

    public string tipStepStart = "";
    public string tipStepFillWrong = "";
    public string tipStepFillLink = "";
    public string tipStepFillInfer = "";

    private void NavigateAdjacentStep(bool next)
    {
        var target = current + (next ? 1 : -1);
        if (target < 0 || target >= views.Count || continueMask.Object.Active) return;
        SelectEventSlot(-1);
        ScrollTo(target, null);
    }

    private void ScrollTo(int index, ZyrelVoidDelegate? onEnd)
    {
        ZyrelSoundManager.TriggerSound("typewriter_rewind");
        Guide(null);
        entrance.board.Interactable = false;
        var (from, to) = (strip.Anchored.Y, index * StepInterval);
        scrolling.Start(ZyrelTweenHelper.Tween(ScrollTime, ZyrelAnimationCurves.Presets.CubicEaseInOut, part => strip.Anchored = new(0, float.Lerp(from, to, part)), () =>
        {
            entrance.board.Interactable = true;
            ShowStep(index);
            onEnd?.Invoke();
        }), this);
    }

    private void ShowStep(int index)
    {
        current = index;
        currentEventSlotIndex = -1;
        saysMark.Enabled = false;
        strip.Anchored = new(0, index * StepInterval);
        for (var i = 0; i < views.Count; i++)
        {
            var group = views[i].Object.GetOrAdd<CanvasGroup>();
            group.Interactable = group.BlocksPointer = i == index;
        }
        (prevButton.Interactable, nextButton.Interactable) = (index > 0, index < views.Count - 1);
        Guide(View.IsSolid ? null : tipStepStart);
        RefreshCandidates();
    }

    private void RefreshHint(bool animate)
    {
        var hint = topic.GetFirstHintStep();
        hintView.Active = hint is not null;
        if (hint is null) return;
        hintText.Words = hint.hint.info;
        if (animate) Start(ZyrelCommonPopupTweener.TweenPopupRoutine(hintView.Rect!, isPopup: true, null));
    }

    /// <summary>What is said below the step as long as the player looks at nothing else.</summary>
    private void Guide(string? text)
    {
        guidance = text ?? "";
        Explain(null);
    }

    private void Explain(string? text)
    {
        var words = text ?? guidance;
        var isNew = words != "" && (!saysBox.Object.Active || saysText.Words != words);
        saysBox.Object.Active = words != "";
        saysText.Words = words;
        if (isNew) saying.Start(ZyrelCommonPopupTweener.TweenPopupRoutine(saysBox, isPopup: true, null), this);
    }

    private void Infer()
    {
        if (topic.Infer(View.Answer) is not { } step) return;
        // What was thought is there after a power cut.
        HasUnsavedChanges = true;
        this.SaveChanges();
        Start(AnswerMatchRoutine(step));
    }

    private IEnumerator AnswerMatchRoutine(ReasonStep step)
    {
        entrance.board.Interactable = false;
        Guide(null);
        View.AnimateInfer(step);
        eventPicker.RefreshCurrentStage();
        yield return RoutineYields.WaitForSeconds(1);
        Guide(step.outputs[0].Card?.text);
        saysMark.Enabled = true;
        entrance.board.Interactable = true;
        var isRead = false;
        continueMask.onContinue = () => isRead = true;
        continueMask.SetActive(true);
        while (!isRead) yield return null;
        continueMask.SetActive(false);
        RefreshHint(animate: true);
        infoBar.SetInfoBar(topic);
        if (save.isEnd)
        {
            ShowStep(current);
            CelebrateEnd(step.outputs[0].Card?.text);
            yield break;
        }
        AddView(save.steps[^1]);
        ScrollTo(views.Count - 1, null);
    }

    private void CelebrateEnd(string? conclusion)
    {
        ZyrelSoundManager.TriggerSound("event_fadein_success");
        PopupBox.InstantiatePopup(reasonEndPopupTemplate, Object, popup =>
        {
            popup.SetText("$<UI-Thoughts-Done>", conclusion ?? "");
            popup.Object.GetBelow<ZyrelDraftStamp>(withInactive: true)!.InitWithReasonSave(save);
        }, () => UIGuideLayer.TriggerGuide(firstEndGuideGroup, triggerOnlyOnce: true));
    }
}
