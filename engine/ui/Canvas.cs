namespace Zyrel.Engine;

/// <summary>A sheet that UI is laid out on. Its units are those of the reference size, whatever the window's size.</summary>
public sealed class Canvas : Component
{
    public static readonly Vector2 StandardSize = new(1920, 1080);

    public Vector2 ReferenceSize { get; set; } = StandardSize;

    /// <summary>Canvases with higher numbers lie in front.</summary>
    public int Order { get; set; }

    /// <summary>Pixels for one canvas unit.</summary>
    public float Scale => Math.Min(Screen.Width / ReferenceSize.X, Screen.Height / ReferenceSize.Y);

    internal void Paint(Painter painter) => _ = painter;
}
