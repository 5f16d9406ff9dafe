namespace Zyrel.Engine;

/// <summary>Names for groups of objects that rays, volumes and cameras take or leave.</summary>
public static class Layers
{
    public const string Default = "Default";

    private static readonly Dictionary<string, int> bits = new() { [Default] = 1 };

    /// <summary>The mask that takes any of the named layers.</summary>
    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names) mask |= Bit(name);
        return mask;
    }

    public static int Bit(string name)
    {
        if (bits.TryGetValue(name, out var bit)) return bit;
        if (bits.Count == 31)
        {
            Log.Error($"Layers: no room for \"{name}\"; it counts as {Default}");
            return bits[Default];
        }
        return bits[name] = 1 << bits.Count;
    }
}
