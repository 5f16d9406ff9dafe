namespace Zyrel.Engine;

/// <summary>Something a routine can wait for.</summary>
public interface IPending
{
    bool IsDone { get; }
}

/// <summary>What a routine yields besides null, which means the next frame, and another iterator.</summary>
/// <remarks>One object serves all routines that wait equally long: the time is kept elsewhere.</remarks>
public sealed class Wait
{
    public static readonly Wait EndOfFrame = new(0, Resting.UntilEndOfFrame);
    public static readonly Wait PhysicsStep = new(0, Resting.UntilPhysics);

    private const float Shortest = 0.01f;
    private const int MostKept = 1000;
    private static readonly Dictionary<float, Wait> scaled = [];
    private static readonly Dictionary<float, Wait> real = [];

    private Wait(float seconds, Resting resting, bool isReal = false) =>
        (Seconds, Resting, IsReal) = (seconds, resting, isReal);

    public float Seconds { get; }
    internal Resting Resting { get; }
    internal bool IsReal { get; }

    /// <summary>A wait in game time; null, the next frame, when it is too short to tell.</summary>
    public static Wait? For(float seconds) => Get(scaled, seconds, false);

    /// <summary>A wait that fast-forward does not shorten.</summary>
    public static Wait? ForReal(float seconds) => Get(real, seconds, true);

    private static Wait? Get(Dictionary<float, Wait> kept, float seconds, bool isReal)
    {
        if (!(seconds >= Shortest)) return null;
        if (kept.TryGetValue(seconds, out var wait)) return wait;
        wait = new Wait(seconds, Resting.UntilTime, isReal);
        if (kept.Count < MostKept) kept[seconds] = wait;
        return wait;
    }
}

/// <summary>The step of the frame in which a resting routine goes on.</summary>
internal enum Resting { UntilTime, UntilPhysics, UntilEndOfFrame }
