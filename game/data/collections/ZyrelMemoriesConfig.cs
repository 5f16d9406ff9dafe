namespace Zyrel;

/// <summary>The memories to be found, and the postcards that come after the end.</summary>
[Config("memories")]
public sealed partial class ZyrelMemoriesConfig
{
    public List<MemorieInfo> memories = [];
    public List<MemorieInfo> pellrowPostcards = [];
}

public sealed partial class MemorieInfo
{
    public int id;
    public int groupId;
    public string title = "";
    public string summary = "";
    public Sprite? icon;
    public ZyrelSpriteRef infoPic = new();
    public string unlockHint = "";
    public string unlockResponse = "";
    public MemorieInfoPage page = new();
}

/// <summary>A text of several pages.</summary>
public sealed partial class MemorieInfoPage
{
    public const char PageSeparator = '/';

    public string title = "";
    public string info = "";
}
