namespace Zyrel.Engine;

public sealed partial class Rectangle
{
    /// <summary>The pixel that shows a point of this rectangle; its pivot if none is given.</summary>
    public Vector2 ToScreen(Vector2 point = default)
    {
        var world = ToWorld(new(point, 0));
        if (world.Z != 0) world = Canvas.View.ToScreen(world);
        return new(world.X, world.Y);
    }

    /// <summary>The point of this rectangle that a pixel shows, counted from the pivot.</summary>
    public Vector2 FromScreen(Vector2 pixel)
    {
        ref readonly var to = ref World;
        if (to.M13 != 0 || to.M23 != 0 || to.M43 != 0)
            return Canvas.View.ToRay(pixel).Meet(Position, Forward) is { } met ? Flatten(ToLocal(met)) : nowhere;
        // What lies flat on the canvas is by far the most: two equations for two coordinates.
        var (x, y) = (pixel.X - to.M41, pixel.Y - to.M42);
        var size = to.M11 * to.M22 - to.M12 * to.M21;
        return size == 0 ? nowhere : new Vector2(x * to.M22 - y * to.M21, y * to.M11 - x * to.M12) / size;
    }

    /// <summary>Whether a pixel shows a part of this rectangle.</summary>
    public bool Covers(Vector2 pixel) => Area.Contains(FromScreen(pixel));

    /// <summary>The upright part of the screen that holds the whole rectangle, in pixels.</summary>
    public Area ScreenArea
    {
        get
        {
            var (min, max) = (Area.Min, Area.Max);
            var (a, b, c, d) = (ToScreen(min), ToScreen(max), ToScreen(new(min.X, max.Y)), ToScreen(new(max.X, min.Y)));
            var corner = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
            return new(corner, Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)) - corner);
        }
    }

    /// <summary>The value of <see cref="Anchored"/> that puts this pivot over another one, whatever canvas that is on.</summary>
    public Vector2 AnchoredOver(Rectangle other)
    {
        var pixel = other.ToScreen();
        return (Object.Parent?.Rect?.FromScreen(pixel) ?? pixel) - AnchorPoint;
    }

    private static readonly Vector2 nowhere = new(float.NaN);

    private static Vector2 Flatten(Vector3 point) => new(point.X, point.Y);
}
