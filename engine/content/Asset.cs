namespace Zyrel.Engine;

/// <summary>Something loaded from the content folder by its key. It is in memory as long as somebody uses it.</summary>
public abstract class Asset(string key)
{
    private readonly Lock loading = new();
    private int users;

    public string Key { get; } = key;

    /// <summary>Where it lies in the content folder, without the file's ending: "art/ui/pause".</summary>
    public string Place => $"{Folder}/{Key}";

    /// <summary>Whether there is a file to load.</summary>
    public virtual bool Exists => ContentFolder.Has(Place);
    public int Users => users;
    public bool IsReady { get; private set; }

    /// <summary>Counts one more user; the first one starts the loading in the background.</summary>
    public void Take()
    {
        if (Interlocked.Increment(ref users) == 1) Background.Run(Finish, static _ => { });
    }

    /// <summary>Counts one user less; the last one takes the data along. It never waits for a loading under way.</summary>
    public void Release()
    {
        if (Interlocked.Decrement(ref users) == 0) DropUnused();
    }

    /// <summary>Loads now, or waits for a loading that has begun.</summary>
    public bool Finish()
    {
        lock (loading)
        {
            if (!IsReady && users > 0)
            {
                Load();
                IsReady = true;
            }
        }
        // Its last user may have gone meanwhile.
        if (IsReady && Volatile.Read(ref users) == 0) Background.Post(DropUnused);
        return IsReady;
    }

    /// <summary>The folder of this kind of asset: "art", "sound".</summary>
    protected abstract string Folder { get; }

    /// <summary>Reads the data; any thread. What is missing is logged and replaced by something harmless.</summary>
    protected abstract void Load();
    protected abstract void Unload();

    private void DropUnused()
    {
        while (Volatile.Read(ref users) == 0 && IsReady && loading.TryEnter())
        {
            try
            {
                if (users > 0 || !IsReady) return;
                IsReady = false;
                Unload();
            }
            finally
            {
                loading.Exit();
            }
        }
    }

    public override string ToString() => Key;
}
