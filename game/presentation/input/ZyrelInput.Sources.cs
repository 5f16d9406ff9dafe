namespace Zyrel;

public static partial class ZyrelInput
{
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

    internal static void FollowDevices()
    {
        if (IsAnyKeyDown || ZyrelUI.GetKeyboardVector() != Vector2.Zero) ButtonSource = ZyrelButtonSource.Keyboard;
        else if (IsAnyPadButtonDown || ZyrelUI.GetJoystickVector() != Vector2.Zero)
        {
            FollowLayout();
            ButtonSource = ZyrelButtonSource.Controller;
        }
    }

    /// <summary>Buttons are where the pad in hand says that they are.</summary>
    private static void FollowLayout()
    {
        var pads = Input.Current.Pads;
        for (var i = 0; i < pads.Count; i++)
            if (pads[i].Pressed != 0 || pads[i].LeftStick != Vector2.Zero)
                ControllerType = pads[i].HasAOnTheRight ? ZyrelControllerType.JoyCon : ZyrelControllerType.Xbox;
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
