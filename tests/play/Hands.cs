namespace Zyrel.Play;

/// <summary>The hands of the player: what they hold and press becomes the input of the next frame.</summary>
internal sealed class Hands
{
    private InputFrame last = InputFrame.Empty;
    private KeySet keys;
    private MouseButtons buttons;
    private PadButtons pad;
    private Vector2 stick;
    private Vector2 mouse;
    private Vector2 wheel;
    private Vector2? finger;
    private long fingerId = 1;

    /// <summary>"keys", "mouse", "pad" or "touch": what the player plays with.</summary>
    public string Device { get; set; } = "mouse";

    public Vector2 Mouse
    {
        get => mouse;
        set => mouse = value;
    }

    /// <summary>Holds or lets go a key by its name, or a pad button by "pad:South".</summary>
    public void Hold(string name, bool isHeld)
    {
        if (name.StartsWith("pad:"))
        {
            var button = Enum.Parse<PadButtons>(PadNames.GetValueOrDefault(name[4..], name[4..]), ignoreCase: true);
            pad = isHeld ? pad | button : pad & ~button;
        }
        else
        {
            var key = Enum.Parse<Key>(KeyNames.GetValueOrDefault(name, name), ignoreCase: true);
            keys = isHeld ? keys.With(key) : keys.Without(key);
        }
    }

    public void HoldMouse(MouseButtons button, bool isHeld) => buttons = isHeld ? buttons | button : buttons & ~button;
    public void Scroll(float lines) => wheel = new(0, lines);
    public void PushStick(Vector2 direction) => stick = direction;

    /// <summary>Holds the direction keys, or the stick, that lead this way along the floor.</summary>
    public void Walk(Vector2 way)
    {
        const float near = 0.15f;
        if (Device == "pad") stick = way.Length() < near ? Vector2.Zero : Vector2.Normalize(way);
        else
        {
            Hold("D", way.X > near);
            Hold("A", way.X < -near);
            Hold("W", way.Y > near);
            Hold("S", way.Y < -near);
        }
    }

    /// <summary>Puts the finger on the glass, moves it there, or lifts it.</summary>
    public void Touch(Vector2? place)
    {
        if (finger is not null && place is null) fingerId++;
        finger = place;
    }

    public void LetGo()
    {
        (keys, buttons, pad, stick) = (default, default, default, default);
        Touch(null);
    }

    /// <summary>What the devices say now, compared with the frame before.</summary>
    public InputFrame Next()
    {
        var oldKeys = last.Held.Bits;
        var oldMouse = last.Mouse.Held;
        var hasPad = Device == "pad" || pad != 0 || stick != Vector2.Zero;
        var oldPad = last.Pads.Count > 0 ? last.Pads[0].Held : PadButtons.None;
        last = new InputFrame
        {
            Held = keys,
            Pressed = new(keys.Bits & ~oldKeys),
            Repeated = new(keys.Bits & ~oldKeys),
            Released = new(oldKeys & ~keys.Bits),
            HasTouchScreen = Device == "touch",
            Touches = NextTouches(),
            Pads = hasPad ? [new PadState("Scripted pad", pad, pad & ~oldPad, oldPad & ~pad, stick, Vector2.Zero)] : [],
            Mouse = new MouseState
            {
                // A mouse that was in use lies where it was left while fingers play.
                IsPresent = Device != "touch" || mouse != Vector2.Zero,
                Position = mouse,
                Wheel = wheel,
                Held = buttons,
                Pressed = buttons & ~oldMouse,
                Released = oldMouse & ~buttons,
            },
        };
        wheel = default;
        return last;
    }

    private IReadOnlyList<Touch> NextTouches()
    {
        var old = last.Touches.Count > 0 && last.Touches[0].Phase != TouchPhase.Ended ? last.Touches[0] : (Touch?)null;
        if (finger is not { } place) return old is { } lifted ? [lifted with { Phase = TouchPhase.Ended }] : [];
        var phase = old is null ? TouchPhase.Began : old.Value.Position == place ? TouchPhase.Resting : TouchPhase.Moved;
        return [new Touch(fingerId, place, phase)];
    }

    private static readonly Dictionary<string, string> PadNames = new()
    {
        ["A"] = "South", ["B"] = "East", ["X"] = "West", ["Y"] = "North",
        ["L"] = "LeftShoulder", ["R"] = "RightShoulder",
    };

    private static readonly Dictionary<string, string> KeyNames = new() { ["Esc"] = "Escape", ["/"] = "Slash", ["Shift"] = "LeftShift", ["1"] = "D1", ["2"] = "D2", ["3"] = "D3" };
}
