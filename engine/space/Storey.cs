using Clipper2Lib;

namespace Zyrel.Engine;

/// <summary>All that can be walked on at one height. What stands on one floor is in nobody's way on another.</summary>
public sealed class Storey
{
    /// <summary>Pieces of floor that differ by less belong together, and feet this far below a floor still count as on it.</summary>
    private const float Step = 0.5f;

    /// <summary>What hangs higher than this is in nobody's way.</summary>
    private const float Headroom = 2;

    private readonly RectD bounds;

    private Storey(float height, PathsD outlines)
    {
        (Height, Outlines) = (height, outlines);
        bounds = Clipper.GetBounds(outlines);
    }

    public float Height { get; }

    /// <summary>Where it begins and ends, seen from the front.</summary>
    public float Nearest => (float)bounds.top;
    public float Farthest => (float)bounds.bottom;

    internal PathsD Outlines { get; }

    /// <summary>Whether a place seen from above lies on it.</summary>
    public bool Covers(Vector3 place)
    {
        var isInside = false;
        foreach (var outline in Outlines)
            if (Clipper.PointInPolygon(new(place.X, place.Z), outline) != PointInPolygonResult.IsOutside) isInside = !isInside;
        return isInside;
    }

    internal bool IsUnder(Vector3 place) =>
        Height <= place.Y + Step && place.X >= bounds.left - Step && place.X <= bounds.right + Step;

    internal bool IsBlockedBy(Solid solid) => solid.Bounds.Max.Y > Height + 0.01f && solid.Bounds.Min.Y < Height + Headroom;

    /// <summary>Puts pieces of floor together by their height, highest first.</summary>
    internal static List<Storey> Sort(IEnumerable<WalkableArea> areas)
    {
        var storeys = new List<Storey>();
        var pieces = new PathsD();
        var height = 0f;
        foreach (var area in areas.Where(area => area.IsActive).OrderByDescending(HeightOf))
        {
            if (pieces.Count > 0 && height - HeightOf(area) > Step) Finish();
            height = HeightOf(area);
            pieces.AddRange(Draw(area));
        }
        if (pieces.Count > 0) Finish();
        return storeys;

        void Finish()
        {
            storeys.Add(new(height, Engine.Outlines.Join(pieces)));
            pieces = [];
        }
    }

    private static float HeightOf(WalkableArea area) => area.Transform.Position.Y;

    private static PathsD Draw(WalkableArea area)
    {
        PathD Place(List<Vector2> corners) => Engine.Outlines.Of(corners.Select(corner =>
        {
            var place = area.Transform.ToWorld(new(corner.X, 0, corner.Y));
            return new Vector2(place.X, place.Z);
        }));
        return Engine.Outlines.Without([Place(area.Outline)], [.. area.Holes.Select(Place)]);
    }
}
