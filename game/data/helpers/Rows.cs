namespace Zyrel;

/// <summary>Looks rows up by their number or name.</summary>
internal static class Rows
{
    /// <summary>The first row that fits a key. With a static test it allocates nothing, so screens may ask in every frame.</summary>
    public static T? Find<T, TKey>(this List<T> rows, TKey key, Func<T, TKey, bool> fits) where T : class
    {
        foreach (var row in rows)
            if (fits(row, key)) return row;
        return null;
    }

    /// <summary>The same for saves, where a missing row may be added.</summary>
    public static T? Find<T, TKey>(this List<T> rows, TKey key, Func<T, TKey, bool> fits, bool autoCreate, Func<TKey, T> make) where T : class
    {
        if (rows.Find(key, fits) is { } found) return found;
        if (!autoCreate) return null;
        var row = make(key);
        rows.Add(row);
        return row;
    }
}
