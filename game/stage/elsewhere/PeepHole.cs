namespace Zyrel;

/// <summary>Shows the middle of a texture through a hole that somebody has cut with scissors: nearly round.</summary>
public sealed class PeepHole : Graphic
{
    /// <summary>An even number, since every quad takes up two of the edges between them.</summary>
    private const int Corners = 22;

    private Texture? picture;

    [Runtime] public Texture? Picture { get => picture.Alive(); set => Set(ref picture, value); }

    public override Texture? Texture => Picture;

    protected override void Build(Mesh mesh)
    {
        if (Picture is not { } seen) return;
        var (middle, radius) = (Rect.Area.Center, Rect.Area.Size.Y / 2);
        for (var i = 0; i < Corners; i += 2)
        {
            var corners = mesh.Add(4);
            (corners[0], corners[1], corners[2], corners[3]) = (At(Vector2.Zero), At(PointAt(i)), At(PointAt(i + 1)), At(PointAt(i + 2)));
        }

        // As much of the texture as is as wide as it is high.
        Vertex At(Vector2 point) => new()
        {
            Position = new(middle + point * radius, 0), Color = Color32.White,
            UV = new(0.5f + point.X * seen.Height / seen.Width / 2, 0.5f + point.Y / 2),
        };
    }

    private static Vector2 PointAt(int corner)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * corner / Corners);
        return new(sin, cos);
    }
}
