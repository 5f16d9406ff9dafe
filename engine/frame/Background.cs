using System.Collections.Concurrent;

namespace Zyrel.Engine;

/// <summary>Work beside the game, whose results arrive between two frames. Any thread may ask for it.</summary>
public static class Background
{
    private static readonly ConcurrentQueue<Action> arrived = new();
    private static readonly List<Task> running = [];

    /// <summary>Calls back on the main thread, at the start of a later frame. Any thread may ask.</summary>
    public static void Post(Action action) => arrived.Enqueue(action);

    /// <summary>Works on another thread, then hands the result over on the main thread.</summary>
    public static Task Run<T>(Func<T> work, Action<T> done)
    {
        var task = Task.Run(() =>
        {
            try
            {
                var result = work();
                Post(() => done(result));
            }
            catch (Exception error)
            {
                Post(() => Log.Error($"Background: {error}"));
            }
        });
        lock (running) running.Add(task);
        return task;
    }

    /// <summary>Lets awaited tasks go on where the game runs.</summary>
    public static void AdoptThread() => SynchronizationContext.SetSynchronizationContext(new MainThread());

    internal static void Deliver()
    {
        // With a fixed clock a frame must not depend on how fast a disk or another core is.
        while (StillRunning() is { } tasks && Clock.FixedStep is not null) Task.WaitAll(tasks);
        for (var count = arrived.Count; count > 0 && arrived.TryDequeue(out var action); count--)
            Guard.Run(action, static action => action());
    }

    private static Task[]? StillRunning()
    {
        lock (running)
        {
            running.RemoveAll(static task => task.IsCompleted);
            return running.Count == 0 ? null : [.. running];
        }
    }

    private sealed class MainThread : SynchronizationContext
    {
        public override void Post(SendOrPostCallback callback, object? state) => Background.Post(() => callback(state));
    }
}
