namespace Zyrel;

/// <summary>The island's notice board.</summary>
[Config("board")]
public sealed partial class ZyrelCrewBBSConfig
{
    public List<ZyrelCrewBBSRole> roles = [];
    public List<ZyrelCrewBBSInfoGroup> groups = [];

    public ZyrelCrewBBSRole? GetRole(string name) => roles.Find(role => role.name == name);
    public ZyrelCrewBBSInfoGroup? GetGroup(int id) => groups.Find(group => group.id == id);
    public ZyrelCrewBBSInfoGroup? GetGroup(StageIDPair stage) => groups.Find(group => group.stage.Equals(stage));
}

/// <summary>Somebody who writes on the board.</summary>
public sealed class ZyrelCrewBBSRole
{
    [Id] public string name = "";
    public string displayName = "";
    public string profession = "";
    public Sprite? avatar;
}

/// <summary>What hangs there during one stage.</summary>
public sealed class ZyrelCrewBBSInfoGroup
{
    [Id] public int id;
    public StageIDPair stage;
    public List<ZyrelCrewBBSInfoPostData> posts = [];
}

public sealed class ZyrelCrewBBSInfoPostData
{
    [Id] public int id;
    public string fromRole = "";
    public string info = "";
    public List<ZyrelCrewBBSInfoReply> replies = [];
}

public sealed class ZyrelCrewBBSInfoReply
{
    [Id] public int id;
    public string fromRole = "";
    public string toRole = "";
    public string info = "";
}
