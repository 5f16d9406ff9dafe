namespace Zyrel;

/// <summary>How the player plays, and how large the screens are drawn.</summary>
public static partial class ZyrelUI
{
    /// <summary>In pixels: a mouse that is only bumped against does not take over.</summary>
    internal const float MouseWay = 16;

    private static ZyrelInputMethod? method;
    private static Vector2 restingMouse;
    private static Vector2 screenSize;

    public static event Action? OnInputMethodChange;

    /// <summary>Raised when keys and buttons have to be named anew: for another device, or in another language.</summary>
    public static event Action OnKeyNamesChange
    {
        add
        {
            OnInputMethodChange += value;
            ZyrelInput.OnButtonTypeChange += value;
            L10N.OnLocaleChanged += value;
        }
        remove
        {
            OnInputMethodChange -= value;
            ZyrelInput.OnButtonTypeChange -= value;
            L10N.OnLocaleChanged -= value;
        }
    }

    /// <summary>Until the player has done anything, it follows from the devices that are there.</summary>
    public static ZyrelInputMethod ZyrelInputMethod
    {
        get => method ?? (Input.Current is { HasTouchScreen: true, Mouse.IsPresent: false } ? ZyrelInputMethod.Touch : ZyrelInputMethod.PC);
        set
        {
            var old = ZyrelInputMethod;
            method = value;
            if (value == old) return;
            OnInputMethodChange?.Invoke();
            if (!IsController) return;
            // What a pointer holds down was not meant for what the keys light.
            SpendHold();
            UIEvents.Restart();
            foreach (var touch in Input.Current.Touches) Input.Drop(touch.Id);
        }
    }

    public static bool IsPC => ZyrelInputMethod == ZyrelInputMethod.PC;
    public static bool IsTouch => ZyrelInputMethod == ZyrelInputMethod.Touch;
    public static bool IsController => ZyrelInputMethod == ZyrelInputMethod.Controller;
    public static bool ShouldShowCursor => IsPC;

    /// <summary>Keeps the screen from going dark while the player only watches.</summary>
    public static bool PreventFromSleep
    {
        get;
        set
        {
            if (field == value) return;
            Desktop.StaysAwake = field = value;
        }
    }

    /// <summary>Whether something is written for what the player has in hand.</summary>
    public static bool IsInHand(InputVariation variation) => variation switch
    {
        InputVariation.PCMouse => IsPC,
        InputVariation.Touch => IsTouch,
        InputVariation.PCKeyboard => IsController && ZyrelInput.IsKeyboard,
        InputVariation.Controller => IsController && ZyrelInput.IsController,
        InputVariation.MouseOrTouch => !IsController,
        InputVariation.KeyboardOrController => IsController,
        _ => false,
    };

    /// <summary>Whether any button of the game was pressed, on keyboard or pad.</summary>
    public static bool AnyButton() => ZyrelInput.IsAnyKeyDown || ZyrelInput.IsAnyPadButtonDown;

    /// <summary>Takes over what the data say about screens, and names the keys for texts.</summary>
    public static void LoadFromConfig()
    {
        var settings = ZData.Config.globalVarConfig.miscellaneous;
        (StandardResolution, ZoomedResolution) = (settings.referenceResolution, settings.zoomedResolution);
        UIScaleMode = settings.uiScaleMode;
        ZyrelInput.RefreshDynamicKeynames();
    }

    /// <summary>Changes to keys and buttons when the player steers with them.</summary>
    public static void AutoSetControllerModeOnNavi()
    {
        if (!IsController && CheckAnyDirectionInput(true, true)) ForceSetControllerMode();
    }

    public static void ForceSetControllerMode()
    {
        Log.Info("ZyrelUI.ForceSetControllerMode");
        ZyrelInputMethod = ZyrelInputMethod.Controller;
    }

    /// <summary>Looks what the player has taken in hand. In every frame right after the devices are read, so that the first press counts already.</summary>
    public static void RefreshInputMethod()
    {
        ZyrelInput.ResetConsumed();
        ZyrelInput.FollowDevices();
        DropThumbs();
        NotePress();
        var mouse = Input.Current.Mouse;
        // A mouse at rest lies elsewhere in a window that has grown, and has not moved.
        if (screenSize != Screen.Size) (screenSize, restingMouse) = (Screen.Size, mouse.Position);
        // Whoever holds a key down may touch the mouse with the other hand.
        if (AnyButton() || IsController && ZyrelInput.confirmHold && !IsPointerPressed(Input.Current)) ZyrelInputMethod = ZyrelInputMethod.Controller;
        // Whoever clicks into the scene with a key still down means what the mouse is on.
        else if ((mouse.Pressed != 0 || IsPC && (mouse.Held | mouse.Released) != 0) && !UIEvents.IsOverUI()) ZyrelInputMethod = ZyrelInputMethod.PC;
        else if (CheckAnyDirectionInput(true, true)) AutoSetControllerModeOnNavi();
        else if (FirstTouch is not null) ZyrelInputMethod = ZyrelInputMethod.Touch;
        else if (mouse.IsPresent && (mouse.Pressed != 0 || Vector2.Distance(mouse.Position, restingMouse) > MouseWay)) ZyrelInputMethod = ZyrelInputMethod.PC;
        else if (!IsPC) return;
        restingMouse = mouse.Position;
    }
}
