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
}

/// <summary>Asks the player what to do next.</summary>
public static class PlayerInput
{
    private static Vector3? clicked;

    public static IPlayerControl Control { get; set; } = new PlainControl();

    /// <summary>Says that somebody else has made use of the click, so that nobody walks because of it.</summary>
    public static void ResetClick() => clicked = null;

    /// <summary>The place clicked in the last frame, once. Whatever was used by that click has had its turn by now.</summary>
    internal static Vector3? TakeClick()
    {
        var place = clicked;
        clicked = Control.IsClicked ? Floor.At(Control.Pointer) : null;
        return place;
    }
}
