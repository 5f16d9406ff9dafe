using System.Collections;

namespace Zyrel;

/// <summary>Keeps at most one run of an animation going: a new one stops the one before.</summary>
public sealed class RoutineStub
{
    private Routine? running;

    public void Start(IEnumerator routine, Component runner)
    {
        Stop(runner);
        var started = runner.Start(routine);
        // In its first step it may have been over, or have started its successor.
        if (running is { IsRunning: true }) runner.Stop(started);
        else if (started.IsRunning) running = started;
    }

    public void Stop(Component runner)
    {
        runner.Stop(running);
        running = null;
    }
}
