using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Zyrel.Engine;

/// <summary>A piece of a collider in the world: the hull of a few points, rounded off. Boxes, balls and capsules are all of this kind.</summary>
internal sealed class Solid : ISupportMappable
{
    private Vector3[] points = [];
    private float rounding;

    public Bounds Bounds { get; private set; }
    public ReadOnlySpan<Vector3> Points => points;
    public float Rounding => rounding;

    /// <summary>Places the solid anew; nothing is allocated while the number of points stays.</summary>
    public void Place(ReadOnlySpan<Vector3> local, float radius, in Matrix4x4 world)
    {
        if (points.Length != local.Length) points = new Vector3[local.Length];
        for (var i = 0; i < local.Length; i++) points[i] = Vector3.Transform(local[i], world);
        rounding = radius * LargestScale(world);
        Bounds = Bounds.Of(points).Grown(rounding);
    }

    public bool Touches(Solid other) =>
        Bounds.Touches(other.Bounds) && NarrowPhase.Overlap(this, other, JQuaternion.Identity, JVector.Zero);

    /// <summary>The nearest point of the solid; the point itself when it lies inside.</summary>
    public Vector3 ClosestPoint(Vector3 point)
    {
        var probe = new Probe(point);
        return NarrowPhase.Distance(this, probe, JQuaternion.Identity, JVector.Zero, out var own, out _, out _, out _)
            ? new(own.X, own.Y, own.Z)
            : point;
    }

    /// <summary>How far along a ray enters, and the way the surface looks there.</summary>
    public bool IsHit(Ray ray, out float distance, out Vector3 normal)
    {
        var isHit = NarrowPhase.RayCast(this, Read(ray.Origin), Read(ray.Direction), out distance, out var surface);
        normal = new(surface.X, surface.Y, surface.Z);
        return isHit;
    }

    public void SupportMap(in JVector direction, out JVector result)
    {
        var way = new Vector3(direction.X, direction.Y, direction.Z);
        var farthest = points[0];
        var reach = Vector3.Dot(farthest, way);
        foreach (var point in points)
            if (Vector3.Dot(point, way) is var next && next > reach) (farthest, reach) = (point, next);
        if (rounding > 0 && way.LengthSquared() is > 0 and var length) farthest += way * (rounding / MathF.Sqrt(length));
        result = new(farthest.X, farthest.Y, farthest.Z);
    }

    public void GetCenter(out JVector center)
    {
        var sum = Vector3.Zero;
        foreach (var point in points) sum += point;
        sum /= points.Length;
        center = new(sum.X, sum.Y, sum.Z);
    }

    private static JVector Read(Vector3 vector) => new(vector.X, vector.Y, vector.Z);

    private static float LargestScale(in Matrix4x4 world) => MathF.Sqrt(Math.Max(
        Vector3.TransformNormal(Vector3.UnitX, world).LengthSquared(), Math.Max(
        Vector3.TransformNormal(Vector3.UnitY, world).LengthSquared(),
        Vector3.TransformNormal(Vector3.UnitZ, world).LengthSquared())));

    /// <summary>A single point, to measure from.</summary>
    private readonly struct Probe(Vector3 point) : ISupportMappable
    {
        public void SupportMap(in JVector direction, out JVector result) => GetCenter(out result);
        public void GetCenter(out JVector center) => center = new(point.X, point.Y, point.Z);
    }
}
