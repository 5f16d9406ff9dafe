namespace Zyrel.Adventure;

/// <summary>What the player wants, whatever device says it. The game puts its own answer here.</summary>
public interface IPlayerControl
{
    /// <summary>Where to walk: x to the right, y away from the viewer, at most 1 long.</summary>
    Vector2 Move { get; }
}

/// <summary>Asks the player what to do next.</summary>
public static class PlayerInput
{
    public static IPlayerControl Control { get; set; } = new PlainControl();

    /// <summary>Keys, sticks and pointer as they are, for rooms that stand alone.</summary>
    private sealed class PlainControl : IPlayerControl
    {
        public Vector2 Move
        {
            get
            {
                var keys = Input.Current.Held;
                var move = new Vector2(
                    Way(keys[Key.D] || keys[Key.Right], keys[Key.A] || keys[Key.Left]),
                    Way(keys[Key.W] || keys[Key.Up], keys[Key.S] || keys[Key.Down]));
                foreach (var pad in Input.Current.Pads) move += pad.LeftStick;
                return move.LengthSquared() > 1 ? Vector2.Normalize(move) : move;
            }
        }

        private static float Way(bool forward, bool back) => (forward ? 1 : 0) - (back ? 1 : 0);
    }
}
