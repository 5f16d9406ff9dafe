namespace Zyrel.Engine;

/// <summary>Everything the devices said in one frame. Nothing else in the game knows of devices.</summary>
/// <remarks>Screen points are pixels from the lower left corner of the window.</remarks>
public sealed record InputFrame
{
    public static readonly InputFrame Empty = new();

    public KeySet Held { get; init; }
    public KeySet Pressed { get; init; }
    public KeySet Released { get; init; }

    /// <summary>Pressed, or sent again by the keyboard because they are held: what text fields go by.</summary>
    public KeySet Repeated { get; init; }

    /// <summary>Text typed or composed in this frame, ready to be inserted.</summary>
    public string Typed { get; init; } = "";

    /// <summary>Text still being composed by an input method, shown but not yet inserted.</summary>
    public string Composing { get; init; } = "";

    public MouseState Mouse { get; init; }

    /// <summary>Fingers on the screen; one that was lifted in this frame is still listed.</summary>
    public IReadOnlyList<Touch> Touches { get; init; } = [];
    public IReadOnlyList<PadState> Pads { get; init; } = [];
    public bool HasTouchScreen { get; init; }
}

[Flags]
public enum MouseButtons { None = 0, Left = 1, Right = 2, Middle = 4 }

public readonly record struct MouseState
{
    /// <summary>False without a mouse, and while it is outside the window.</summary>
    public bool IsPresent { get; init; }
    public Vector2 Position { get; init; }
    public Vector2 Wheel { get; init; }
    public MouseButtons Held { get; init; }
    public MouseButtons Pressed { get; init; }
    public MouseButtons Released { get; init; }
}

public enum TouchPhase { Began, Moved, Resting, Ended }

public readonly record struct Touch(long Id, Vector2 Position, TouchPhase Phase);

/// <summary>Pad buttons by place, whatever the maker printed on them.</summary>
[Flags]
public enum PadButtons
{
    None = 0,
    South = 1, East = 2, West = 4, North = 8,
    LeftShoulder = 16, RightShoulder = 32, LeftTrigger = 64, RightTrigger = 128,
    Menu = 256, View = 512, LeftStick = 1024, RightStick = 2048,
    Up = 4096, Down = 8192, Left = 16384, Right = 32768,
}

/// <summary>One controller. Sticks are 0 inside their dead zone.</summary>
public readonly record struct PadState(
    string Name, PadButtons Held, PadButtons Pressed, PadButtons Released, Vector2 LeftStick, Vector2 RightStick)
{
    /// <summary>On some pads the right button is called A, and the lower one B.</summary>
    public bool HasAOnTheRight { get; init; }
}
