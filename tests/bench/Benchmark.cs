using System.Diagnostics;

namespace Zyrel.Benchmarks;

/// <summary>One line of the report: what is measured, and how many milliseconds it may take at most.</summary>
/// <remarks><paramref name="Prepare"/> sets everything up and answers with the work itself, which can be done again and again.</remarks>
internal sealed record Benchmark(string Name, double Limit, Func<Action> Prepare, int Runs = 300)
{
    public static TimeSpan ProcessorTime() => Environment.CpuUsage.TotalTime;

    /// <summary>What is counted; the time on the wall if not given.</summary>
    public Func<TimeSpan> Clock { get; init; } = static () => Stopwatch.GetElapsedTime(0);

    /// <summary>Measures and prints one line; false when it took too long.</summary>
    public bool Measure()
    {
        var work = Prepare();
        // The first runs compile the code, and then compile it better.
        for (var i = 0; i < Runs; i++) work();
        Thread.Sleep(200);
        for (var i = 0; i < Runs; i++) work();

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
        var median = times[Runs / 2];
        Console.WriteLine($"{Name,-32} {median,9:0.000} ms   limit {Limit,6:0.###} ms   {allocated,8} bytes{(median > Limit ? "   TOO SLOW" : "")}");
        return median <= Limit;
    }
}
