using System.Collections.Concurrent;

namespace Zyrel.Engine;

/// <summary>All assets that were ever asked for: one object for each key and type.</summary>
public static class Assets
{
    private static readonly ConcurrentDictionary<(Type, string), Asset> known = new();

    /// <summary>The asset with this key, loaded or not. Whoever shows it has to <see cref="Asset.Take"/> it.</summary>
    public static T Get<T>(string key) where T : Asset => (T)Get(typeof(T), key);

    public static Asset Get(Type type, string key) =>
        known.GetOrAdd((type, key), static name => (Asset)Activator.CreateInstance(name.Item1, name.Item2)!);
}
