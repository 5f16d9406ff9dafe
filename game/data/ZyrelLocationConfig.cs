namespace Zyrel;

/// <summary>Names and emblems of places, parts of the day and storylines.</summary>
[Config("locations")]
public sealed class ZyrelLocationConfig
{
    public ZyrelLocationInfo[] locations = [];
    public ZyrelDaypartInfo[] dayparts = [];
    public ZyrelStorylineInfo[] storylines = [];

    public ZyrelLocationInfo? GetLocation(string key) => Array.Find(locations, row => row.key == key);
    public Sprite? GetLocationIcon(string key) => GetLocation(key)?.icon;

    public ZyrelDaypartInfo? GetDaypart(string key) => Array.Find(dayparts, row => row.key == key);
    public Sprite? GetDaypartIcon(string key) => GetDaypart(key)?.icon;

    public ZyrelStorylineInfo? GetStoryline(int id) => Array.Find(storylines, row => row.storylineID == id);
    public Sprite? GetStorylineIcon(int id) => GetStoryline(id)?.icon;
    public Sprite? GetStorylineIcon(StageIDPair stage) => GetStorylineIcon(stage.storylineID);
}

public sealed class ZyrelLocationInfo
{
    [Id] public string key = "";
    public Sprite? icon;
    public Sprite? stamp;
    public Sprite? smallIcon;
}

public sealed class ZyrelDaypartInfo
{
    [Id] public string key = "";
    public string displayName = "";
    public Sprite? icon;
}

public sealed class ZyrelStorylineInfo
{
    [Id] public int storylineID;
    public Sprite? icon;
    public Sprite? draftStamp;

    /// <summary>The letter of an hour that has begun, and of one that is still closed.</summary>
    public Sprite? letter;
    public Sprite? closedLetter;
    public string displayName = "";
}
