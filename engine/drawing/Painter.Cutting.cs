namespace Zyrel.Engine;

public sealed partial class Painter
{
    /// <summary>Pixels that a picture which is not upright has to take up before its empty parts are looked for.</summary>
    private const float LargeTurned = 100_000;

    /// <summary>Rows and columns that it is cut into.</summary>
    private const int Cells = 16;

    /// <summary>Collects of each quad first what hides all behind it, then what does not, and nothing where the picture is empty.</summary>
    private void CollectParts(ReadOnlySpan<Vertex> quads, Cover cover, Batch batch, in Matrix4x4 placement, Vector4 color)
    {
        Span<Vertex> quad = stackalloc Vertex[4];
        for (var i = 0; i < quads.Length; i += 4)
        {
            Place(quads.Slice(i, 4), quad, placement, color);
            if (CanCut(quad, out var area))
            {
                CollectParts(quad, cover.Solid, batch with { IsSolid = quad[0].Color.A == 255 });
                CollectParts(quad, cover.Soft, batch);
            }
            else if (area.Size.X * area.Size.Y >= LargeTurned && cover.Solid.Length == 0 && IsWholeSheet(quad)) CollectCells(quad, cover, batch);
            else quad.CopyTo(Collect(batch, 4));
        }
    }

    private void CollectParts(ReadOnlySpan<Vertex> quad, Area[] parts, Batch batch)
    {
        var whole = new Area(quad[0].UV, quad[2].UV - quad[0].UV);
        foreach (var part in parts)
            if (part.Intersect(whole) is { IsEmpty: false } area) Cut(quad, whole, area, Collect(batch, 4));
    }

    /// <summary>Collects what is not empty of a turned picture that hides nothing, such as a beam of light. Neighbours share their corners exactly, so no gap opens between them.</summary>
    private void CollectCells(ReadOnlySpan<Vertex> quad, Cover cover, Batch batch)
    {
        for (var i = 0; i < Cells * Cells; i++)
        {
            var place = new Vector2(i % Cells, i / Cells);
            var cell = new Area(place / Cells, new(1f / Cells));
            foreach (var part in cover.Soft)
                if (!part.Intersect(cell).IsEmpty)
                {
                    Cut(quad, new(0, 0, Cells, Cells), new(place, Vector2.One), Collect(batch, 4));
                    break;
                }
        }
    }

    /// <summary>Whether a quad shows a whole picture, neither bent nor coloured in parts.</summary>
    private static bool IsWholeSheet(ReadOnlySpan<Vertex> quad) =>
        quad[0].UV == Vector2.Zero && quad[2].UV == Vector2.One && quad[0].Color == quad[2].Color && quad[1].Color == quad[3].Color
        && Vector3.DistanceSquared(quad[0].Position + quad[2].Position, quad[1].Position + quad[3].Position) < 1e-6f;

    /// <summary>Finds where a quad appears. Only one of a single colour with edges along the rows and columns of the screen can be cut without a gap.</summary>
    private bool CanCut(ReadOnlySpan<Vertex> quad, out Area area)
    {
        Span<Vector3> places = stackalloc Vector3[4];
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        for (var i = 0; i < 4; i++)
        {
            places[i] = view.ToScreen(quad[i].Position);
            (min, max) = (Vector3.Min(min, places[i]), Vector3.Max(max, places[i]));
        }
        // What reaches behind the viewer may appear anywhere.
        area = min.Z > 0 ? new(min.X, min.Y, max.X - min.X, max.Y - min.Y) : new(new(float.MinValue), new(float.PositiveInfinity));
        return min.Z > 0 && min.Z == max.Z && places[0] == min && places[2] == max && places[1].X == min.X && places[3].Y == min.Y
            && quad[0].Color == quad[1].Color && quad[0].Color == quad[2].Color && quad[0].Color == quad[3].Color;
    }

    /// <summary>Fills the corners of a part of a quad; it does not matter what both are measured in.</summary>
    private static void Cut(ReadOnlySpan<Vertex> quad, Area whole, Area part, Span<Vertex> corners)
    {
        var (low, up, right) = (quad[0], quad[1], quad[3]);
        var (from, to) = ((part.Min - whole.Min) / whole.Size, (part.Max - whole.Min) / whole.Size);
        for (var i = 0; i < 4; i++)
        {
            var (x, y) = (i < 2 ? from.X : to.X, i is 0 or 3 ? from.Y : to.Y);
            corners[i] = low with
            {
                Position = low.Position + (right.Position - low.Position) * x + (up.Position - low.Position) * y,
                UV = low.UV + (right.UV - low.UV) * x + (up.UV - low.UV) * y,
            };
        }
    }
}
