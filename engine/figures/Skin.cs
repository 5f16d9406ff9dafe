namespace Zyrel.Engine;

/// <summary>Other clothes for a figure: which parts are shown in place of which.</summary>
public sealed class Skin(string name)
{
    private readonly Dictionary<string, string?> swaps = [];

    public string Name { get; } = name;

    /// <summary>Shows another part, or none, wherever this one would be.</summary>
    public void Set(string part, string? instead) => swaps[part] = instead;

    public void Clear() => swaps.Clear();

    /// <summary>Puts another skin on top of this one.</summary>
    public void Append(Skin other)
    {
        foreach (var (part, instead) in other.swaps) swaps[part] = instead;
    }

    internal string? For(string part) => swaps.TryGetValue(part, out var instead) ? instead : part;
}
