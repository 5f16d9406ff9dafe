using Clipper2Lib;

namespace Zyrel.Engine;

/// <summary>A connected part of a walkable floor: one outline and the holes in it.</summary>
internal sealed class Island
{
    /// <summary>Sight reaches this much farther than feet, so that a way along a wall does not get stuck on it.</summary>
    public const float Slack = 0.005f;

    private readonly Vector2[][] edges;
    private readonly Vector2[][] walls;

    /// <summary>Where a way may bend; the last two places are kept for its end and its start.</summary>
    private readonly Vector2[] corners;
    private readonly float[] lengths;
    private readonly int[] previous;
    private readonly bool[] isDone;
    private readonly List<Vector2> way = [];

    public Island(PathsD outlines)
    {
        edges = Read(outlines);
        walls = Read(Outlines.Grow(outlines, Slack));
        corners = [.. edges.SelectMany(Bends), default, default];
        lengths = new float[corners.Length];
        previous = new int[corners.Length];
        isDone = new bool[corners.Length];
    }

    /// <summary>The point itself, or the nearest one on the rim.</summary>
    public Vector2 Nearest(Vector2 point)
    {
        var isInside = false;
        var (nearest, least) = (point, float.MaxValue);
        foreach (var ring in edges)
            for (int i = 0, last = ring.Length - 1; i < ring.Length; last = i++)
            {
                var (a, b) = (ring[last], ring[i]);
                if (a.Y > point.Y != b.Y > point.Y && point.X < a.X + (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y)) isInside = !isInside;
                var onEdge = a + (b - a) * Math.Clamp(Vector2.Dot(point - a, b - a) / Vector2.DistanceSquared(a, b), 0, 1);
                var distance = Vector2.DistanceSquared(onEdge, point);
                if (distance < least) (nearest, least) = (onEdge, distance);
            }
        return isInside ? point : nearest;
    }

    /// <summary>The shortest way between two points of the island: from bend to bend, each in sight of the last.</summary>
    public List<Vector2> FindPath(Vector2 from, Vector2 to)
    {
        var (end, start) = (corners.Length - 2, corners.Length - 1);
        (corners[end], corners[start]) = (to, from);
        Array.Fill(lengths, float.MaxValue);
        Array.Clear(isDone);
        lengths[start] = 0;
        for (var here = start; here != end && here >= 0; here = NextBest(to))
        {
            isDone[here] = true;
            for (var next = 0; next < corners.Length; next++)
            {
                var length = lengths[here] + Vector2.Distance(corners[here], corners[next]);
                if (isDone[next] || length >= lengths[next] || !IsInSight(corners[here], corners[next])) continue;
                (lengths[next], previous[next]) = (length, here);
            }
        }
        way.Clear();
        if (lengths[end] == float.MaxValue) return way;
        for (var corner = end; corner != start; corner = previous[corner]) way.Add(corners[corner]);
        way.Reverse();
        return way;
    }

    /// <summary>The corner that promises the shortest way, counting the rest as the gull flies.</summary>
    private int NextBest(Vector2 goal)
    {
        var (best, least) = (-1, float.MaxValue);
        for (var i = 0; i < corners.Length; i++)
        {
            if (isDone[i] || lengths[i] == float.MaxValue) continue;
            var length = lengths[i] + Vector2.Distance(corners[i], goal);
            if (length < least) (best, least) = (i, length);
        }
        return best;
    }

    private bool IsInSight(Vector2 from, Vector2 to)
    {
        foreach (var ring in walls)
            for (int i = 0, last = ring.Length - 1; i < ring.Length; last = i++)
                if (IsLeft(from, to, ring[last]) != IsLeft(from, to, ring[i]) &&
                    IsLeft(ring[last], ring[i], from) != IsLeft(ring[last], ring[i], to)) return false;
        return true;
    }

    private static bool IsLeft(Vector2 from, Vector2 to, Vector2 point) =>
        (to.X - from.X) * (point.Y - from.Y) > (to.Y - from.Y) * (point.X - from.X);

    /// <summary>The floor lies left of every outline, so a way bends only where the outline turns right.</summary>
    private static IEnumerable<Vector2> Bends(Vector2[] ring)
    {
        for (var i = 0; i < ring.Length; i++)
            if (!IsLeft(ring[i], ring[(i + 1) % ring.Length], ring[(i + ring.Length - 1) % ring.Length]))
                yield return ring[i];
    }

    private static Vector2[][] Read(PathsD outlines) => [.. outlines.Select(path => path.Select(Outlines.At).ToArray())];
}
