namespace Zyrel.Engine;

/// <summary>The place that every stage is painted from: seen from here, it looks exactly like the drawing.</summary>
public static class HomeView
{
    /// <summary>From the eye to the stage plane z = 0.</summary>
    public const float Distance = 6.25f;

    /// <summary>The eye above the ground.</summary>
    public const float EyeHeight = 1.625f;

    /// <summary>What is seen of the stage plane.</summary>
    public const float Width = 8;
    public const float Height = 4.5f;

    /// <summary>Canvas units of a drawing for one unit of the world.</summary>
    public const float UnitsPerMetre = 240;

    public static readonly Vector3 Eye = new(0, EyeHeight, -Distance);

    /// <summary>The place in the world that a point of the drawing shows. Points are counted in canvas units from the upper left corner.</summary>
    public static Vector3 ToWorld(Vector2 point, float parallax) => new(
        (point.X - Canvas.StandardSize.X / 2) / UnitsPerMetre / parallax,
        (Canvas.StandardSize.Y / 2 - point.Y) / UnitsPerMetre / parallax + EyeHeight,
        Distance / parallax - Distance);
}
