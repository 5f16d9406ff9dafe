namespace Zyrel.Engine;

public sealed class BoxCollider : Collider
{
    private Vector3 size = Vector3.One;

    public Vector3 Size { get => size; set => Set(ref size, value); }

    protected override void Shape()
    {
        var half = size / 2;
        AddSolid([
            Center + new Vector3(-half.X, -half.Y, -half.Z), Center + new Vector3(half.X, -half.Y, -half.Z),
            Center + new Vector3(-half.X, half.Y, -half.Z), Center + new Vector3(half.X, half.Y, -half.Z),
            Center + new Vector3(-half.X, -half.Y, half.Z), Center + new Vector3(half.X, -half.Y, half.Z),
            Center + new Vector3(-half.X, half.Y, half.Z), Center + half,
        ]);
    }
}

public sealed class SphereCollider : Collider
{
    private float radius = 0.5f;

    public float Radius { get => radius; set => Set(ref radius, value); }

    protected override void Shape() => AddSolid([Center], radius);
}

/// <summary>An upright post with round ends, as tall as a figure.</summary>
public sealed class CapsuleCollider : Collider
{
    private float radius = 0.25f;
    private float height = 2;

    public float Radius { get => radius; set => Set(ref radius, value); }

    /// <summary>From end to end, the round caps included.</summary>
    public float Height { get => height; set => Set(ref height, value); }

    protected override void Shape()
    {
        var reach = new Vector3(0, Math.Max(0, height / 2 - radius), 0);
        AddSolid([Center - reach, Center + reach], radius);
    }
}

/// <summary>An outline drawn on the floor and raised to a height, for volumes of any shape.</summary>
public sealed class PolygonCollider : Collider
{
    private List<Vector2> outline = [];
    private float height = 2;

    /// <summary>Corners as x and z, in either direction.</summary>
    public List<Vector2> Outline { get => outline; set => Set(ref outline, value); }
    public float Height { get => height; set => Set(ref height, value); }

    protected override void Shape()
    {
        Span<Vector3> corners = stackalloc Vector3[6];
        foreach (var (a, b, c) in Outlines.Triangles(outline))
        {
            (corners[0], corners[1], corners[2]) = (Raise(a, 0), Raise(b, 0), Raise(c, 0));
            (corners[3], corners[4], corners[5]) = (Raise(a, height), Raise(b, height), Raise(c, height));
            AddSolid(corners);
        }
    }

    private Vector3 Raise(Vector2 corner, float y) => Center + new Vector3(corner.X, y, corner.Y);
}
