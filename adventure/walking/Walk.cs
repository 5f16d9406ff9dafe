namespace Zyrel.Adventure;

/// <summary>How a walk ended. Blocked means as near as one can get.</summary>
public enum WalkEnd { NotYet, Arrived, Blocked, OutOfTime, Interrupted }

/// <summary>A walk under way, which a routine can wait for.</summary>
public sealed class Walk(Character walker) : IPending
{
    public WalkEnd End { get; private set; }

    /// <summary>Nobody waits for somebody hidden, who only sets out when they are shown.</summary>
    public bool IsDone => End != WalkEnd.NotYet || !walker.IsActive;

    internal void Finish(WalkEnd end) => End = end;
}
