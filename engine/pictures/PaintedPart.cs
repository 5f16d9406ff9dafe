namespace Zyrel.Engine;

/// <summary>Something painted on the drawing of a stage, by the name of its group: "scenes/boathouse#clock". Only its place is wanted, not its picture.</summary>
public sealed class PaintedPart(string key) : Asset(key)
{
    /// <summary>Pixels for one unit of the drawing while looking for its edges.</summary>
    private const float Detail = 0.25f;

    /// <summary>Where it is seen, counted from the middle of its room.</summary>
    public Vector3 LowerLeft { get; private set; }
    public Vector3 UpperRight { get; private set; }

    public override bool Exists => Drawing.Exists(Key);

    protected override string Folder => "art";

    protected override void Load()
    {
        try
        {
            var drawing = Drawing.Read(Key);
            var (width, height) = ((int)MathF.Ceiling(drawing.Size.X * Detail), (int)MathF.Ceiling(drawing.Size.Y * Detail));
            using var pixels = drawing.Paint(width, height);
            var (low, high) = FindInk(pixels.All, width);
            var corner = drawing.Spot - drawing.Size * new Vector2(drawing.Pivot.X, 1 - drawing.Pivot.Y);
            var parallax = drawing.Parallax ?? 1;
            LowerLeft = HomeView.ToWorld(corner + new Vector2(low.X, height - low.Y) / Detail, parallax);
            UpperRight = HomeView.ToWorld(corner + new Vector2(high.X, height - high.Y) / Detail, parallax);
        }
        catch (Exception error)
        {
            Log.Warning($"{Place}: {error.Message}");
        }
    }

    protected override void Unload() { }

    /// <summary>The corners of all that is not empty. The first row is the lowest.</summary>
    private static (Vector2 Low, Vector2 High) FindInk(ReadOnlySpan<byte> pixels, int width)
    {
        var (low, high) = (new Vector2(float.MaxValue), Vector2.Zero);
        for (var i = 0; i < pixels.Length / 4; i++)
        {
            if (pixels[i * 4 + 3] < 32) continue;
            var pixel = new Vector2(i % width, i / width);
            (low, high) = (Vector2.Min(low, pixel), Vector2.Max(high, pixel + Vector2.One));
        }
        return high == Vector2.Zero ? throw new InvalidDataException("there is nothing to be seen") : (low, high);
    }
}
