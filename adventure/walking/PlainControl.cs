namespace Zyrel.Adventure;

/// <summary>Keys, sticks, mouse and fingers as they are, for rooms that stand alone.</summary>
internal sealed class PlainControl : IPlayerControl
{
    public Vector2 Move
    {
        get
        {
            var keys = Input.Current.Held;
            var move = new Vector2(
                Way(keys[Key.D] || keys[Key.Right], keys[Key.A] || keys[Key.Left]),
                Way(keys[Key.W] || keys[Key.Up], keys[Key.S] || keys[Key.Down]));
            for (var i = 0; i < Input.Current.Pads.Count; i++)
            {
                var pad = Input.Current.Pads[i];
                move += pad.LeftStick + new Vector2(
                    Way((pad.Held & PadButtons.Right) != 0, (pad.Held & PadButtons.Left) != 0),
                    Way((pad.Held & PadButtons.Up) != 0, (pad.Held & PadButtons.Down) != 0));
            }
            return move.LengthSquared() > 1 ? Vector2.Normalize(move) : move;
        }
    }

    public Vector2 Pointer => Finger?.Position ?? Input.Current.Mouse.Position;

    public bool IsClicked => Finger is { } finger
        ? finger.Phase == TouchPhase.Ended && !UIEvents.IsOverUI(finger.Id)
        : (Input.Current.Mouse.Released & MouseButtons.Left) != 0 && !UIEvents.IsOverUI();

    public bool IsHeld => Finger is { } finger
        ? finger.Phase != TouchPhase.Ended && !UIEvents.IsOverUI(finger.Id)
        : (Input.Current.Mouse.Held & MouseButtons.Left) != 0 && !UIEvents.IsOverUI();

    public bool IsConfirmed
    {
        get
        {
            if (IsClicked || Input.Current.Pressed[Key.Space] || Input.Current.Pressed[Key.Enter]) return true;
            for (var i = 0; i < Input.Current.Pads.Count; i++)
                if ((Input.Current.Pads[i].Pressed & PadButtons.South) != 0) return true;
            return false;
        }
    }

    private static Touch? Finger => Input.Current.Touches is { Count: > 0 } fingers ? fingers[0] : null;

    private static float Way(bool forward, bool back) => (forward ? 1 : 0) - (back ? 1 : 0);
}
