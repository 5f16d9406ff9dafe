namespace Zyrel;

/// <summary>Things that are used again instead of being made anew. It never lets go of one.</summary>
public sealed class ObjectPooler<T> where T : class
{
    private readonly List<T> instances = [];
    private Func<T>? spawner;
    private Action<T>? recycler;

    public void InitDelegates(Func<T> spawner, Action<T>? recycler) => (this.spawner, this.recycler) = (spawner, recycler);

    /// <summary>The first thing that may be used again, or a new one.</summary>
    public T? GetObjectInstance(Predicate<T>? identifier, bool spawnIfNotFound)
    {
        var found = identifier is null ? instances.FirstOrDefault() : instances.Find(identifier);
        if (found is null && spawnIfNotFound && spawner is not null) instances.Add(found = spawner());
        return found;
    }

    public void RecycleObjectInstance(T instance) => recycler?.Invoke(instance);

    public void RecycleAll()
    {
        foreach (var instance in instances) recycler?.Invoke(instance);
    }

    public int GetPoolIndex(T instance) => instances.IndexOf(instance);

    /// <summary>Forgets all things, which live on.</summary>
    public void Clear(Action<T>? clear = null)
    {
        if (clear is not null) instances.ForEach(clear);
        instances.Clear();
    }
}
