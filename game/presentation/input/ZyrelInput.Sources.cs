namespace Zyrel;

public static partial class ZyrelInput
{
    /// <summary>The keys of each button. Several buttons may share one: Escape goes back, and opens the menu where there is no way back.</summary>
    private static readonly Dictionary<InputButton, KeySet> KeyboardMap = new()
    {
        [InputButton.Confirm] = Keys(Key.Space),
        [InputButton.Cancel] = Keys(Key.Escape, Key.X, Key.C),
        [InputButton.Switch] = Keys(Key.Tab),
        [InputButton.SwitchL] = Keys(Key.Q),
        [InputButton.SwitchR] = Keys(Key.E),
        [InputButton.FastForward] = Keys(Key.LeftShift, Key.RightShift),
        [InputButton.Menu] = Keys(Key.Escape, Key.Enter),
        [InputButton.Tips] = Keys(Key.F),
        [InputButton.Quest] = Keys(Key.D1),
        [InputButton.Event] = Keys(Key.D2),
        [InputButton.Mindmap] = Keys(Key.D3),
        [InputButton.Rewrite] = Keys(Key.R),
        [InputButton.Inventory] = Keys(Key.Tab),
        [InputButton.BookNavigator] = Keys(Key.F),
        [InputButton.StageInfoTab] = Keys(Key.F),
        [InputButton.Enter] = Keys(Key.Enter),
    };

    /// <summary>Keys that tell that the player has taken to the keyboard. Shift also goes with a mouse, X and C only help out.</summary>
    private static readonly KeySet telling = Keys(
        Key.Space, Key.Escape, Key.Tab, Key.Q, Key.E, Key.F, Key.D1, Key.D2, Key.D3, Key.R, Key.Enter);

    private static readonly Dictionary<ControllerButton, PadButtons> xbox = new()
    {
        [ControllerButton.Confirm] = PadButtons.South,
        [ControllerButton.Cancel] = PadButtons.East,
        [ControllerButton.L] = PadButtons.LeftShoulder,
        [ControllerButton.R] = PadButtons.RightShoulder,
        [ControllerButton.Option] = PadButtons.Menu,
        [ControllerButton.ActionUp] = PadButtons.North,
        [ControllerButton.ActionDown] = PadButtons.South,
        [ControllerButton.ActionLeft] = PadButtons.West,
        [ControllerButton.ActionRight] = PadButtons.East,
    };

    /// <summary>The same places, but the right button confirms and the lower one goes back.</summary>
    private static readonly Dictionary<ControllerButton, PadButtons> joyCon = new(xbox)
    {
        [ControllerButton.Confirm] = PadButtons.East,
        [ControllerButton.Cancel] = PadButtons.South,
    };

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

    private static Dictionary<ControllerButton, PadButtons> ControllerMap =>
        ControllerType == ZyrelControllerType.JoyCon ? joyCon : xbox;

    internal static void FollowDevices()
    {
        if (IsAnyKeyDown || ZyrelUI.GetKeyboardVector() != Vector2.Zero) ButtonSource = ZyrelButtonSource.Keyboard;
        else if (IsAnyPadButtonDown || ZyrelUI.GetJoystickVector() != Vector2.Zero) ButtonSource = ZyrelButtonSource.Controller;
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

    private static KeySet Keys(params ReadOnlySpan<Key> keys)
    {
        var set = new KeySet();
        foreach (var key in keys) set = set.With(key);
        return set;
    }
}
