using Silk.NET.OpenGL;

namespace Zyrel.Engine;

/// <summary>What stands still in a scene. Things that lie one right over the other are painted once, and shown as one picture until one of them moves.</summary>
/// <remarks>For machines without a graphics card: there a room costs more than all that moves in it.</remarks>
internal sealed class StillLife : IDisposable
{
    /// <summary>Frames for which a thing has to stand still.</summary>
    private const int Patience = 30;

    /// <summary>Frames from one picture to the next, so that none of them comes late.</summary>
    private const int Pause = 6;

    /// <summary>Screens full that a new picture has to save.</summary>
    private const float Smallest = 0.08f;

    /// <summary>How many times more it has to show than those that it replaces: some things only rest for a moment.</summary>
    private const float MuchMore = 1.5f;

    private readonly List<Part> parts = [];
    private readonly Stack<Target> unused = [];
    private long openedIn;
    private (Matrix4x4, Area) lastView;
    private long viewSince;

    private sealed record Part(WorldGraphic[] Things, Target Picture, float Size, long Since);

    /// <summary>Called before all that is in sight is painted, back to front.</summary>
    public void Look(List<WorldGraphic> inSight, Painter painter, in View view)
    {
        if (openedIn == 0) openedIn = Frame.Number;
        if ((view.Matrix, view.Frame) != lastView)
        {
            (lastView, viewSince) = ((view.Matrix, view.Frame), Frame.Number);
            foreach (var part in parts) unused.Push(part.Picture);
            parts.Clear();
            // From now on they know whether they change.
            foreach (var thing in inSight) _ = thing.StillSince;
        }
        else if (Frame.Number == openedIn + 1)
        {
            // What moves in a scene does so from the start, and while it opens nobody minds a long frame.
            while (PaintNext(inSight, painter, view, since: openedIn)) { }
        }
        else if (Frame.Number % Pause == 0 && viewSince <= Frame.Number - Patience) PaintNext(inSight, painter, view, since: Frame.Number - Patience);
    }

    /// <summary>Draws what comes next if there is a picture of it; answers how many things that were.</summary>
    public int Draw(List<WorldGraphic> inSight, int next, Painter painter)
    {
        if (Find(inSight, next) is not { } part) return 0;
        painter.DrawScreen(part.Picture.Texture);
        return part.Things.Length;
    }

    public void Dispose()
    {
        foreach (var part in parts) part.Picture.Dispose();
        foreach (var picture in unused) picture.Dispose();
        parts.Clear();
        unused.Clear();
    }

    /// <summary>Looks for things that have stood still since a frame, and paints the first of which there is no good picture yet; false if there are none.</summary>
    private bool PaintNext(List<WorldGraphic> inSight, Painter painter, in View view, long since)
    {
        for (int start = 0, end = 0; start < inSight.Count; start = ++end)
        {
            var (all, known) = (0f, 0f);
            for (; end < inSight.Count && StandsStill(inSight[end], since); end++)
            {
                var size = Camera.PartInSight(inSight[end], view, view.Frame).Size / view.Frame.Size;
                all += size.X * size.Y;
                known += Find(inSight, end)?.Size ?? 0;
            }
            if (all - known < Smallest || all < known * MuchMore) continue;
            LeavePicturesOf(inSight[start..end]);
            parts.Add(new([.. inSight[start..end]], Paint(inSight[start..end], painter, view.Frame.Size), all, since));
            return true;
        }
        return false;
    }

    private void LeavePicturesOf(List<WorldGraphic> things)
    {
        foreach (var part in parts.FindAll(part => part.Things.Intersect(things).Any()))
        {
            unused.Push(part.Picture);
            parts.Remove(part);
        }
    }

    private Target Paint(List<WorldGraphic> things, Painter painter, Vector2 size)
    {
        // New memory is slow, so that of old pictures is used again.
        while (unused.TryPeek(out var old) && old.Texture.Size != size) unused.Pop().Dispose();
        var picture = unused.TryPop(out var known) ? known : new(Texture.ForDrawing((int)size.X, (int)size.Y, isSmooth: false));
        painter.PaintApart(picture, things);
        using var pixels = new Pixels(picture.Width, picture.Height);
        picture.Read(pixels.All, PixelFormat.Bgra);
        picture.Texture.Cover = new(picture.Width, picture.Height, pixels.All);
        return picture;
    }

    /// <summary>The picture of what comes next, if all that is on it still looks the same.</summary>
    private Part? Find(List<WorldGraphic> inSight, int next)
    {
        foreach (var part in parts)
            if (part.Things[0] == inSight[next] && IsAsPainted(part, inSight, next)) return part;
        return null;
    }

    private static bool IsAsPainted(Part part, List<WorldGraphic> inSight, int start)
    {
        var things = part.Things;
        if (start + things.Length > inSight.Count) return false;
        for (var i = 0; i < things.Length; i++)
            if (inSight[start + i] != things[i] || !StandsStill(things[i], part.Since)) return false;
        return true;
    }

    private static bool StandsStill(WorldGraphic thing, long since) =>
        thing.Masking == Masking.None && thing.Texture?.Cover is not null && thing.StillSince <= since;
}
