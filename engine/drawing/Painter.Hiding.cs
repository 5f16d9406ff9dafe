namespace Zyrel.Engine;

public sealed partial class Painter
{
    private readonly Hiding hiding = new();
    private readonly List<Area> seen = [];
    private readonly Mesh shown = new();

    /// <summary>Takes over, of all that was collected, what nothing solid will be painted over.</summary>
    private void LeaveOutHidden(in View view)
    {
        hiding.Clear();
        for (var i = 0; i < batches.Count; i++)
        {
            if (!batches[i].IsSolid) continue;
            for (var start = batches[i].Start; start < End(i, collected); start += 4)
                if (IsUpright(collected.Vertices.Slice(start, 4), view, out var area))
                    hiding.Add(start, batches[i].Clip is { } clip ? area.Intersect(clip) : area);
        }

        shown.Clear();
        for (var i = 0; i < batches.Count; i++)
        {
            var (batch, end) = (batches[i], End(i, collected));
            batches[i] = batch with { Start = shown.Count };
            for (var start = batch.Start; start < end; start += 4)
                ShowRest(start, view, mayCut: batch.Material is null);
        }
    }

    private int End(int batch, Mesh mesh) => batch + 1 < batches.Count ? batches[batch + 1].Start : mesh.Count;

    private void ShowRest(int start, in View view, bool mayCut)
    {
        var quad = collected.Vertices.Slice(start, 4);
        mayCut &= IsUpright(quad, view, out var area);
        seen.Clear();
        hiding.Find(start, area, mayCut, seen);
        foreach (var part in seen)
            if (part == area) quad.CopyTo(shown.Add(4));
            else CutOut(quad, new((part.Min - area.Min) / area.Size, part.Size / area.Size), shown.Add(4));
    }

    /// <summary>Finds where a quad appears. Only one of a single colour with edges along the rows and columns of the screen can be cut without a gap.</summary>
    private static bool IsUpright(ReadOnlySpan<Vertex> quad, in View view, out Area area)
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
        return min.Z > 0 && min.Z == max.Z && HasOneColor(quad)
            && places[0] == min && places[2] == max && places[1].X == min.X && places[3].Y == min.Y;
    }

    /// <summary>Fills the corners of a part, counted from 0 to 1, of an upright quad.</summary>
    private static void CutOut(ReadOnlySpan<Vertex> quad, Area part, Span<Vertex> corners)
    {
        var (low, up, right) = (quad[0], quad[1], quad[3]);
        for (var i = 0; i < 4; i++)
        {
            var x = i < 2 ? part.Min.X : part.Max.X;
            var y = i is 0 or 3 ? part.Min.Y : part.Max.Y;
            corners[i] = low with
            {
                Position = low.Position + (right.Position - low.Position) * x + (up.Position - low.Position) * y,
                UV = low.UV + (right.UV - low.UV) * x + (up.UV - low.UV) * y,
            };
        }
    }
}
