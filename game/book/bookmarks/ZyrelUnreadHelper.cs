namespace Zyrel;

/// <summary>Knows where in the journal something waits that the player has not looked at.</summary>
public static class ZyrelUnreadHelper
{
    private static ZyrelSaveData Save => ZData.Save;

    public static bool HasAnyUnreadGeoNote() => ZyrelGlobalVarAccess.IsGeoEnabled && Save.geographyNoteSave.HasNewNote();
    public static bool HasUnreadGeoNoteRegion(string regionKey) => ZyrelGlobalVarAccess.IsGeoEnabled && Save.geographyNoteSave.HasNewNote(regionKey);
    public static void MarkGeoNoteAsRead(int id) => Save.geographyNoteSave.SetGeoNoteMarkAsRead(id);

    /// <summary>Cards for mind maps are handed out from the first hour on, but before drafts are open only those about a quest can be looked at.</summary>
    public static bool HasAnyUnreadMindmapData() => ZyrelGlobalVarAccess.IsDraftEnabled && Save.mindmapSave.HasAnyUnreadMap();
    public static bool HasUnreadMindmapData(int mapId) => Save.mindmapSave.IsMapUnread(mapId);
    public static bool HasUnreadMindmapData(StageIDPair stage) => ZData.Config.mindmapConfig.Get(stage) is { } map && HasUnreadMindmapData(map.id);
    public static void MarkMindmapAsRead(int mapId) => Save.mindmapSave.SetMapAsRead(mapId);

    public static bool HasAnyUnreadMemorie() => Save.memoriesSave.HasNewMark();
    public static void MarkMemoriesAsRead() => Save.memoriesSave.ClearAllNewMarks();

    public static bool HasAnyNewTimelineMark() => ZyrelGlobalVarAccess.IsTimelineEnabled && Save.timelineSave.HasNew();

    /// <summary>Whether a part of a day before or after this one has something new; what is new in this one does not count.</summary>
    public static bool HasAnyNewTimelineStartFromTimespan(StoryTimespan start, bool afterwards) =>
        ZyrelGlobalVarAccess.IsTimelineEnabled && Save.timelineSave.dayparts.Exists(daypart =>
            daypart.HasNew() && (afterwards ? daypart.timespan.CompareTo(start) > 0 : daypart.timespan.CompareTo(start) < 0));

    /// <summary>Whether an hour on an earlier or a later page is new, or was changed from elsewhere.</summary>
    public static bool HasWaitingStage(int pageIndex, bool afterwards) => Save.storylinesSave.storylinesSave.Exists(storyline => storyline.stageSave.Exists(stage =>
        stage.IsWaiting && ZData.Config.book.GetStoryGridPageInfo(stage.IDPair)?.GetIndex() is { } page && (afterwards ? page > pageIndex : page < pageIndex)));

    public static void MarkTimelineDaypartAsRead(StoryTimespan span) => Save.timelineSave.GetDaypart(span, autoCreate: false)?.MarkAllAsRead();
}
