namespace Zyrel.Engine;

/// <summary>Where a ray met a collider.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance);

/// <summary>Answers what stands where. Triggers count like everything else that has a collider and is switched on.</summary>
/// <remarks>
/// Each question takes a mask of layers, and if wanted a test that leaves single colliders out;
/// as a static function it costs nothing.
/// </remarks>
public static class Space
{
    public const int AllLayers = -1;

    /// <summary>What lies less far apart lies in one plane. Rounding alone would bring now one and now the other to the front.</summary>
    private const float Thinnest = 0.001f;

    private static readonly List<Collider> all = [];

    /// <summary>As a list, since going through an interface costs memory each time.</summary>
    internal static List<Collider> All => all;

    /// <summary>Fills the buffer with colliders within a radius and says how many it found; the rest is left out.</summary>
    public static int Near(
        Vector3 center, float radius, Span<Collider> found, int layers = AllLayers, Func<Collider, bool>? takes = null)
    {
        var reach = new Bounds(center, center).Grown(radius);
        var count = 0;
        foreach (var collider in all)
        {
            if (count == found.Length) break;
            if (!IsMeant(collider, layers, takes) || !collider.Bounds.Touches(reach)) continue;
            if (Vector3.DistanceSquared(collider.ClosestPoint(center), center) <= radius * radius) found[count++] = collider;
        }
        return count;
    }

    /// <summary>All colliders within a radius, in a list of their own.</summary>
    public static List<Collider> Near(
        Vector3 center, float radius, int layers = AllLayers, Func<Collider, bool>? takes = null)
    {
        var found = new Collider[all.Count];
        return [.. found.AsSpan(0, Near(center, radius, found, layers, takes))];
    }

    /// <summary>The first thing a ray meets, and the smallest of several in one plane; null when it flies on.</summary>
    public static RayHit? Hit(Ray ray, float length = float.MaxValue, int layers = AllLayers, Func<Collider, bool>? takes = null)
    {
        RayHit? nearest = null;
        foreach (var collider in all)
        {
            if (!IsMeant(collider, layers, takes) || Meet(collider, ray, nearest?.Distance + Thinnest ?? length) is not { } hit) continue;
            if (nearest is not { } other || IsBefore(hit, other)) nearest = hit;
        }
        return nearest;
    }

    /// <summary>What is larger can be met beside the smaller one. Of equals the older one stays.</summary>
    private static bool IsBefore(RayHit hit, RayHit other) =>
        hit.Distance < other.Distance - Thinnest || hit.Collider.Length < other.Collider.Length - Thinnest;

    /// <summary>Fills the buffer with what a ray passes through, in no particular order.</summary>
    public static int Hits(
        Ray ray, float length, Span<RayHit> hits, int layers = AllLayers, Func<Collider, bool>? takes = null)
    {
        var count = 0;
        foreach (var collider in all)
        {
            if (count == hits.Length) break;
            if (IsMeant(collider, layers, takes) && Meet(collider, ray, length) is { } hit) hits[count++] = hit;
        }
        return count;
    }

    internal static void Add(Collider collider) => all.Add(collider);
    internal static void Remove(Collider collider) => all.Remove(collider);

    private static bool IsMeant(Collider collider, int layers, Func<Collider, bool>? takes) =>
        collider.IsActive && (layers == AllLayers || (Layers.Bit(collider.Object.Layer) & layers) != 0) && takes?.Invoke(collider) != false;

    private static RayHit? Meet(Collider collider, Ray ray, float length)
    {
        RayHit? nearest = null;
        if (!collider.Bounds.IsCrossed(ray, length)) return nearest;
        foreach (var solid in collider.Solids)
        {
            if (!solid.IsHit(ray, out var distance, out var normal) || distance > length) continue;
            length = distance;
            nearest = new(collider, ray.At(distance), normal, distance);
        }
        return nearest;
    }
}
