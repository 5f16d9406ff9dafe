namespace Zyrel;

/// <summary>A dictionary that also finds the key of a value, and keeps its keys in the order in which they came.</summary>
public sealed class DuoDictionary<TKey, TValue> where TKey : notnull
{
    private readonly OrderedDictionary<TKey, TValue> pairs = [];

    public void Set(TKey key, TValue value) => pairs[key] = value;
    public TValue? GetValue(TKey key) => pairs.GetValueOrDefault(key);
    public TKey? GetKey(TValue value) => pairs.FirstOrDefault(pair => EqualityComparer<TValue>.Default.Equals(pair.Value, value)).Key;
    public bool ContainsKey(TKey key) => pairs.ContainsKey(key);
    public bool ContainsValue(TValue value) => pairs.ContainsValue(value);
    public void Remove(TKey key) => pairs.Remove(key);
    public void Clear() => pairs.Clear();
    public IEnumerable<TKey> EnumerateKeys() => pairs.Keys;
}
