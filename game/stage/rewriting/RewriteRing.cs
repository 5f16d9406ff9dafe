namespace Zyrel;

/// <summary>Closes round what is held down.</summary>
public sealed class RewriteRing : Graphic
{
    /// <summary>Cut from paper, it has corners.</summary>
    private const int Corners = 18;

    /// <summary>How far it is closed, from 0 to 1.</summary>
    [Runtime]
    public float Part
    {
        get;
        set
        {
            field = value;
            MarkMeshStale();
        }
    }

    public float width = 9;

    public override Texture? Texture => null;

    protected override void Build(Mesh mesh)
    {
        var (radius, count) = (Rect.Area.Size.X / 2, Corners * Part);
        for (var i = 0; i < count; i++)
        {
            var (begin, end) = (PointAt(i), Vector2.Lerp(PointAt(i), PointAt(i + 1), Math.Min(1, count - i)));
            var corners = mesh.Add(4);
            (corners[0], corners[1], corners[2], corners[3]) = (At(begin * (radius - width)), At(begin * radius), At(end * radius), At(end * (radius - width)));
        }

        Vertex At(Vector2 point) => new() { Position = new(point + Rect.Area.Center, 0), Color = Color32.White };
    }

    private static Vector2 PointAt(int corner)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * corner / Corners);
        return new(sin, cos);
    }
}
