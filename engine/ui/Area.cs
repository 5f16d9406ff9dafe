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

    /// <summary>Puts what is left of one of these areas about a hole in its place: up to four others, at the end.</summary>
    public static void CutOut(List<Area> areas, int index, Area hole)
    {
        var area = areas[index];
        hole = hole.Intersect(area);
        if (hole.IsEmpty) return;
        areas.RemoveAt(index);
        Add(area.Min, new(area.Max.X, hole.Min.Y));
        Add(new(area.Min.X, hole.Max.Y), area.Max);
        Add(new(area.Min.X, hole.Min.Y), new(hole.Min.X, hole.Max.Y));
        Add(new(hole.Max.X, hole.Min.Y), new(area.Max.X, hole.Max.Y));

        void Add(Vector2 min, Vector2 max)
        {
            var rest = new Area(min, max - min);
            if (!rest.IsEmpty) areas.Add(rest);
        }
    }
}
