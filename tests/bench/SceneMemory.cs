namespace Zyrel.Benchmarks;

/// <summary>What is held on to when somebody goes in and out of a stage all evening. How much there is at all depends on the driver of the card. Only a fresh process can tell.</summary>
internal static class SceneMemory
{
    public const string Name = "memory that 80 more scenes take";
    private const int Limit = 40;

    /// <summary>Measures and prints one line; false when it is too much.</summary>
    public static bool Measure()
    {
        // The first visits fill what is kept on purpose.
        var before = HoldAfter(visits: 10);
        var megabytes = HoldAfter(visits: 40) - before;
        Console.WriteLine($"{Name,-32} {megabytes,9} MB   limit {Limit,6} MB{(megabytes > Limit ? "   TOO MUCH" : "")}");
        return megabytes <= Limit;
    }

    private static long HoldAfter(int visits)
    {
        for (var i = 0; i < visits; i++)
        {
            Stay("main");
            Stay("stage-1-1");
        }
        GC.Collect();
        return Environment.WorkingSet / 1_000_000;
    }

    private static void Stay(string scene)
    {
        var frame = DrawnFrame.Prepare(scene, 1280, 720);
        for (var i = 0; i < 10; i++) frame();
    }
}
