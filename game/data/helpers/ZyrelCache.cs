using System.Diagnostics.CodeAnalysis;

namespace Zyrel;

/// <summary>Fetches a value once; what could not be fetched is asked for again.</summary>
public sealed class ZyrelCache<TKey, TValue>(ZyrelCache<TKey, TValue>.FetchDelegate fetcher) where TKey : notnull
{
    private readonly Dictionary<TKey, TValue> known = [];
    private FetchDelegate fetcher = fetcher;

    public delegate bool FetchDelegate(TKey key, [MaybeNullWhen(false)] out TValue value);

    public void SetFetchDelegate(FetchDelegate fetcher) => this.fetcher = fetcher;

    public TValue? GetValue(TKey key) => TryGetValue(key, out var value) ? value : default;

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        if (known.TryGetValue(key, out value)) return true;
        if (!fetcher(key, out value)) return false;
        known[key] = value;
        return true;
    }

    public void Clear() => known.Clear();
}
