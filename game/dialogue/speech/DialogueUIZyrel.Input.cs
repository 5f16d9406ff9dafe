namespace Zyrel;

public sealed partial class DialogueUIZyrel
{
    /// <summary>Who holds the button longer than this wants to skip ahead.</summary>
    private const float ffTriggerCountdown = 0.5f;

    private bool isInFastForwardMode;
    private float ffTriggerTimer;
    private bool wasShiftDown;

    /// <summary>An explanation that a line waits for.</summary>
    [Runtime] public SceneObjectInfoTip? awaitedTip { get; set; }

    public void SetFFInput(bool ff)
    {
        (isInFastForwardMode, ffTriggerTimer) = (ff, 0);
        ZyrelTimeCenter.SetFastForward(ff);
    }

    protected override void OnUpdate()
    {
        // Whoever answers a prompt or plays a minigame does not also hurry what goes on behind it.
        if (ZyrelUINaviHandler.Instance.ActiveGroupPriority >= ZyrelUINaviGroup.Priority_Prompt || FrameworkEventHandler.Instance?.InteractionSystem is { isInMinigame: true })
        {
            if (isInFastForwardMode) SetFFInput(false);
            return;
        }
        ReadFastForward();
        // The press that puts an explanation away is not meant for the line behind it.
        if (awaitedTip.Alive() is not null) return;
        if (ZyrelUI.CheckPointerClickOrButtonA(restrictButtonMode: false)
            || isInFastForwardMode && ZyrelTimeCenter.IsRuntimeFFAutoSkipDialogAvailable())
            for (var i = 0; i < contexts.Count; i++) contexts[i].Next();
    }

    private void ReadFastForward()
    {
        ZyrelTimeCenter.SetFastForward_RuntimeForce(Input.Current.Held[Key.Tab]);
        var isShiftDown = Input.Current.Held[Key.LeftShift] || Input.Current.Held[Key.RightShift];
        if (isShiftDown || wasShiftDown) SetFFInput(isShiftDown);
        else if (StateHandler.State != GameState.Cutscene) SetFFInput(false);
        else ReadHeldButton();
        wasShiftDown = isShiftDown;
    }

    private void ReadHeldButton()
    {
        var isHeld = ZyrelUI.CheckInteractionButtonHold();
        if (isInFastForwardMode || ZyrelInput.fastforward) SetFFInput(isHeld || ZyrelInput.fastforward);
        else if (!isHeld) ffTriggerTimer = 0;
        else if ((ffTriggerTimer += Clock.Delta) > ffTriggerCountdown) SetFFInput(true);
    }
}
