namespace Zyrel;

/// <summary>A value that is worked out when somebody first asks.</summary>
public sealed class CachedValue<T>(Func<T> fetcher)
{
    private T cachedValue = default!;
    private bool init;

    public T Value
    {
        get
        {
            if (!init) Refresh();
            return cachedValue;
        }
    }

    public T ValueRefreshed
    {
        get
        {
            Refresh();
            return cachedValue;
        }
    }

    public void Refresh() => (cachedValue, init) = (fetcher(), true);
}
