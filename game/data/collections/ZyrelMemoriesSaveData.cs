namespace Zyrel;

/// <summary>The memories found or looked at, in their order.</summary>
public sealed class ZyrelMemoriesSaveData
{
    public List<MemorieInfo_Save> memoriesSave = [];

    public MemorieInfo_Save? Get(int id) => memoriesSave.Find(id, static (row, id) => row.id == id);
    public bool IsCollected(int id) => Get(id) is { IsUnlocked: true };
    public bool IsNew(int id) => Get(id) is { IsNew: true };
    public bool HasNewMark() => memoriesSave.Exists(static row => row.newMark);

    /// <param name="onEnd">Called once the player has seen it, or at once when there is nothing to see.</param>
    public void SetCollected(int id, ZyrelVoidDelegate? onEnd)
    {
        var isNew = !IsCollected(id);
        GetOrCreate(id, newMark: true).Unlock();
        ZyrelEventManager.Instance.NotifyMemorieCollected(id, isNew, onEnd);
    }

    public void MarkAsRead(int id) => GetOrCreate(id, newMark: false).MarkAsRead();
    public void ClearAllNewMarks() => memoriesSave.ForEach(static row => row.ClearNewMark());

    private MemorieInfo_Save GetOrCreate(int id, bool newMark)
    {
        if (Get(id) is { } found) return found;
        var row = new MemorieInfo_Save { id = id, newMark = newMark };
        memoriesSave.Add(row);
        return row;
    }
}

public sealed class MemorieInfo_Save
{
    public int id;
    public MemorieInfoUnlockState state;

    /// <summary>The journal still points it out.</summary>
    public bool newMark;

    public bool IsLocked => state == MemorieInfoUnlockState.Locked;
    public bool IsUnlocked => !IsLocked;
    public bool IsNew => state == MemorieInfoUnlockState.UnlockedNew;

    public void Unlock()
    {
        if (IsLocked) state = MemorieInfoUnlockState.UnlockedNew;
        else Log.Info($"Attempt to unlock an already-unlocked memorie: #{id}");
    }

    public void MarkAsRead()
    {
        if (IsUnlocked) state = MemorieInfoUnlockState.Unlocked;
        else Log.Info($"Attmept to mark a locked memorie as read: #{id}");
    }

    public void ClearNewMark() => newMark = false;
}

public enum MemorieInfoUnlockState { Locked, UnlockedNew, Unlocked }
