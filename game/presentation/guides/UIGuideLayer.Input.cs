namespace Zyrel;

public sealed partial class UIGuideLayer
{
    private Button? originalButton;
    private long pressedFrame;

    /// <summary>The step waits for the lifted button. One that cannot be used at the moment would keep the player here for ever.</summary>
    private bool IsWaitingForButton => clonedHighlightButton.Alive() is not null && originalButton.Alive() is { IsInteractable: true };

    /// <summary>A press that comes now was meant to complete the sentence.</summary>
    private bool HasJustBeenTyped => infoBoxInstance is { Object.Active: true, HasJustBeenTyped: true };

    private bool IsTyping => infoBoxInstance is { Object.Active: true } box && box.IsTypewriterInProgress();

    /// <summary>A click anywhere goes on, unless a certain button is to be pressed.</summary>
    public void OnPointerClick(Pointer pointer) => ClickStep();

    /// <summary>Lets a click on the copy press the real button, and go on from there. Nothing else of the copy can be used.</summary>
    public override void CheckAndRerouteTargetCloneButtonClick()
    {
        foreach (var control in clonedHighlightInstance!.GetAllBelow<Selectable>(withInactive: true))
            if (control != clonedHighlightButton) control.Enabled = false;
        base.CheckAndRerouteTargetCloneButtonClick();
        if (clonedHighlightButton is not { } button)
        {
            clonedHighlightInstance!.GetOrAdd<CanvasGroup>().BlocksPointer = false;
            return;
        }
        button.OnClick.Add(PressTarget);
        navi.SetCandidates([button]);
    }

    /// <summary>Takes every button of the game, so that no screen below acts on one.</summary>
    protected override void OnUpdate()
    {
        if (currentGroup is null) return;
        if (ZyrelTimeCenter.IsFastForward() && ZyrelTimeCenter.IsRuntimeFFAutoSkipDialogAvailable()) ClickStep();
        if (!navi.IsActiveGroup || !ZyrelUI.AnyButton() || !ZyrelInput.Take(this)) return;
        if (pressedFrame == Frame.Number) return;
        if (IsWaitingForButton) clonedHighlightButton!.Click();
        else if (ZyrelInput.confirm) ClickStep();
    }

    private void SetHighlightTarget(SceneObject? target)
    {
        SetDisplayHighlightTarget(target);
        navi.SetCandidates(null);
        originalButton = refHighlightTarget is { } original ? FindButton(original) : null;
        if (refHighlightTarget is not null) CheckAndRerouteTargetCloneButtonClick();
    }

    private void ClickStep()
    {
        if (currentGroup is null) return;
        if (IsTyping) infoBoxInstance!.FinishBubble(isEnd: false);
        else if (!IsWaitingForButton && (ZyrelTimeCenter.IsFastForward() || !HasJustBeenTyped)) NextStep();
    }

    /// <summary>Whoever presses while it is being said what the button does reads that first.</summary>
    private void PressTarget()
    {
        pressedFrame = Frame.Number;
        if (IsTyping || HasJustBeenTyped)
        {
            ClickStep();
            return;
        }
        var step = CurrentStep;
        // What the button does may need to be seen, or lift the thing itself.
        clonedHighlightInstance.Alive()?.Get<LiftedCopy>()?.UnveilOriginal();
        originalButton.Alive()?.Click();
        // The button may have begun another guide.
        if (step is not null && step == CurrentStep) NextStep();
    }
}
