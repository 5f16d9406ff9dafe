using Clipper2Lib;

namespace Zyrel.Engine;

/// <summary>Where a body of a certain width can stand and how it gets from one place to another, round everything that blocks the way.</summary>
/// <remarks>Made anew only when somebody asks after a floor or an obstacle has changed.</remarks>
public sealed class WalkMap
{
    /// <summary>Farther than anything on the same floor.</summary>
    private const float FarAway = 1e8f;

    private static readonly List<WalkableArea> areas = [];
    private static readonly Dictionary<float, WalkMap> known = [];

    private static List<Storey>? storeys;

    private readonly List<(Storey Storey, Island Island)> islands = [];

    private WalkMap(float radius)
    {
        foreach (var storey in Storeys)
        {
            var blocked = new PathsD();
            foreach (var collider in Space.All)
                if (collider is { BlocksWay: true, IsActive: true })
                    foreach (var solid in collider.Solids)
                        if (storey.IsBlockedBy(solid)) blocked.AddRange(Outlines.Footprint(solid, radius));
            // Piece by piece, for a boat is narrow and the pier beside it is not.
            foreach (var piece in Outlines.Pieces(storey.Outlines, []))
                foreach (var outlines in Outlines.Pieces(Outlines.Inset(piece, radius), blocked)) islands.Add((storey, new(outlines)));
        }
    }

    /// <summary>The floors of all open scenes, highest first.</summary>
    public static IReadOnlyList<Storey> Storeys => storeys ??= Storey.Sort(areas);

    /// <summary>The floor that somebody or something at a place stands on or hangs over; null where none was drawn.</summary>
    public static Storey? StoreyUnder(Vector3 place)
    {
        var all = Storeys;
        for (var i = 0; i < all.Count; i++)
            if (all[i].IsUnder(place)) return all[i];
        return all.Count > 0 ? all[^1] : null;
    }

    /// <summary>The present map for a body; null where no floor was drawn and everybody walks as they like.</summary>
    public static WalkMap? For(float radius)
    {
        if (areas.Count == 0) return null;
        if (!known.TryGetValue(radius, out var map)) known[radius] = map = new(radius);
        return map.islands.Count > 0 ? map : null;
    }

    /// <summary>The nearest place to stand.</summary>
    public Vector3 Nearest(Vector3 point) => Put(point, IslandAt(point).Nearest(Flat(point)));

    /// <summary>Where a step ends that slides along whatever is in its way.</summary>
    public Vector3 Slide(Vector3 from, Vector3 step)
    {
        // A long step is cut up, or it would jump over a crate.
        const float longest = 0.1f;
        var island = IslandAt(from);
        var parts = Math.Max(1, (int)MathF.Ceiling(step.Length() / longest));
        var place = Flat(from);
        for (var i = 0; i < parts; i++) place = island.Nearest(place + Flat(step) / parts);
        return Put(from + step, place);
    }

    /// <summary>Lists the corners of the shortest way, its end included. False when it only leads as near as one can get.</summary>
    public bool FindPath(Vector3 from, Vector3 to, List<Vector3> points)
    {
        var island = IslandAt(from);
        var goal = island.Nearest(Flat(to));
        points.Clear();
        foreach (var corner in island.FindPath(island.Nearest(Flat(from)), goal)) points.Add(Put(from, corner));
        return Vector2.Distance(goal, Flat(to)) < Island.Slack && StoreyUnder(from) == StoreyUnder(to);
    }

    internal static void Add(WalkableArea area)
    {
        areas.Add(area);
        MarkFloorsStale();
    }

    internal static void Remove(WalkableArea area)
    {
        areas.Remove(area);
        MarkFloorsStale();
    }

    internal static void MarkStale() => known.Clear();

    internal static void MarkFloorsStale()
    {
        storeys = null;
        MarkStale();
    }

    private Island IslandAt(Vector3 point)
    {
        var storey = StoreyUnder(point);
        var (nearest, least) = (islands[0].Island, float.MaxValue);
        foreach (var (own, island) in islands)
        {
            if (islands.Count == 1) break;
            var distance = Vector2.DistanceSquared(island.Nearest(Flat(point)), Flat(point));
            // Where all of a floor is blocked, another one is better than none.
            if (own != storey) distance += FarAway;
            if (distance < least) (nearest, least) = (island, distance);
        }
        return nearest;
    }

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Z);
    private static Vector3 Put(Vector3 point, Vector2 place) => new(place.X, point.Y, place.Y);
}
