namespace Zyrel;

public static partial class ZyrelUI
{
    /// <summary>Less than this does not move a selection, and is no push. An old stick drifts less far.</summary>
    internal const float TriggerWay = 0.1f;

    /// <summary>A thumb is never quite straight: only from here on, in parts of the longer way, it means a corner.</summary>
    private const float Slant = 0.4f;

    /// <summary>Whether steering moves the character; off while it moves through a menu.</summary>
    public static bool ReceiveCharacterMoveInput { get; set; } = true;

    /// <summary>Where the player steers with any device, x to the right and y up.</summary>
    public static Vector2 GetMoveInput() => GetJoystickVector() is var stick && stick != Vector2.Zero ? stick : GetKeyboardVector();
    public static Vector2 GetCharacterMoveInput() => ReceiveCharacterMoveInput ? GetMoveInput() : Vector2.Zero;

    /// <summary>The same in whole steps: -1, 0 or 1 along each axis.</summary>
    public static Vector2 GetTriggerDirectionInput()
    {
        var move = GetMoveInput();
        var least = MathF.Max(TriggerWay, Slant * MathF.Max(MathF.Abs(move.X), MathF.Abs(move.Y)));
        return new(Step(move.X), Step(move.Y));

        float Step(float way) => MathF.Abs(way) > least ? MathF.Sign(way) : 0;
    }

    /// <summary>The same, but for the slightest push.</summary>
    public static Vector2 GetTriggerMoveInput() => GetMoveInput() is var move ? new(MathF.Sign(move.X), MathF.Sign(move.Y)) : default;

    /// <summary>Whether the player leads the character by hand.</summary>
    public static bool CheckDirectMoveVectorNotZero() => GetCharacterMoveInput() != Vector2.Zero;

    public static bool CheckAnyDirectionInput(bool horizontal, bool vertical) =>
        GetMoveInput() is var move && (horizontal && move.X != 0 || vertical && move.Y != 0);

    /// <summary>The cross comes before the stick, which may be old and never quite at rest.</summary>
    public static Vector2 GetJoystickVector()
    {
        var pads = Input.Current.Pads;
        for (var i = 0; i < pads.Count; i++)
        {
            var held = pads[i].Held;
            var cross = new Vector2(
                Way((held & PadButtons.Right) != 0, (held & PadButtons.Left) != 0),
                Way((held & PadButtons.Up) != 0, (held & PadButtons.Down) != 0));
            if (cross != Vector2.Zero) return cross;
        }
        return ZyrelInput.SteeringPad is { } place && place < pads.Count ? pads[place].LeftStick : Vector2.Zero;
    }

    public static Vector2 GetKeyboardVector()
    {
        if (UIEvents.IsTyping) return Vector2.Zero;
        var held = Input.Current.Held;
        return new(
            Way(held[Key.D] || held[Key.Right], held[Key.A] || held[Key.Left]),
            Way(held[Key.W] || held[Key.Up], held[Key.S] || held[Key.Down]));
    }

    private static float Way(bool forward, bool back) => (forward ? 1 : 0) - (back ? 1 : 0);
}
