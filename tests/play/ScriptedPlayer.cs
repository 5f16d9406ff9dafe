using System.Collections.Concurrent;

namespace Zyrel.Play;

/// <summary>The scripted player. As the parent it reads scripts; as the child it is the game with somebody at the controls.</summary>
internal static class ScriptedPlayer
{
    private static int Main(string[] arguments)
    {
        if (arguments is ["--game", .. var options]) return Actor.Run(options);
        if (arguments is ["--saving", var folder]) return PowerCuts.Save(folder);

        // Beside the game that is played: another copy of the house may be tested at the same time.
        var pictures = Path.GetFullPath(Take(ref arguments, "--pictures") ?? Path.Combine(AppContext.BaseDirectory, "pictures"));
        var showWindow = arguments.Contains("--window");
        var keepsLines = arguments.Contains("--lines");
        var failed = 0;
        // The long ones begin first, or the last of them would keep everybody waiting.
        var scripts = arguments.Where(static argument => argument is not ("--window" or "--lines")).OrderByDescending(CountSteps).ToList();
        // With a window there is something to watch, so one game after the other.
        var atOnce = showWindow ? 1 : Environment.ProcessorCount;
        // Each takes the next script when it is through with one; usually they would take several at a time, and the last of them long.
        Parallel.ForEach(Partitioner.Create(scripts, EnumerablePartitionerOptions.NoBuffering), new ParallelOptions { MaxDegreeOfParallelism = atOnce }, script =>
        {
            // Many call their first picture "opening".
            var album = scripts.Count == 1 ? pictures : Path.Combine(pictures, Path.GetFileNameWithoutExtension(script));
            Directory.CreateDirectory(album);
            using var director = new Director(album, showWindow, keepsLines);
            var trouble = director.Play(script);
            Console.WriteLine(trouble is null ? $"passed {script}" : $"FAILED {trouble}");
            if (trouble is not null) Interlocked.Increment(ref failed);
        });
        Console.WriteLine($"{scripts.Count - failed} passed, {failed} failed");
        return failed == 0 && scripts.Count > 0 ? 0 : 1;
    }

    /// <summary>Whoever plays a script says what it lacks.</summary>
    private static int CountSteps(string script)
    {
        try
        {
            return Step.ReadAll(script).Count;
        }
        catch (IOException)
        {
            return 0;
        }
    }

    private static string? Take(ref string[] arguments, string name)
    {
        var place = Array.IndexOf(arguments, name);
        if (place < 0 || place + 1 == arguments.Length) return null;
        var value = arguments[place + 1];
        arguments = [.. arguments[..place], .. arguments[(place + 2)..]];
        return value;
    }
}
