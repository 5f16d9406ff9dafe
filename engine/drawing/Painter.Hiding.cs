namespace Zyrel.Engine;

public sealed partial class Painter
{
    private readonly Hiding hiding = new();
    private readonly List<Area> seen = [];
    private readonly Mesh shown = new();

    /// <summary>Takes over, of all that was collected, what nothing solid will be painted over.</summary>
    private void LeaveOutHidden()
    {
        hiding.Clear();
        for (var i = 0; i < batches.Count; i++)
        {
            if (!batches[i].IsSolid) continue;
            for (var start = batches[i].Start; start < End(i, collected); start += 4)
                if (CanCut(collected.Vertices.Slice(start, 4), out var area))
                    hiding.Add(start, batches[i].Clip is { } clip ? area.Intersect(clip) : area);
        }

        shown.Clear();
        for (var i = 0; i < batches.Count; i++)
        {
            var (batch, end) = (batches[i], End(i, collected));
            batches[i] = batch with { Start = shown.Count };
            for (var start = batch.Start; start < end; start += 4)
                ShowRest(start, mayCut: batch.Material is null);
        }
    }

    private int End(int batch, Mesh mesh) => batch + 1 < batches.Count ? batches[batch + 1].Start : mesh.Count;

    private void ShowRest(int start, bool mayCut)
    {
        var quad = collected.Vertices.Slice(start, 4);
        mayCut &= CanCut(quad, out var area);
        // One quad that reaches far beyond the screen makes drivers without a graphics card slow with all that are drawn with it.
        var inSight = area.Intersect(view.Frame);
        if (inSight.IsEmpty) return;
        hiding.Find(start, mayCut ? inSight : area, mayCut, seen);
        foreach (var part in seen)
            if (part == area) quad.CopyTo(shown.Add(4));
            else Cut(quad, area, part, shown.Add(4));
    }
}
