namespace Zyrel;

/// <summary>A thread between two things on a page, with a knot at either end. It hangs a little.</summary>
public sealed class RedThread : Graphic
{
    private const int Pieces = 24;

    /// <summary>How far it hangs down, as a share of its length.</summary>
    private const float Slack = 0.06f;

    /// <summary>How far it swings aside at most to go around words, and in what steps.</summary>
    private const float WidestBend = 0.6f;
    private const float BendStep = 0.02f;
    private const float KnotSize = 9;

    private Vector2 from;
    private Vector2 to;
    private float bend;

    public float width = 3;

    public override Texture? Texture => null;

    /// <summary>Ties it from the right edge of one thing to the left edge of another; both hang on a panel as large as that of the thread.</summary>
    /// <param name="words">What it must not run through, as long as there is a way around.</param>
    public void Tie(Rectangle one, Rectangle other, IReadOnlyCollection<Area> words)
    {
        (from, to) = (one.Anchored + new Vector2(one.Width / 2, 0), other.Anchored - new Vector2(other.Width / 2, 0));
        for (bend = 0; Crosses(words) && Math.Abs(bend) < WidestBend;) bend = bend > 0 ? -bend : BendStep - bend;
        if (Crosses(words)) bend = 0;
        MarkMeshStale();
    }

    protected override void Build(Mesh mesh)
    {
        for (var i = 0; i < Pieces; i++) AddPiece(mesh, At((float)i / Pieces), At((i + 1f) / Pieces), width);
        AddPiece(mesh, from - new Vector2(KnotSize / 2, 0), from + new Vector2(KnotSize / 2, 0), KnotSize);
        AddPiece(mesh, to - new Vector2(KnotSize / 2, 0), to + new Vector2(KnotSize / 2, 0), KnotSize);
    }

    private bool Crosses(IReadOnlyCollection<Area> words) =>
        Enumerable.Range(0, Pieces * 4).Any(step => At(step / (Pieces * 4f)) is var point && words.Any(area => area.Contains(point)));

    private Vector2 At(float part)
    {
        var (way, swing) = (to - from, 4 * part * (1 - part));
        return from + part * way + swing * (bend * new Vector2(-way.Y, way.X) - new Vector2(0, Slack * way.Length()));
    }

    private static void AddPiece(Mesh mesh, Vector2 begin, Vector2 end, float width)
    {
        var way = Vector2.Normalize(end - begin) * width / 2;
        var side = new Vector2(-way.Y, way.X);
        var corners = mesh.Add(4);
        (corners[0], corners[1], corners[2], corners[3]) = (Corner(begin - side), Corner(begin + side), Corner(end + side), Corner(end - side));
    }

    private static Vertex Corner(Vector2 point) => new() { Position = new(point, 0), Color = Color32.White };
}
