namespace Zyrel.Engine;

/// <summary>One of the layers on which a figure plays clips. Higher tracks win where two move the same bone.</summary>
public sealed class Track
{
    private readonly Queue<Cue> queue = [];
    private float told;

    internal Track(int number) => Number = number;

    public int Number { get; }

    /// <summary>What plays now; null for nothing.</summary>
    public FigureClip? Clip { get; private set; }
    public bool Loops { get; private set; }

    /// <summary>Seconds into the clip; may be set.</summary>
    public float Time { get; set; }
    public float Speed { get; set; } = 1;

    internal ClipLine[] Lines => Clip is null ? [] : Clip.Lines;

    /// <summary>Keeps a clip for after the present one, or after one turn of it when it loops.</summary>
    internal void Add(Cue cue) => queue.Enqueue(cue);
    internal void ClearQueue() => queue.Clear();

    internal void Begin(Cue cue) => (Clip, Loops, Time, Speed, told) = (cue.Clip, cue.Loops, 0, 1, -1);

    /// <summary>Goes on by a time, or by a way in clips that walk. Gives what should play instead once the clip is over.</summary>
    internal Cue? Advance(float elapsed, float way, Action<string>? tell)
    {
        if (Clip is not { } clip) return null;
        Time += clip.Stride > 0 ? way / clip.Stride * clip.Seconds : elapsed * Speed;
        Tell(clip, tell);
        if (Clip != clip || Time < clip.Seconds) return null;
        if (queue.TryDequeue(out var next)) return next;
        // The lowest track stays in its last pose; a gesture on a higher one is over.
        if (!Loops && Number > 0) return new(null, false, Puppet.UsualBlend);
        Time = Loops && clip.Seconds > 0 ? Time % clip.Seconds : clip.Seconds;
        told = Time;
        return null;
    }

    private void Tell(FigureClip clip, Action<string>? tell)
    {
        var (from, to) = (told, Time);
        told = to;
        foreach (var (time, name) in clip.Events)
            if (time > from && time <= to || Loops && time + clip.Seconds <= to) tell?.Invoke(name);
    }
}

/// <summary>A clip to be played, or null for none, and how it is taken up.</summary>
internal readonly record struct Cue(FigureClip? Clip, bool Loops, float Blend);
