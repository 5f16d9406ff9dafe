using Clipper2Lib;

namespace Zyrel.Engine;

/// <summary>Sums and differences of outlines drawn on the floor, as x and z.</summary>
internal static class Outlines
{
    /// <summary>Decimals kept by the library: a tenth of a millimetre, if a figure is two metres high.</summary>
    private const int Precision = 4;

    /// <summary>How far a rounded corner may stay from the true arc.</summary>
    private const double Roundness = 0.01;

    public static PathD Of(IEnumerable<Vector2> corners)
    {
        var path = new PathD(corners.Select(corner => new PointD(corner.X, corner.Y)));
        if (!Clipper.IsPositive(path)) path.Reverse();
        return path;
    }

    public static Vector2 At(PointD point) => new((float)point.x, (float)point.y);

    public static PathsD Join(PathsD outlines) => Clipper.Union(outlines, FillRule.NonZero);

    public static PathsD Without(PathsD outlines, PathsD holes) =>
        Clipper.Difference(outlines, holes, FillRule.NonZero, Precision);

    public static PathsD Grow(PathsD outlines, double by, EndType kind = EndType.Polygon) =>
        Clipper.InflatePaths(outlines, by, JoinType.Round, kind, 2, Precision, Roundness);

    /// <summary>Where the middle of a body can be, so that none of it hangs over the edge. Whoever is wider than the floor keeps to its middle.</summary>
    public static PathsD Inset(PathsD outlines, double radius)
    {
        const double least = 0.001;
        var inset = Grow(outlines, -radius);
        return inset.Count > 0 || radius < least ? inset : Inset(outlines, radius / 2);
    }

    /// <summary>What is left of outlines without some others, each connected piece with its holes.</summary>
    public static List<PathsD> Pieces(PathsD outlines, PathsD without)
    {
        var tree = new PolyTreeD();
        Clipper.BooleanOp(ClipType.Difference, outlines, without, tree, FillRule.NonZero, Precision);
        var pieces = new List<PathsD>();
        Collect(tree, pieces);
        return pieces;
    }

    public static IEnumerable<(Vector2, Vector2, Vector2)> Triangles(IReadOnlyList<Vector2> outline)
    {
        if (outline.Count < 3) yield break;
        if (Clipper.Triangulate([Of(outline)], Precision, out var triangles, true) != TriangulateResult.success)
            Log.Error($"Outlines: the outline {string.Join(" ", outline)} crosses itself");
        foreach (var triangle in triangles) yield return (At(triangle[0]), At(triangle[1]), At(triangle[2]));
    }

    /// <summary>What a solid keeps free of bodies with this radius.</summary>
    public static PathsD Footprint(Solid solid, float radius)
    {
        var corners = new List<Vector2>();
        foreach (var point in solid.Points)
            if (new Vector2(point.X, point.Z) is var corner && !corners.Contains(corner)) corners.Add(corner);
        // A post stands on a single point, a lying one on a line: neither is an outline.
        if (corners.Count < 3) return Grow([Of(corners)], solid.Rounding + radius, EndType.Round);

        corners.Sort(static (a, b) => a.X != b.X ? a.X.CompareTo(b.X) : a.Y.CompareTo(b.Y));
        var hull = new List<Vector2>();
        AddSide(hull, corners);
        corners.Reverse();
        AddSide(hull, corners);
        return Grow([Of(hull)], solid.Rounding + radius);
    }

    /// <summary>The library nests outlines in holes in outlines.</summary>
    private static void Collect(PolyPathD parent, List<PathsD> pieces)
    {
        foreach (PolyPathD outline in parent)
        {
            pieces.Add([outline.Polygon!, .. outline.Cast<PolyPathD>().Select(hole => hole.Polygon!)]);
            foreach (PolyPathD hole in outline) Collect(hole, pieces);
        }
    }

    /// <summary>Adds one side of the hull: the corners on the way that never turn right.</summary>
    private static void AddSide(List<Vector2> hull, List<Vector2> corners)
    {
        var first = hull.Count;
        foreach (var corner in corners)
        {
            while (hull.Count >= first + 2 && Turn(hull[^2], hull[^1], corner) <= 0) hull.RemoveAt(hull.Count - 1);
            hull.Add(corner);
        }
        hull.RemoveAt(hull.Count - 1);
    }

    private static float Turn(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}
