namespace Zyrel.Engine;

/// <summary>The picture that the player sees.</summary>
public static class Screen
{
    /// <summary>Size in pixels.</summary>
    public static int Width { get; internal set; } = 1280;
    public static int Height { get; internal set; } = 720;

    internal static void Draw() { }
    internal static void TellFinished() { }
}
