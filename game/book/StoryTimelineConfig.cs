namespace Zyrel;

/// <summary>Who was where, and when.</summary>
[Config("timeline")]
public sealed partial class StoryTimelineConfig
{
    public StoryTimelineLocationInfo[] locations = [];
    public StoryTimelineRole[] roles = [];
    public ZyrelSpriteInfo genericRoleIcon = new();
    public StoryTimelineDayInfo[] days = [];
    public StoryTimelineDaypart[] dayparts = [];
}

/// <summary>A label on the map of the timeline.</summary>
public sealed class StoryTimelineLocationInfo
{
    public string key = "";
    public string displayName = "";
}

public sealed class StoryTimelineRole
{
    public string key = "";
    public ZyrelSpriteInfo icon = new();
}

public sealed class StoryTimelineDayInfo
{
    public int day;
    public string displayName = "";
}

public sealed partial class StoryTimelineDaypart
{
    public StoryTimespan timespan;
    public StoryTimemark[] timemarks = [];
}

/// <summary>A moment of the story, shown once the player knows of it.</summary>
public sealed partial class StoryTimemark
{
    public int localId;
    public string mapSlot = "";

    /// <summary>Who was there: "korrin,plimm".</summary>
    public string roleKeys = "";
    public string infoText = "";
    public ZyrelSpriteRef infoPic = new();
    public StoryTimemarkUnlockInfo unlockInfo = new();
}

/// <summary>What must have happened before a moment is shown.</summary>
public sealed partial class StoryTimemarkUnlockInfo
{
    public StageIDPair stage;
    public StoryTimemarkUnlockType type;
    public int storyEventID;
    public int storyEventOptionID;
}

public enum StoryTimemarkUnlockType { StageStart, StageSuccess, StoryEvent }
