namespace Zyrel.Tests;

/// <summary>For what a player may do in whatever order.</summary>
public static class Orders
{
    public static IEnumerable<int[]> Of(int[] things) => things.Length < 2 ? [things] :
        from first in things
        from rest in Of([.. things.Where(thing => thing != first)])
        select (int[])[first, .. rest];
}
