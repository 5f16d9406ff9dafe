namespace Zyrel;

/// <remarks>Here a key or a pad button becomes a button of the game.</remarks>
public static partial class ZyrelInput
{
    /// <summary>The keys of each button. Several buttons may share one: Escape goes back, and opens the menu where there is no way back.</summary>
    private static readonly Dictionary<InputButton, KeySet> KeyboardMap = new()
    {
        [InputButton.Confirm] = Keys(Key.Space, Key.Enter),
        [InputButton.Cancel] = Keys(Key.Escape, Key.X, Key.C),
        [InputButton.Switch] = Keys(Key.Tab),
        [InputButton.SwitchL] = Keys(Key.Q),
        [InputButton.SwitchR] = Keys(Key.E),
        [InputButton.FastForward] = Keys(Key.LeftShift, Key.RightShift),
        [InputButton.Menu] = Keys(Key.Escape),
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

    private static Dictionary<ControllerButton, PadButtons> ControllerMap =>
        ControllerType == ZyrelControllerType.JoyCon ? joyCon : xbox;

    internal static KeySet Keys(params ReadOnlySpan<Key> keys)
    {
        var set = new KeySet();
        foreach (var key in keys) set = set.With(key);
        return set;
    }
}
