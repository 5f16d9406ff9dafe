namespace Zyrel.Engine;

/// <summary>An upright rectangle by its lower left corner and size.</summary>
public readonly record struct Area(Vector2 Min, Vector2 Size)
{
    public Area(float x, float y, float width, float height) : this(new(x, y), new(width, height)) { }

    /// <summary>All of a picture, when parts of it are counted from 0 to 1.</summary>
    public static readonly Area Whole = new(0, 0, 1, 1);

    public Vector2 Max => Min + Size;
    public Vector2 Center => Min + Size / 2;

    public bool IsEmpty => Size.X <= 0 || Size.Y <= 0;

    public bool Contains(Vector2 point) =>
        point.X >= Min.X && point.Y >= Min.Y && point.X < Max.X && point.Y < Max.Y;

    /// <summary>The part that both cover; empty when they do not touch.</summary>
    public Area Intersect(Area other)
    {
        var min = Vector2.Max(Min, other.Min);
        return new(min, Vector2.Max(Vector2.Min(Max, other.Max) - min, Vector2.Zero));
    }
}
