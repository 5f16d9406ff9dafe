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

    /// <summary>There is something that the player goes on from. Between two talks a film may run in silence.</summary>
    public bool IsForThePlayer => awaitedTip.Alive() is not null || contexts.Exists(static context => context.IsForThePlayer);

    /// <summary>When the player last pressed on through a talk, in real time. Whatever comes next is not expected yet.</summary>
    public double LastReadOn { get; private set; }

    public void SetFFInput(bool ff)
    {
        (isInFastForwardMode, ffTriggerTimer) = (ff, 0);
        ZyrelTimeCenter.SetFastForward(ff);
    }

    protected override void OnUpdate()
    {
        // Nobody is in a hurry to answer a question, nor in a minigame. Whatever passes by itself can be hurried, the credits, too.
        if (!IsPlayerAsked) ReadFastForward();
        else if (isInFastForwardMode) SetFFInput(false);
        if (IsPlayerAsked || IsBehindSomething) return;
        if (!ZyrelUI.CheckPointerClickOrButtonA(restrictButtonMode: false)
            && !(isInFastForwardMode && ZyrelTimeCenter.IsRuntimeFFAutoSkipDialogAvailable())) return;
        if (IsForThePlayer)
        {
            LastReadOn = Clock.RealTime;
            ZyrelInput.NoteUse();
        }
        for (var i = 0; i < contexts.Count; i++) contexts[i].Next(isInFastForwardMode);
    }

    private static bool IsPlayerAsked => ZyrelUINaviHandler.Instance.ActiveGroup?.Get<ConfirmMaskLayer>() is not null
        || FrameworkEventHandler.Instance?.InteractionSystem is { isInMinigame: true };

    /// <summary>A press that answers a question or puts something away is not meant for the line behind it, which may wait for just that.</summary>
    private bool IsBehindSomething => awaitedTip.Alive() is not null
        || ZyrelUINaviHandler.Instance.ActiveGroupPriority >= ZyrelUINaviGroup.Priority_Prompt || ZyrelUINaviHandler.Instance.ActiveGroup?.Get<Layer>() is not null;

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
