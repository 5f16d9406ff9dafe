namespace Zyrel.Engine;

/// <summary>An upright box around something: cheap to test before looking closer.</summary>
internal readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public static Bounds Of(ReadOnlySpan<Vector3> points)
    {
        var (min, max) = (points[0], points[0]);
        foreach (var point in points) (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
        return new(min, max);
    }

    public Bounds Grown(float by) => new(Min - new Vector3(by), Max + new Vector3(by));
    public Bounds With(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public bool Touches(Bounds other) =>
        Min.X <= other.Max.X && Max.X >= other.Min.X &&
        Min.Y <= other.Max.Y && Max.Y >= other.Min.Y &&
        Min.Z <= other.Max.Z && Max.Z >= other.Min.Z;

    /// <summary>Tells whether a ray of this length comes through.</summary>
    public bool IsCrossed(Ray ray, float length)
    {
        var (origin, direction) = ray;
        var (enter, leave) = (0f, length);
        for (var axis = 0; axis < 3; axis++)
        {
            if (direction[axis] == 0)
            {
                if (origin[axis] < Min[axis] || origin[axis] > Max[axis]) return false;
                continue;
            }
            var one = (Min[axis] - origin[axis]) / direction[axis];
            var two = (Max[axis] - origin[axis]) / direction[axis];
            enter = Math.Max(enter, Math.Min(one, two));
            leave = Math.Min(leave, Math.Max(one, two));
        }
        return enter <= leave;
    }
}
