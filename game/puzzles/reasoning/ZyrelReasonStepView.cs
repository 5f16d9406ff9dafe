using System.Collections;

namespace Zyrel;

/// <summary>One step of a thought: one or two things, and what follows from them.</summary>
public sealed class ZyrelReasonStepView : Component
{
    private readonly ReasonRefEventInfo[] inputEvents = new ReasonRefEventInfo[2];
    private readonly RoutineStub growing = new();
    private Rectangle? growingPart;
    private Vector2 lastPlace;
    private Vector2 lastMark;

    /// <summary>The places for what happened, and the one for what follows. With a single thing the thought moves up beside it.</summary>
    public List<ZyrelReasonEventSlot> slots = [];
    public ZyrelReasonEventSlot slotInferenced;
    public Button inferButton;
    public Image iconSlotLink;

    /// <summary>Stands between the things and the thought: that it follows, or that it does not.</summary>
    public Rectangle marks;
    public Image iconInfer;
    public Image iconChaos;
    public SceneObject openLook;
    public SceneObject solidLook;
    public Image postmark;

    /// <summary>Beside a single place: how to fill it, before it is chosen and then.</summary>
    public Text? guideText;
    public string guideText_default = "";
    public string guideText_select = "";

    [Runtime] public Action<int>? selectEventSlotDelegate { get; set; }
    [Runtime] public ZyrelVoidDelegate? onClickInfer { get; set; }

    /// <summary>Called with the event under the pointer, and with none when it leaves.</summary>
    [Runtime] public Action<ReasonRefEventInfo>? onHoverEvent { get; set; }

    /// <summary>One entry for each place; an empty one holds the null reference.</summary>
    public ReasonRefEventInfo[] Answer => [.. inputEvents];
    public ReasonVerdict Verdict { get; private set; }
    public bool IsSolid { get; private set; }

    public void Init(ReasonStep? step, ReasonStepSave save)
    {
        SetSolid(save.isStepEnd);
        for (var i = 0; i < slots.Count; i++) inputEvents[i] = i < save.inputs.Count ? save.inputs[i] : ReasonRefEventInfo.Null;
        Refresh(new(step?.inputs.Length ?? 1, IsInferrable: false, IsChaos: false));
        slotInferenced.Show(step?.outputs[0] ?? ReasonRefEventInfo.Null);
        SelectEventSlot(-1);
        // Nobody can choose anything before the player stands at this step.
        guideText?.Words = "";
    }

    public void SelectEventSlot(int index)
    {
        for (var i = 0; i < slots.Count; i++) slots[i].SetSelected(i == index);
        guideText?.Words = index < 0 ? guideText_default : guideText_select;
    }

    /// <summary>Puts an event into a place. Those after it are to be thought of anew.</summary>
    public void SelectEvent(ReasonRefEventInfo ev, int index, ReasonTopic topic)
    {
        inputEvents[index] = ev;
        for (var i = index + 1; i < slots.Count; i++) inputEvents[i] = ReasonRefEventInfo.Null;
        slots[index].Fill(ev);
        var (before, didFollow) = (Verdict, iconInfer.Enabled);
        Refresh(topic.Judge(inputEvents));
        if (Verdict.InputCount > before.InputCount) FadeIn(iconSlotLink);
        if (iconInfer.Enabled && !didFollow) FadeIn(iconInfer);
        if (Verdict.IsChaos && !before.IsChaos) FadeIn(slotInferenced.place);
        if (Verdict.IsInferrable) PopUp(inferButton.Object.Rect!, "typewriter_space");
        else if (Verdict.IsChaos) PopUp(iconChaos.Rect, "typewriter_feed");
        else if (Verdict.InputCount > before.InputCount) PopUp(slots[^1].rectTransform, "typewriter_select");
    }

    /// <summary>The thought grows where the button was.</summary>
    public void AnimateInfer(ReasonStep step)
    {
        ZyrelSoundManager.TriggerSound("typewriter_bell");
        SetSolid(true);
        Verdict = Verdict with { IsInferrable = false };
        Start(ZyrelCommonPopupTweener.TweenPopupRoutine(inferButton.Object.Rect!, isPopup: false, () => inferButton.Object.Active = false));
        slotInferenced.Object.Active = true;
        slotInferenced.Show(step.outputs[0]);
        slotInferenced.AnimateCheckAnswer(correct: true);
        PopUp(slotInferenced.rectTransform, "typewriter_select");
    }

