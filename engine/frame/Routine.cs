using System.Collections;

namespace Zyrel.Engine;

/// <summary>A running story told step by step, hosted by a component.</summary>
public sealed class Routine : IPending
{
    private readonly Component host;
    private readonly List<IEnumerator> calls = [];
    private IPending? pending;
    private double due;
    private bool isRealTime;
    private long begunFrame;

    internal Routine(Component host, IEnumerator steps)
    {
        this.host = host;
        calls.Add(steps);
    }

    /// <summary>Tells whether there is more to come. A stored routine is often over before it is stored.</summary>
    public bool IsRunning { get; private set; }
    public bool IsDone => !IsRunning;

    internal Resting Resting { get; private set; }
    internal bool WaitsForAnother => pending is Routine;

    internal void Begin()
    {
        IsRunning = true;
        Step();
    }

    internal void End()
    {
        if (!IsRunning) return;
        IsRunning = false;
        host.Forget(this);
    }

    internal void Resume()
    {
        if (begunFrame == Frame.Number && Resting == Resting.UntilTime) return;
        if (pending is { IsDone: false }) return;
        if (due > (isRealTime ? Clock.RealTime : Clock.Time)) return;
        Step();
    }

    /// <summary>Goes on until something has to be waited for. An iterator that ends hands back to its caller at once.</summary>
    private void Step()
    {
        pending = null;
        due = 0;
        Resting = Resting.UntilTime;
        begunFrame = Frame.Number;
        while (IsRunning)
        {
            bool hasMore;
            try
            {
                hasMore = calls[^1].MoveNext();
            }
            catch (Exception error)
            {
                Log.Error($"{host}: {error}", host);
                End();
                return;
            }
            if (!hasMore)
            {
                calls.RemoveAt(calls.Count - 1);
                if (calls.Count == 0) End();
            }
            else if (calls[^1].Current is IEnumerator inner) calls.Add(inner);
            else if (!Rest(calls[^1].Current)) return;
        }
    }

    /// <summary>Notes what to wait for; true when there is nothing to wait for after all.</summary>
    private bool Rest(object? reason)
    {
        switch (reason)
        {
            case null:
                return false;
            case Wait wait:
                Resting = wait.Resting;
                isRealTime = wait.IsReal;
                if (wait.Seconds > 0) due = (isRealTime ? Clock.RealTime : Clock.Time) + wait.Seconds;
                return false;
            case IPending other:
                pending = other;
                return other.IsDone;
            default:
                Log.Error($"{host}: a routine cannot wait for {reason}", host);
                return false;
        }
    }
}
