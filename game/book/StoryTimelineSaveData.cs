namespace Zyrel;

/// <summary>The moments of the story that the player may see on the timeline, by day and part of the day.</summary>
public sealed partial class StoryTimelineSaveData
{
    public List<StoryDaypart_Save> dayparts = [];
}

public sealed partial class StoryDaypart_Save
{
    public StoryTimespan timespan;
    public List<int> unlockedTimemarkIds = [];
    public List<int> newTimemarkIds = [];
}
