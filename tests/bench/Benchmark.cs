using System.Diagnostics;

namespace Zyrel.Benchmarks;

/// <summary>One line of the report: what is measured, and how many milliseconds it may take at most.</summary>
/// <remarks><paramref name="Prepare"/> sets everything up and answers with the work itself, which can be done again and again.</remarks>
internal sealed record Benchmark(string Name, double Limit, Func<Action> Prepare, int Runs = 300)
{
    /// <summary>Code that runs often is compiled better and better, but beside the game and in its own time, however few runs are counted.</summary>
    private static readonly TimeSpan warmUp = TimeSpan.FromSeconds(8);

    public static TimeSpan ProcessorTime() => Environment.CpuUsage.TotalTime;

    /// <summary>What is counted; the time on the wall if not given.</summary>
    public Func<TimeSpan> Clock { get; init; } = static () => Stopwatch.GetElapsedTime(0);

    /// <summary>The part of the runs that has to keep within the limit. At 0.98 nobody can hide the work of five frames in one.</summary>
    public double Share { get; init; } = 0.5;

    /// <summary>Measures and prints one line; false when it took too long.</summary>
    public bool Measure()
    {
        var work = Prepare();
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < warmUp;) work();

        var times = new double[Runs];
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Runs; i++)
        {
            var start = Clock();
            work();
            times[i] = (Clock() - start).TotalMilliseconds;
        }
        allocated = (GC.GetAllocatedBytesForCurrentThread() - allocated) / Runs;
        Array.Sort(times);
        var figure = times[(int)(Runs * Share)];
        Console.WriteLine($"{Name,-32} {figure,9:0.000} ms   limit {Limit,6:0.###} ms   {allocated,8} bytes{(figure > Limit ? "   TOO SLOW" : "")}");
        return figure <= Limit;
    }
}
