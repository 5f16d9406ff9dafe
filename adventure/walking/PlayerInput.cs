namespace Zyrel.Adventure;

/// <summary>What the player wants, whatever device says it. The game puts its own answer here.</summary>
public interface IPlayerControl
{
    /// <summary>Where to walk: x to the right, y away from the viewer, at most 1 long.</summary>
    Vector2 Move { get; }

    /// <summary>Where the player points, in pixels from the lower left.</summary>
    Vector2 Pointer { get; }

    /// <summary>True in the frame in which a button or finger that went down on the scene comes up.</summary>
    bool IsClicked { get; }

    /// <summary>True while that button or finger is down.</summary>
    bool IsHeld { get; }

    /// <summary>True in the frame in which the player asks to go on.</summary>
    bool IsConfirmed { get; }
}

public enum PointerState { Normal, SingleClick, HeldDown }
public enum DragState { None, Inventory }

/// <summary>Asks the player what to do next.</summary>
public static class PlayerInput
{
    private static long lastFrame;
    private static Vector3? clicked;
    private static PointerState pointer;
    private static DragState drag;
    private static Vector2 pressedAt;

    public static IPlayerControl Control { get; set; } = new PlainControl();

    /// <summary>Whether items are carried to their use by dragging.</summary>
    public static bool DragsItems { get; set; } = true;

    public static PointerState PointerState
    {
        get
        {
            Refresh();
            return pointer;
        }
    }

    /// <summary>An item is dragged from a press with one in hand until the frame of the release, which is the one that uses it.</summary>
    public static DragState DragState
    {
        get
        {
            Refresh();
            return drag;
        }
    }

    /// <summary>Whether the pointer has gone far enough since the press for a pull, and not only a click with an unsteady hand.</summary>
    public static bool IsPulled => Vector2.Distance(pressedAt, Control.Pointer) > Screen.Height * 0.03f;

    /// <summary>Says that somebody else has made use of the click, so that nobody walks because of it.</summary>
    public static void ResetClick() => clicked = null;

    /// <summary>The place clicked in the last frame, once. Whatever was used by that click has had its turn by now.</summary>
    internal static Vector3? TakeClick()
    {
        Refresh();
        var place = clicked;
        clicked = Control.IsClicked ? Floor.At(Control.Pointer) : null;
        return place;
    }

    private static void Refresh()
    {
        if (lastFrame == Frame.Number) return;
        lastFrame = Frame.Number;
        var wasUp = pointer == PointerState.Normal;
        pointer = !Control.IsHeld ? PointerState.Normal : wasUp ? PointerState.SingleClick : PointerState.HeldDown;
        if (!wasUp) return;
        // A tap can be over within one frame.
        var isPressed = pointer == PointerState.SingleClick || Control.IsClicked;
        if (isPressed) pressedAt = Control.Pointer;
        drag = isPressed && DragsItems && Inventory.Selected is not null ? DragState.Inventory : DragState.None;
    }
}
