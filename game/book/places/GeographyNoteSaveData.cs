namespace Zyrel;

/// <summary>The places the player has heard of, in their order.</summary>
public sealed class GeographyNoteSaveData
{
    public List<GeographyNoteInfo_Save> geographyNotesSave = [];

    public GeographyNoteInfo_Save? GetSaveByID(int id) => geographyNotesSave.Find(id, static (note, id) => note.geographyID == id);

    /// <summary>Whether the player has heard of any place at all.</summary>
    public bool IsGeoNoteEnabled() => geographyNotesSave.Exists(static note => !note.IsHidden);

    /// <summary>Nobody can look at a place that the story no longer has.</summary>
    public bool HasNewNote() =>
        geographyNotesSave.Exists(static note => note.IsUnlockable && ZData.Config.geographyNoteConfig.GetGeographyNoteByID(note.geographyID) is not null);

    public bool HasNewNote(string regionKey) =>
        ZData.Config.geographyNoteConfig.GetRegionByKey(regionKey)?.EnumerateNoteIDs().Any(IsGeoNoteUnlockable) ?? false;

    public bool IsGeoNoteRevealed(int id) => GetSaveByID(id) is { IsHidden: false };
    public bool IsGeoNoteNewUnlockable(int id) => GetSaveByID(id) is { IsNewUnlockable: true };
    public bool IsGeoNoteUnlockable(int id) => GetSaveByID(id) is { IsUnlockable: true };
    public bool IsGeoNoteCollected(int id) => GetSaveByID(id) is { IsCollected: true };

    /// <summary>The story tells of a place, which can then be noted in the journal.</summary>
    public void SetGeoNoteReveal(int id)
    {
        var note = GetOrCreate(id);
        var isNew = note.IsHidden;
        note.Reveal();
        ZyrelEventManager.Instance.NotifyGeographyNoteReveal(id, isNew);
    }

    public void SetGeoNoteMarkAsRead(int id) => GetSaveByID(id)?.MarkAsRead();

    /// <summary>The player notes the place.</summary>
    public void SetGeoNoteUnlock(int id)
    {
        GetOrCreate(id).Unlock();
        ZData.Config.achievementConfig.ReEvaluateType(ZyrelAchievementType.GeoNote, submit: true);
    }

    private GeographyNoteInfo_Save GetOrCreate(int id) => geographyNotesSave.Find(id, static (note, id) => note.geographyID == id,
        autoCreate: true, static id => new() { geographyID = id })!;
}

public sealed class GeographyNoteInfo_Save
{
    public int geographyID;
    public GeographyNoteState state;

    public bool IsHidden => state == GeographyNoteState.Hidden;
    public bool IsNewUnlockable => state == GeographyNoteState.NewUnlockable;
    public bool IsUnlockable => state is GeographyNoteState.NewUnlockable or GeographyNoteState.Unlockable;
    public bool IsCollected => state == GeographyNoteState.Unlocked;

    public void Reveal()
    {
        if (IsHidden) state = GeographyNoteState.NewUnlockable;
    }

    public void MarkAsRead()
    {
        if (IsNewUnlockable) state = GeographyNoteState.Unlockable;
    }

    public void Unlock()
    {
        if (IsUnlockable) state = GeographyNoteState.Unlocked;
    }
}

public enum GeographyNoteState { Hidden, NewUnlockable, Unlockable, Unlocked }
