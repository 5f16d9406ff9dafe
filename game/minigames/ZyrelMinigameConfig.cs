namespace Zyrel;

/// <summary>All minigames by their keys.</summary>
[Config("minigames")]
public sealed class ZyrelMinigameConfig
{
    public List<ZyrelMinigameVar> minigameVars = [];

    public ZyrelMinigameVar? GetMinigameVar(string name) => minigameVars.Find(row => row.name == name);
}

/// <summary>A minigame: its screen, how it begins, and which endings count.</summary>
public sealed partial class ZyrelMinigameVar
{
    [Id] public string name = "";
    public string comment = "";

    /// <summary>The scene variable that tells whether an ending was reached.</summary>
    public string sceneVarKey = "";

    /// <summary>The first state: words joined by '/'.</summary>
    public string initData = "";
    public Template? uiTemplate;
    public Template? asrefTemplate;
    public ZyrelMinigameInfo logicInfo = new();
}
