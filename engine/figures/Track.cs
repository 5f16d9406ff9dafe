namespace Zyrel.Engine;

/// <summary>One of the layers on which a figure plays clips. Higher tracks win where two move the same bone.</summary>
public sealed class Track
{
    private readonly List<(FigureClip Clip, bool Loops, float Blend)> queue = [];

    internal Track(int number) => Number = number;

    public int Number { get; }

    /// <summary>What plays now; null for nothing.</summary>
    public FigureClip? Clip { get; private set; }
    public bool Loops { get; private set; }

    /// <summary>Seconds into the clip; may be set.</summary>
    public float Time { get; set; }
    public float Speed { get; set; } = 1;

    /// <summary>Says that a clip which does not loop has come to its end.</summary>
    public bool IsDone => Clip is null || !Loops && Time >= Clip.Seconds;

    /// <summary>Plays another clip after the present one, or after one turn of it when it loops.</summary>
    internal void Add(FigureClip clip, bool loops, float blend) => queue.Add((clip, loops, blend));

    internal ClipLine[] Lines => Clip is null ? [] : Clip.Lines;

    internal void ClearQueue() => queue.Clear();

    /// <summary>Goes on by a time, and by a way for clips that walk. Returns what should play instead, if anything.</summary>
    internal bool Advance(float elapsed, float way, Action<string>? tell, out (FigureClip? Clip, bool Loops, float Blend) next)
    {
        next = default;
        if (Clip is not { } clip) return false;
        var before = Time;
        Time += clip.Stride > 0 ? way / clip.Stride * clip.Seconds : elapsed * Speed;
        if (tell is not null && clip.Events.Length > 0) Tell(clip, before, tell);
        if (Clip != clip) return false;

        if (Time < clip.Seconds) return false;
        if (queue.Count > 0)
        {
            next = queue[0];
            queue.RemoveAt(0);
            return true;
        }
        if (Loops) Time = clip.Seconds > 0 ? Time % clip.Seconds : 0;
        // The lowest track stays in its last pose; a gesture on a higher one is over.
        else return Number > 0;
        return false;
    }

    internal void Begin(FigureClip? clip, bool loops) => (Clip, Loops, Time, Speed) = (clip, loops, 0, 1);

    private void Tell(FigureClip clip, float before, Action<string> tell)
    {
        foreach (var (time, name) in clip.Events)
            if (time >= before && time < Time || Loops && time + clip.Seconds < Time) tell(name);
    }
}
