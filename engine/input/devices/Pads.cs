using SDL;
using static SDL.SDL3;

namespace Zyrel.Engine;

internal sealed unsafe class Pads
{
    /// <summary>How far a stick may stand off its middle and still count as left alone.</summary>
    private const float DeadZone = 0.3f;
    private const float TriggerPoint = 0.5f;

    private readonly List<Pad> pads = [];

    private sealed class Pad
    {
        public SDL_JoystickID Id;
        public SDL_Gamepad* Device;
        public string Name = "";
        public bool HasAOnTheRight;
        public PadButtons Held, Pressed, Released;
        public Vector2 Left, Right;
    }

    public IReadOnlyList<PadState> States =>
        pads.Count == 0 ? [] : [.. pads.Select(static pad =>
            new PadState(pad.Name, pad.Held | pad.Pressed, pad.Pressed, pad.Released, Calm(pad.Left), Calm(pad.Right)) { HasAOnTheRight = pad.HasAOnTheRight })];

    public void Take(in SDL_Event news)
    {
        switch (news.Type)
        {
            case SDL_EventType.SDL_EVENT_GAMEPAD_ADDED:
                Add(news.gdevice.which);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_REMOVED when Find(news.gdevice.which) is { } pad:
                SDL_CloseGamepad(pad.Device);
                pads.Remove(pad);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_DOWN or SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_UP
                when Find(news.gbutton.which) is { } pad:
                Press(pad, Read((SDL_GamepadButton)news.gbutton.button), news.gbutton.down);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_AXIS_MOTION when Find(news.gaxis.which) is { } pad:
                Move(pad, (SDL_GamepadAxis)news.gaxis.axis, Math.Clamp(news.gaxis.value / 32767f, -1, 1));
                break;
        }
    }

    public void EndFrame()
    {
        foreach (var pad in pads) pad.Pressed = pad.Released = default;
    }

    /// <summary>A stick's place without its dead zone: it begins at 0 where that ends.</summary>
    internal static Vector2 Calm(Vector2 stick)
    {
        var length = stick.Length();
        return length <= DeadZone ? default : stick / length * Math.Min(1, (length - DeadZone) / (1 - DeadZone));
    }

    private void Add(SDL_JoystickID id)
    {
        if (Find(id) is not null) return;
        var device = SDL_OpenGamepad(id);
        if (device == null) Log.Warning($"Pads: one cannot be used ({SDL_GetError()})");
        else pads.Add(new()
        {
            Id = id,
            Device = device,
            Name = SDL_GetGamepadName(device) ?? "",
            HasAOnTheRight = SDL_GetGamepadButtonLabel(device, SDL_GamepadButton.SDL_GAMEPAD_BUTTON_EAST) == SDL_GamepadButtonLabel.SDL_GAMEPAD_BUTTON_LABEL_A,
        });
    }

    private Pad? Find(SDL_JoystickID id) => pads.Find(pad => pad.Id == id);

    private static void Press(Pad pad, PadButtons button, bool isDown)
    {
        if (isDown == pad.Held.HasFlag(button)) return;
        pad.Held ^= button;
        if (isDown) pad.Pressed |= button;
        else pad.Released |= button;
    }

    private static void Move(Pad pad, SDL_GamepadAxis axis, float value)
    {
        switch (axis)
        {
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTX: pad.Left.X = value; break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTY: pad.Left.Y = -value; break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHTX: pad.Right.X = value; break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHTY: pad.Right.Y = -value; break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFT_TRIGGER: Press(pad, PadButtons.LeftTrigger, value > TriggerPoint); break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHT_TRIGGER: Press(pad, PadButtons.RightTrigger, value > TriggerPoint); break;
        }
    }

    private static PadButtons Read(SDL_GamepadButton button) => button switch
    {
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_SOUTH => PadButtons.South,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_EAST => PadButtons.East,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_WEST => PadButtons.West,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_NORTH => PadButtons.North,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_BACK => PadButtons.View,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_START => PadButtons.Menu,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_LEFT_STICK => PadButtons.LeftStick,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_RIGHT_STICK => PadButtons.RightStick,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_LEFT_SHOULDER => PadButtons.LeftShoulder,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_RIGHT_SHOULDER => PadButtons.RightShoulder,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_UP => PadButtons.Up,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_DOWN => PadButtons.Down,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_LEFT => PadButtons.Left,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_RIGHT => PadButtons.Right,
        _ => PadButtons.None,
    };
}
