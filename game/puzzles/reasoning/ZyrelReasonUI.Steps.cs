using System.Collections;

namespace Zyrel;

/// <summary>The steps on their strings, what is said to them, and what follows.</summary>
public sealed partial class ZyrelReasonUI
{
    private const float ScrollTime = 0.7f;

    private readonly RoutineStub scrolling = new();
    private string guidance = "";

    public Rectangle saysBox;
    public Text saysText;
    public SceneObject hintView;
    public Text hintText;

    /// <summary>What of the strings can be seen between two steps.</summary>
    public float stepViewYInterval = 70;

    public string tipStepStart = "";
    public string tipStepFillWrong = "";
    public string tipStepFillLink = "";
    public string tipStepFillInfer = "";

    /// <summary>For a thought whose picture says enough.</summary>
    public string tipStepInferred = "";
    public string tipThoughtThrough = "";

    private PoppingPart Saying => field ??= new(saysBox, this);

    protected override void MoveTo(int step)
    {
        Guide(null);
        // Whoever looks back thinks of an open step anew.
        if (!View.IsSolid) View.Init(null, Steps[Current]);
        entrance.board.Interactable = false;
        var (from, to) = (column.Anchored.Y, step * GetStepInterval(View));
        scrolling.Start(ZyrelTweenHelper.Tween(ScrollTime, ZyrelAnimationCurves.Presets.CubicEaseInOut, part => column.Anchored = new(0, float.Lerp(from, to, part)), () =>
        {
            entrance.board.Interactable = true;
            ShowStep(step);
        }), this);
    }

    protected override void ShowStep(int index)
    {
        base.ShowStep(index);
        View.SelectEventSlot(-1);
        column.Anchored = new(0, index * GetStepInterval(View));
        Guide(!View.IsSolid ? tipStepStart : save.isEnd && index == Steps.Count - 1 ? tipThoughtThrough : null);
        RefreshCandidates();
    }

    private float GetStepInterval(ZyrelReasonStepView step) => step.Object.Rect!.Size.Y + stepViewYInterval;

    private void RefreshHint(bool animate)
    {
        hintText.Words = topic.GetFirstHintStep()?.hint.info ?? "";
        hintView.Active = hintText.Words != "";
        if (hintView.Active && animate) Start(ZyrelCommonPopupTweener.TweenPopupRoutine(hintView.Rect!, isPopup: true, null));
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
        if (Saying.IsShown && saysText.Words == words) return;
        // The last ones can still be read while the box goes.
        if (words != "") saysText.Words = words;
        Saying.Show(words != "");
    }

    private void Infer()
    {
        if (topic.Infer(View.Answer) is not { } step) return;
        Save();
        Start(AnswerMatchRoutine(step));
    }

    private IEnumerator AnswerMatchRoutine(ReasonStep step)
    {
        entrance.board.Interactable = false;
        Guide(null);
        View.AnimateInfer(step);
        eventPicker.RefreshCurrentStage();
        yield return RoutineYields.WaitForSeconds(1);
        ZyrelSoundManager.TriggerSound("typewriter_select");
        Guide(step.outputs[0].Card?.text is { Length: > 0 } words ? words : tipStepInferred);
        entrance.board.Interactable = true;
        var isRead = false;
        continueMask.onContinue = () => isRead = true;
        continueMask.SetActive(true);
        while (!isRead) yield return null;
        continueMask.SetActive(false);
        RefreshHint(animate: true);
        infoBar.SetInfoBar(topic);
        if (topic.CheckAllComplete())
        {
            End();
            yield break;
        }
        AddViews();
        ZyrelSoundManager.TriggerSound("typewriter_rewind");
        MoveTo(Steps.Count - 1);
    }

    private void End()
    {
        save.isEnd = true;
        Save();
        ShowStep(Current);
        CelebrateEnd(tipThoughtThrough, topic.GetStep(Steps[^1].stepID)?.outputs[0].Card?.text ?? "", stamp => stamp.InitWithReasonSave(save));
    }
}
