namespace Zyrel;

/// <summary>The moments of the story that the player may see on the timeline, by day and part of the day.</summary>
public sealed class StoryTimelineSaveData
{
    public List<StoryDaypart_Save> dayparts = [];

    public int GetDaypartCount() => dayparts.Count;
    public bool HasNew() => dayparts.Exists(static daypart => daypart.HasNew());
    public int GetDaypartIndex(StoryTimespan timespan) => dayparts.FindIndex(daypart => daypart.timespan == timespan);
    public StoryDaypart_Save? GetDaypartByIndex(int index) => index >= 0 && index < dayparts.Count ? dayparts[index] : null;
    public StoryDaypart_Save? GetLastDaypart() => GetDaypartByIndex(dayparts.Count - 1);

    public StoryDaypart_Save? GetDaypart(StoryTimespan timespan, bool autoCreate) =>
        dayparts.Find(timespan, static (daypart, timespan) => daypart.timespan == timespan, autoCreate, static timespan => new() { timespan = timespan });

    /// <summary>Shows every moment whose time has come. Once shown, it stays.</summary>
    public void UnlockAvailableTimemarks()
    {
        foreach (var daypart in ZData.Config.timelineConfig.dayparts)
            foreach (var mark in daypart.timemarks)
                if (GetDaypart(daypart.timespan, autoCreate: false)?.IsUnlocked(mark.localId) != true && mark.IsUnlockable())
                    GetDaypart(daypart.timespan, autoCreate: true)!.SetUnlocked(mark.localId);
        SortDayparts();
    }

    public void SortDayparts() => dayparts.Sort(static (one, other) => one.timespan.CompareTo(other.timespan));
}

public sealed class StoryDaypart_Save
{
    public StoryTimespan timespan;
    public List<int> unlockedTimemarkIds = [];

    /// <summary>Those that the player has not looked at yet.</summary>
    public List<int> newTimemarkIds = [];

    public bool IsUnlocked(int id) => unlockedTimemarkIds.Contains(id);
    public bool IsNew(int id) => newTimemarkIds.Contains(id);
    public bool HasNew() => newTimemarkIds.Count > 0;

    public void SetUnlocked(int id)
    {
        if (IsUnlocked(id)) return;
        unlockedTimemarkIds.Add(id);
        newTimemarkIds.Add(id);
    }

    public void MarkAsRead(int id) => newTimemarkIds.Remove(id);
    public void MarkAllAsRead() => newTimemarkIds.Clear();
}
