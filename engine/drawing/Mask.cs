namespace Zyrel.Engine;

/// <summary>How masks cut somebody off.</summary>
public enum Masking { None, VisibleInside, VisibleOutside }

/// <summary>A rectangle of the stage, its middle at the object's place: a doorway to be seen through, or a wall to vanish behind.</summary>
/// <remarks>It only cuts what has a <see cref="WorldGraphic.Masking"/>.</remarks>
public sealed class Mask : Component
{
    private static readonly List<Mask> all = [];
    private static readonly List<Area> parts = [];

    public Vector2 Size = Vector2.One;

    /// <summary>The parts of the picture in which somebody can be seen.</summary>
    internal static IReadOnlyList<Area> Cut(Area frame, View view, Masking masking)
    {
        Scenes.FindAll(all);
        parts.Clear();
        if (masking == Masking.VisibleOutside) parts.Add(frame);
        foreach (var mask in all)
        {
            var hole = mask.On(view).Intersect(frame);
            if (hole.IsEmpty) continue;
            if (masking == Masking.VisibleInside) parts.Add(hole);
            else
                for (var i = parts.Count - 1; i >= 0; i--) Area.CutOut(parts, i, hole);
        }
        return parts;
    }

    private Area On(View view)
    {
        var (one, other) = (view.ToScreen(Transform.ToWorld(new(-Size / 2, 0))), view.ToScreen(Transform.ToWorld(new(Size / 2, 0))));
        if (one.Z <= 0 || other.Z <= 0) return default;
        var (low, high) = (new Vector2(one.X, one.Y), new Vector2(other.X, other.Y));
        return new(Vector2.Min(low, high), Vector2.Abs(high - low));
    }
}
