using System.Collections;

namespace Zyrel.Engine;

/// <summary>All running routines, oldest first.</summary>
public static class Routines
{
    private const int MostDrained = 10_000;
    private static readonly List<Routine> all = [];

    /// <summary>True while <see cref="Drain"/> runs something to its end: loops that wait for the player leave on it.</summary>
    public static bool Skipping { get; private set; }

    /// <summary>Takes all steps of an iterator at once, whatever it waits for; nested ones too if asked.</summary>
    public static void Drain(IEnumerator steps, bool nested = true)
    {
        var wasSkipping = Skipping;
        Skipping = true;
        var left = MostDrained;
        try
        {
            Drain(steps, nested, ref left);
        }
        finally
        {
            Skipping = wasSkipping;
        }
        if (left <= 0) Log.Error($"Routines: {steps} did not end within {MostDrained} steps");
    }

    private static void Drain(IEnumerator steps, bool nested, ref int left)
    {
        while (left-- > 0 && steps.MoveNext())
            if (nested && steps.Current is IEnumerator inner) Drain(inner, nested, ref left);
    }

    internal static void Begin(Routine routine)
    {
        all.Add(routine);
        routine.Begin();
    }

    internal static void Resume(Resting resting)
    {
        var count = all.Count;
        for (var i = 0; i < count; i++)
            if (all[i].IsRunning && all[i].Resting == resting) all[i].Resume();
        // Who waited for one that has just ended goes on in the same frame. It is the older of the two.
        for (var i = all.Count - 1; i >= 0; i--)
            if (all[i] is { IsRunning: true, WaitsForAnother: true }) all[i].Resume();
        all.RemoveAll(static routine => !routine.IsRunning);
    }
}
