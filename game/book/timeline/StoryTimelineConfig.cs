namespace Zyrel;

/// <summary>Who was where, and when.</summary>
[Config("timeline")]
public sealed class StoryTimelineConfig
{
    public StoryTimelineLocationInfo[] locations = [];
    public StoryTimelineRole[] roles = [];
    public ZyrelSpriteInfo genericRoleIcon = new();
    public StoryTimelineDayInfo[] days = [];
    public StoryTimelineDaypart[] dayparts = [];

    public StoryTimelineDayInfo? GetDay(int day) => Array.Find(days, row => row.day == day);
    public StoryTimelineDaypart? GetDaypart(StoryTimespan timespan) => Array.Find(dayparts, row => row.timespan == timespan);
    public StoryTimelineLocationInfo? GetLocation(string key) => Array.Find(locations, row => row.key == key);

    public ZyrelSpriteInfo GetRoleIcon(string? key)
    {
        if (key is null) return genericRoleIcon;
        if (Array.Find(roles, row => row.key == key) is { } role) return role.icon;
        Log.Error($"TimelineRole {key} not found.");
        return genericRoleIcon;
    }
}

/// <summary>A label on the map of the timeline.</summary>
public sealed class StoryTimelineLocationInfo
{
    [Id] public string key = "";
    public string displayName = "";
}

public sealed class StoryTimelineRole
{
    [Id] public string key = "";
    public ZyrelSpriteInfo icon = new();
}

public sealed class StoryTimelineDayInfo
{
    [Id] public int day;
    public string displayName = "";
}

public sealed class StoryTimelineDaypart
{
    public StoryTimespan timespan;
    public StoryTimemark[] timemarks = [];

    public StoryTimemark? GetTimemark(int id) => Array.Find(timemarks, mark => mark.localId == id);
}
