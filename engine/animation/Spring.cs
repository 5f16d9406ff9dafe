namespace Zyrel.Engine;

/// <summary>Follows something that moves, quickly at first and softly at the end, and never swings past it.</summary>
public struct Spring
{
    /// <summary>Nearer than this it is there.</summary>
    private const float Near = 0.0005f;

    private Vector3 speed;

    /// <summary>The next place on the way; <paramref name="time"/> is about what the whole way takes.</summary>
    public Vector3 Follow(Vector3 place, Vector3 goal, float time)
    {
        var pull = 2 / Math.Max(time, 0.0001f);
        var delay = MathF.Exp(-pull * Clock.Delta);
        var gap = place - goal;
        var drift = (speed + pull * gap) * Clock.Delta;
        speed = (speed - pull * drift) * delay;
        var next = goal + (gap + drift) * delay;
        if (Vector3.DistanceSquared(next, goal) > Near * Near) return next;
        speed = Vector3.Zero;
        return goal;
    }

    /// <summary>Forgets where it was going.</summary>
    public void Rest() => speed = Vector3.Zero;
}
