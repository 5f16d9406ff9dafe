namespace Zyrel;

/// <summary>A thread between two things on a page, with a knot at either end. It hangs a little.</summary>
public sealed class RedThread : Graphic
{
    private const int Pieces = 14;

    /// <summary>As a share of its length.</summary>
    private const float Slack = 0.06f;
    private const float KnotSize = 9;

    private Vector2 from;
    private Vector2 to;

    public float width = 3;

    public override Texture? Texture => null;

    /// <summary>Ties it from the right edge of one thing to the left edge of another; both hang on a panel as large as that of the thread.</summary>
    public void Tie(Rectangle one, Rectangle other)
    {
        (from, to) = (one.Anchored + new Vector2(one.Width / 2, 0), other.Anchored - new Vector2(other.Width / 2, 0));
        MarkMeshStale();
    }

    protected override void Build(Mesh mesh)
    {
        for (var i = 0; i < Pieces; i++) AddPiece(mesh, At((float)i / Pieces), At((i + 1f) / Pieces), width);
        AddPiece(mesh, from - new Vector2(KnotSize / 2, 0), from + new Vector2(KnotSize / 2, 0), KnotSize);
        AddPiece(mesh, to - new Vector2(KnotSize / 2, 0), to + new Vector2(KnotSize / 2, 0), KnotSize);
    }

    private Vector2 At(float part) => Vector2.Lerp(from, to, part) - new Vector2(0, 4 * part * (1 - part) * Slack * Vector2.Distance(from, to));

    private static void AddPiece(Mesh mesh, Vector2 begin, Vector2 end, float width)
    {
        var way = Vector2.Normalize(end - begin) * width / 2;
        var side = new Vector2(-way.Y, way.X);
        var corners = mesh.Add(4);
        (corners[0], corners[1], corners[2], corners[3]) = (Corner(begin - side), Corner(begin + side), Corner(end + side), Corner(end - side));
    }

    private static Vertex Corner(Vector2 point) => new() { Position = new(point, 0), Color = Color32.White };
}
