namespace Zyrel;

public static partial class ZyrelInput
{
    /// <summary>A bit for each pad whose stick is pushed.</summary>
    private static int pushedPads;

    private static ZyrelButtonSource buttonSource;
    private static ZyrelControllerType controllerType;

    /// <summary>Raised when the player has changed between keyboard and pad, so that other buttons have to be named.</summary>
    public static event Action? OnButtonTypeChange;

    /// <summary>The device whose buttons count: the one pressed last.</summary>
    public static ZyrelButtonSource ButtonSource
    {
        get => buttonSource;
        set
        {
            if (buttonSource == value) return;
            buttonSource = value;
            RefreshDynamicKeynames();
            Log.Info($"ZyrelInput.ButtonSource changed: {value}");
            OnButtonTypeChange?.Invoke();
        }
    }

    public static bool IsKeyboard => ButtonSource == ZyrelButtonSource.Keyboard;
    public static bool IsController => ButtonSource == ZyrelButtonSource.Controller;

    public static ZyrelControllerType ControllerType
    {
        get => controllerType;
        set
        {
            if (controllerType == value) return;
            controllerType = value;
            RefreshDynamicKeynames();
            Log.Info($"ControllerType: {value}");
            if (IsController) OnButtonTypeChange?.Invoke();
        }
    }

    /// <summary>The place of the pad whose stick was pushed last. Only that one steers, until a key or pointer is pressed: it may lie on its stick.</summary>
    internal static int? SteeringPad { get; private set; }

    internal static void FollowDevices()
    {
        var pad = FindPadInHand();
        // Whoever takes up the keys sees first what is lit, and whoever presses on through a talk does not ask for the menu at its end.
        if (Has(Input.Current.Pressed, InputButton.Enter) && ZyrelUI.IsController && !ZyrelUI.IsPressingOn) spareEnter = Frame.Number;
        var usesKeys = IsAnyKeyDown || ZyrelUI.GetKeyboardVector() != Vector2.Zero;
        if (usesKeys || ZyrelUI.IsPointerPressed(Input.Current)) SteeringPad = null;
        if (usesKeys) ButtonSource = ZyrelButtonSource.Keyboard;
        else if (pad is { } taken)
        {
            // Buttons are where the pad in hand says that they are.
            ControllerType = taken.HasAOnTheRight ? ZyrelControllerType.JoyCon : ZyrelControllerType.Xbox;
            ButtonSource = ZyrelButtonSource.Controller;
        }
    }

    /// <summary>The pad whose button was pressed just now, or whose stick was pushed. Another one may lie on its stick all evening.</summary>
    private static PadState? FindPadInHand()
    {
        var (pads, before, found) = (Input.Current.Pads, pushedPads, default(PadState?));
        pushedPads = 0;
        for (var i = 0; i < pads.Count; i++)
        {
            var bit = 1 << i;
            if (pads[i].LeftStick.Length() > ZyrelUI.TriggerWay) pushedPads |= bit;
            if ((pushedPads & ~before & bit) != 0) (found, SteeringPad) = (pads[i], i);
            else if (pads[i].Pressed != 0) found = pads[i];
        }
        return found;
    }

    internal static bool IsAnyKeyDown => !UIEvents.IsTyping && (Input.Current.Pressed.Bits & telling.Bits) != 0;

    internal static bool IsAnyPadButtonDown
    {
        get
        {
            var pressed = PadsPressed;
            foreach (var (_, button) in ControllerMap)
                if ((pressed & button) != 0) return true;
            return false;
        }
    }
}
