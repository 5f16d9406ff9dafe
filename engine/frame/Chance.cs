namespace Zyrel.Engine;

/// <summary>All luck in the game. With the same seed the same things happen.</summary>
public static class Chance
{
    private static Random source = new();

    public static void Seed(int seed) => source = new(seed);

    /// <summary>From 0 up to, but never, 1.</summary>
    public static float Part() => source.NextSingle();

    public static float Between(float from, float to) => from + (to - from) * source.NextSingle();

    /// <summary>A whole number from 0 up to, but never, the limit.</summary>
    public static int Below(int limit) => source.Next(limit);
}
