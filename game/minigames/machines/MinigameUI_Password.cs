using System.Collections;

namespace Zyrel;

/// <summary>A lock with a dial. It opens for one number, and forgets all others.</summary>
public sealed class MinigameUI_Password : MinigameUI_Base
{
    private const float BlinkTime = 0.1f;

    private readonly RoutineStub aniAudioFade = new();
    private readonly RoutineStub gearTurning = new();

    /// <summary>Dialled while other figures still rolled: nobody has to wait for a lock.</summary>
    private readonly Queue<MinigameUIElement> dialled = [];
    private int currentSlot;
    private HoverableUI? pointedAt;

    /// <summary>A figure rolls, or still bounces.</summary>
    private bool isBusy;

    public string correctPassword = "";

    /// <summary>What follows when it is open.</summary>
    public string cutsceneCorrect = "";
    public List<DigitSlot> slots = [];
    public Rectangle buttonArrowRoot;
    public Rectangle gear;

    /// <summary>Opens the door, or shakes its head.</summary>
    public Animator animator;

    /// <summary>The sound of rolling figures. It never stops, but is mostly too soft to be heard.</summary>
    public AudioSource slotAudio;

    protected override void InitWithData(string data)
    {
        foreach (var button in elements) button.hoverDelegate = SetArrowTarget;
        buttonArrowRoot.Object.Active = false;
        SelectSlot(0);
    }

    /// <summary>The dial goes by number keys as well, also at once for whoever knows the number.</summary>
    protected override void OnUpdate()
    {
        var pressed = Input.Current.Pressed;
        for (byte figure = 0; figure < elements.Count; figure++)
            if ((pressed[Key.D0 + figure] || pressed[Key.Pad0 + figure]) && HasKeys && ZyrelInput.Take(this)) elements[figure].ForceClick();
    }

    protected override void OnClickElement(MinigameUIElement button)
    {
        ZyrelSoundManager.TriggerSound("typewriter_space");
        dialled.Enqueue(button);
        RollNext();
    }

    private void RollNext()
    {
        if (isBusy || currentSlot < 0 || !dialled.TryDequeue(out var button)) return;
        isBusy = true;
        button.SetFocusImage(true);
        SetRolling(true);
        slots[currentSlot].AnimateDigit(elements.IndexOf(button), () =>
        {
            isBusy = false;
            button.RefreshHoverState();
            if (currentSlot + 1 == slots.Count)
            {
                ValidatePassword();
                return;
            }
            SelectSlot(currentSlot + 1);
            RollNext();
        }, onSnap: () => SetRolling(false));
    }

    private void SelectSlot(int index)
    {
        currentSlot = index;
        for (var i = 0; i < slots.Count; i++) slots[i].focusImage.Enabled = i == index;
    }

    /// <summary>The pointer of the dial looks at whatever the player looks at.</summary>
    private void SetArrowTarget(HoverableUI button, bool isIn)
    {
        if (isIn) pointedAt = button;
        else if (button != pointedAt) return;
        buttonArrowRoot.Object.Active = isIn;
        if (!isIn) return;
        var way = button.rectTransform.Anchored - buttonArrowRoot.Anchored;
        buttonArrowRoot.Angle = float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y));
    }

    private void SetRolling(bool isRolling)
    {
        if (isRolling) gearTurning.Start(ZyrelTweenHelper.AniRotation(gear, -120), this);
        else gearTurning.Stop(this);
        if (!isRolling) ZyrelSoundManager.TriggerSound("typewriter_type");
        SetSlotAudio(isRolling ? 1 : 0);
    }

    private void SetSlotAudio(float volume)
    {
        if (!slotAudio.IsPlaying) slotAudio.Play();
        var from = slotAudio.Volume;
        aniAudioFade.Start(ZyrelTweenHelper.DelegateTweenRoutine(volume > from ? 0 : 0.05f, part => slotAudio.Volume = float.Lerp(from, volume, part)), this);
    }

    private void ValidatePassword()
    {
        // One figure too many belongs to no number.
        dialled.Clear();
        SelectSlot(-1);
        Start(string.Concat(slots.Select(static slot => slot.DigitValue)) == correctPassword ? AniCorrect() : AniWrong());
    }

    private IEnumerator AniWrong()
    {
        ZyrelSoundManager.TriggerSound("typewriter_feed");
        ZyrelSoundManager.TriggerSound("typewriter_eject");
        ZyrelSoundManager.TriggerSound("event_fadein_fail");
        animator.SetTrigger("wrong");
        yield return RoutineYields.WaitForSeconds(0.5f);
        SetRolling(true);
        for (var i = slots.Count - 1; i > 0; i--) slots[i].AnimateDigit(DigitSlot.UndefinedDigitValue, null);
        slots[0].AnimateDigit(DigitSlot.UndefinedDigitValue, () =>
        {
            SetRolling(false);
            SelectSlot(0);
            RollNext();
        });
    }

    /// <summary>It takes its time, and enjoys it.</summary>
    private IEnumerator AniCorrect()
    {
        navi.SetInputTips("");
        layer.IsBackLocked = true;
        canvasGroup.Interactable = false;
        ZyrelSoundManager.TriggerSound("ratchet_turn1");
        ZyrelSoundManager.TriggerSound("gratulon");
        ZyrelSoundManager.TriggerSound("event_fadein_success");
        SetRolling(true);
        SetSlotAudio(0.3f);
        Start(AniSuccess());
        for (var flash = 0; flash < 5; flash++)
        {
            foreach (var slot in slots) slot.SetHighlight(flash % 2 == 0);
            yield return RoutineYields.WaitForSeconds(0.1f);
        }
        yield return RoutineYields.WaitForSeconds(1);
        ZyrelSoundManager.TriggerSound("typewriter_bell");
        yield return RoutineYields.WaitForSeconds(1);
        ZyrelSoundManager.TriggerSound("password_open");
        SetSlotAudio(0);
        animator.SetTrigger("open");
        yield return RoutineYields.WaitForSeconds(0.5f);
        ZyrelSoundManager.TriggerSound("ratchet_turn2");
        yield return RoutineYields.WaitForSeconds(0.5f);
        Close(() => ZData.RunCutscene(cutsceneCorrect));
    }

    /// <summary>The figures on the dial light up in turn, until the door is open.</summary>
    private IEnumerator AniSuccess()
    {
        for (var i = 0;; i = (i + 1) % elements.Count)
        {
            elements[i].SetFocusImage(true);
            yield return RoutineYields.WaitForSeconds(BlinkTime);
            elements[i].SetFocusImage(false);
        }
    }
}
