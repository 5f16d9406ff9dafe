namespace Zyrel.Benchmarks;

/// <summary>What the whole game holds in memory after a long evening of going in and out of a stage. Only a fresh process can tell.</summary>
internal static class SceneMemory
{
    public const string Name = "memory after 100 scenes";
    private const int Limit = 350;

    /// <summary>Measures and prints one line; false when it is too much.</summary>
    public static bool Measure()
    {
        for (var i = 0; i < 50; i++)
        {
            Stay("main");
            Stay("stage-1-1");
        }
        var megabytes = Environment.WorkingSet / 1_000_000;
        Console.WriteLine($"{Name,-32} {megabytes,9} MB   limit {Limit,6} MB{(megabytes > Limit ? "   TOO MUCH" : "")}");
        return megabytes <= Limit;
    }

    private static void Stay(string scene)
    {
        var frame = DrawnFrame.Prepare(scene, 1280, 720);
        for (var i = 0; i < 10; i++) frame();
    }
}