    /// <summary>What keys and pads can choose here, and which of it comes first.</summary>
    public (IEnumerable<Selectable> All, Selectable First) GetButtons()
    {
        if (Verdict.IsInferrable) return ([inferButton], inferButton);
        var shown = slots.Take(Verdict.InputCount).Select(static slot => slot.eventButton);
        var first = slots.Take(Verdict.InputCount).FirstOrDefault(static slot => slot.selectedEvent.IsNull) ?? slots[0];
        return (IsSolid ? shown.Append(slotInferenced.eventButton) : shown, first.eventButton);
    }

    protected override void OnCreate()
    {
        (lastPlace, lastMark) = (slotInferenced.rectTransform.Anchored, marks.Anchored);
        for (var i = 0; i < slots.Count; i++)
        {
            var index = i;
            slots[i].eventButton.OnClick.Add(() =>
            {
                if (!IsSolid && !Verdict.IsInferrable) selectEventSlotDelegate?.Invoke(index);
            });
        }
        foreach (var slot in slots.Append(slotInferenced))
            slot.SetHoverDelegate((_, isIn) => onHoverEvent?.Invoke(isIn ? slot.selectedEvent : ReasonRefEventInfo.Null));
        inferButton.OnClick.Add(() => onClickInfer?.Invoke());
    }

    private void SetSolid(bool isSolid)
    {
        IsSolid = solidLook.Active = postmark.Enabled = isSolid;
        // Nobody chooses what follows, so its place does not offer itself.
        slotInferenced.Interactable = slotInferenced.eventButton.Interactable = isSolid;
        openLook.Active = !isSolid;
    }

    private void Refresh(ReasonVerdict verdict)
    {
        Verdict = verdict;
        var isPair = verdict.InputCount > 1;
        for (var i = 0; i < slots.Count; i++)
        {
            slots[i].Object.Active = i < verdict.InputCount;
            if (i >= verdict.InputCount) inputEvents[i] = ReasonRefEventInfo.Null;
            slots[i].Show(inputEvents[i]);
        }
        iconSlotLink.Object.Active = isPair;
        guideText?.Object.Active = !IsSolid && !isPair && inputEvents[0].IsNull;
        marks.Anchored = isPair ? lastMark : lastMark - lastPlace + slots[^1].rectTransform.Anchored;
        slotInferenced.rectTransform.Anchored = inferButton.Object.Rect!.Anchored = isPair ? lastPlace : slots[^1].rectTransform.Anchored;
        iconChaos.Enabled = verdict.IsChaos;
        iconInfer.Enabled = !verdict.IsChaos && !inputEvents[verdict.InputCount - 1].IsNull;
        inferButton.Object.Active = verdict.IsInferrable;
        // Without the cross before it, an empty one would look like another gap to fill.
        slotInferenced.Object.Active = IsSolid || verdict.IsChaos;
    }

    private void FadeIn(Image mark) => Start(ZyrelTweenHelper.DelegateTweenRoutine(0.2f, time => ZyrelTweenHelper.SetImageAlpha(mark, time)));

    private void PopUp(Rectangle part, string sound)
    {
        growingPart?.LocalScale = Vector3.One;
        growingPart = part;
        growing.Start(Grow(part, sound), this);
    }

    /// <summary>The card that was put down, or the bell, is heard first.</summary>
    private static IEnumerator Grow(Rectangle part, string sound)
    {
        part.LocalScale = Vector3.Zero;
        yield return RoutineYields.WaitForSeconds(0.2f);
        ZyrelSoundManager.TriggerSound(sound);
        yield return ZyrelTweenHelper.Tween(0.2f, ZyrelAnimationCurves.Presets.QuartEaseOut, grown => part.LocalScale = Vector3.Lerp(new(0.5f, 0.5f, 1), Vector3.One, grown));
    }
}
