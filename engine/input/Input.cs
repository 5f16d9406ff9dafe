namespace Zyrel.Engine;

/// <summary>What the player does in this frame.</summary>
public static class Input
{
    public static InputFrame Current { get; internal set; } = InputFrame.Empty;
}
