namespace Zyrel.Engine;

/// <summary>What the player does in this frame.</summary>
public static class Input
{
    public static InputFrame Current { get; private set; } = InputFrame.Empty;

    /// <summary>Raised in every frame before anything acts on the input.</summary>
    public static event Action? Taken;

    internal static void Take(InputFrame frame)
    {
        Current = frame;
        Taken?.Invoke();
    }
}
