namespace Zyrel;

public sealed partial class DialogueUIZyrel
{
    /// <summary>Who holds the button longer than this wants to skip ahead.</summary>
    private const float ffTriggerCountdown = 0.5f;

    private bool isInFastForwardMode;
    private float ffTriggerTimer;
    private bool wasShiftDown;

    /// <summary>What a line has explained, until the player has read it.</summary>
    [Runtime] public SceneObjectInfoTip? openTip { get => field.Alive() is { IsInDismiss: false } ? field : null; set; }

    /// <summary>There is something that the player goes on from. Between two talks a film may run in silence.</summary>
    public bool IsForThePlayer => openTip is not null || contexts.Exists(static context => context.IsForThePlayer);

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
        else SetFFInput(false);
        var isHurried = isInFastForwardMode && ZyrelTimeCenter.IsRuntimeFFAutoSkipDialogAvailable();
        if (isHurried) ZyrelUI.SpendHold();
        if (IsPlayerAsked || IsBehindSomething) return;
        if (!isHurried && !ZyrelUI.CheckPointerClickOrButtonA(restrictButtonMode: false)) return;
        if (IsForThePlayer)
        {
            LastReadOn = Clock.RealTime;
            ZyrelInput.NoteUse();
        }
        for (var i = 0; i < contexts.Count; i++) contexts[i].Next(isInFastForwardMode);
    }

    internal static bool IsBehindQuestion => ZyrelUINaviHandler.Instance.ActiveGroup?.Get<ConfirmMaskLayer>() is not null;

    private static bool IsPlayerAsked => IsBehindQuestion || FrameworkEventHandler.Instance?.InteractionSystem is { isInMinigame: true };

    /// <summary>A press that answers a question or puts something away is not meant for the line behind it, which may wait for just that.</summary>
    public bool IsBehindSomething => openTip is not null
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

    /// <summary>On a pad, "back" hurries at once, but not while it is still held from leaving something.</summary>
    private void ReadHeldButton()
    {
        var isHeld = ZyrelUI.CheckInteractionButtonHold() || ZyrelInput.fastforward;
        if (isInFastForwardMode || ZyrelInput.fastforward && ZyrelInput.cancel) SetFFInput(isHeld);
        else if (!isHeld) ffTriggerTimer = 0;
        else if ((ffTriggerTimer += Clock.Delta) > ffTriggerCountdown) SetFFInput(true);
    }
}
