namespace Zyrel.Engine;

/// <summary>A picture as it was drawn a moment ago, without the grain of the paper. It is gone after the callback that gets it.</summary>
public sealed class Snapshot
{
    private readonly Target? picture;

    internal Snapshot(Target? source) =>
        picture = source is null ? null : new(source.Copy(0, 0, source.Width, source.Height));

    public Vector2 Size => picture?.Texture.Size ?? Screen.Size;

    /// <summary>A texture of its own with a part of the picture, in pixels; whoever asks for it has to dispose it.</summary>
    public Texture Copy(Area part)
    {
        var (min, max) = (Vector2.Clamp(part.Min, Vector2.Zero, Size - Vector2.One), Vector2.Clamp(part.Max, Vector2.One, Size));
        var (x, y) = ((int)min.X, (int)min.Y);
        var (width, height) = (Math.Max(1, (int)max.X - x), Math.Max(1, (int)max.Y - y));
        return picture?.Copy(x, y, width, height) ?? new Texture(width, height);
    }

    /// <summary>Writes the whole picture into a PNG file.</summary>
    public void Save(string file) => picture?.Save(file);

    internal void Forget() => picture?.Dispose();
}

/// <summary>Those who wait for a picture. Each one gets the next frame that nobody before them has taken.</summary>
internal sealed class SnapshotQueue
{
    private static readonly List<(Action<Snapshot> Callback, Snapshot Snapshot)> taken = [];
    private readonly Queue<Action<Snapshot>> waiting = new();

    public bool IsWanted => waiting.Count > 0;

    public void Add(Action<Snapshot> callback) => waiting.Enqueue(callback);

    /// <summary>Keeps the picture as it is now for whoever is first in the queue.</summary>
    public void Take(Target? picture)
    {
        if (IsWanted) taken.Add((waiting.Dequeue(), new(picture)));
    }

    /// <summary>Hands over what was taken in this frame, now that its drawing is over.</summary>
    public static void HandOver()
    {
        for (var i = 0; i < taken.Count; i++)
        {
            Guard.Run(taken[i].Snapshot, taken[i].Callback);
            taken[i].Snapshot.Forget();
        }
        taken.Clear();
    }
}
