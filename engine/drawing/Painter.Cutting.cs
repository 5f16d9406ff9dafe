namespace Zyrel.Engine;

public sealed partial class Painter
{
    private readonly Mesh cut = new();

    /// <summary>Collects of each quad first what hides all behind it, then what does not, and nothing where the picture is empty.</summary>
    private void DrawParts(ReadOnlySpan<Vertex> quads, Cover cover, Batch batch, in Matrix4x4 placement, Vector4 color)
    {
        for (var i = 0; i < quads.Length; i += 4)
        {
            var quad = quads.Slice(i, 4);
            if (!IsUpright(quad))
            {
                Add(batch, quad, placement, color);
                continue;
            }
            if (color.W >= 1 && quad[0].Color.A == 255)
                Add(batch with { IsSolid = true }, Cut(quad, cover.Solid), placement, color);
            else Add(batch, Cut(quad, cover.Solid), placement, color);
            Add(batch, Cut(quad, cover.Soft), placement, color);
        }
    }

    /// <summary>Only edges along the rows and columns of the screen meet without a gap, so nothing that is turned is cut up.</summary>
    private static bool IsUpright(in Matrix4x4 placement) => placement is { M12: 0, M13: 0, M21: 0, M23: 0 };

    private static bool IsUpright(ReadOnlySpan<Vertex> quad) =>
        quad[0].Position.X == quad[1].Position.X && quad[0].Position.Y == quad[3].Position.Y
        && quad[2].Position.X == quad[3].Position.X && quad[2].Position.Y == quad[1].Position.Y && HasOneColor(quad);

    private static bool HasOneColor(ReadOnlySpan<Vertex> quad) =>
        quad[0].Color == quad[1].Color && quad[0].Color == quad[2].Color && quad[0].Color == quad[3].Color;

    /// <summary>What a quad shows of these parts of its picture.</summary>
    private ReadOnlySpan<Vertex> Cut(ReadOnlySpan<Vertex> quad, Area[] parts)
    {
        cut.Clear();
        var (low, high) = (quad[0], quad[2]);
        var shown = new Area(low.UV, high.UV - low.UV);
        var start = new Vector2(low.Position.X, low.Position.Y);
        var scale = (new Vector2(high.Position.X, high.Position.Y) - start) / shown.Size;
        foreach (var part in parts)
        {
            var area = part.Intersect(shown);
            if (!area.IsEmpty) cut.AddQuad(new(start + (area.Min - shown.Min) * scale, area.Size * scale), area, low.Color);
        }
        return cut.Vertices;
    }
}
