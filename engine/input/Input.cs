namespace Zyrel.Engine;

/// <summary>What the player does in this frame.</summary>
public static class Input
{
    private static readonly HashSet<long> dropped = [];

    public static InputFrame Current { get; private set; } = InputFrame.Empty;

    /// <summary>Raised in every frame before anything acts on the input.</summary>
    public static event Action? Taken;

    /// <summary>For a finger that means nothing: until it is lifted, nobody hears of it any more, and it clicks nothing.</summary>
    public static void Drop(long finger)
    {
        dropped.Add(finger);
        Current = Current with { Touches = [.. Current.Touches.Where(touch => touch.Id != finger)] };
    }

    internal static void Take(InputFrame frame)
    {
        Current = frame;
        if (dropped.Count > 0)
        {
            // The next finger may get the same number, and be there before a slow frame has told that this one is lifted.
            Current = frame with { Touches = [.. frame.Touches.Where(static touch => touch.Phase == TouchPhase.Began || !dropped.Contains(touch.Id))] };
            dropped.IntersectWith(frame.Touches.Where(static touch => touch.Phase is TouchPhase.Moved or TouchPhase.Resting).Select(static touch => touch.Id));
        }
        Taken?.Invoke();
    }
}
