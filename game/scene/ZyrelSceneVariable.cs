namespace Zyrel;

/// <summary>Flags that live as long as their scene.</summary>
public sealed class ZyrelSceneVariable : Component
{
    public List<ZyrelSceneVar> vars = [];

    /// <summary>What the scene can be in, and is in, for those who write it. The game does not ask.</summary>
    public ZyrelStateTagDef[] stateTagDefs = [];
    public List<ZyrelStateTag> stateTags = [];

    public ZyrelSceneVar? GetVar(string name) => vars.Find(row => row.variableName == name);

    public void SetVar(string name, bool value)
    {
        var row = GetVar(name);
        if (row is null) vars.Add(row = new() { variableName = name });
        row.boolValue = value;
        Log.Info($"ZyrelSceneVar: {name} = {value}");
    }

    public static bool GetSceneVarBool(string name) => FindOwner(name)?.GetVar(name)?.boolValue ?? false;

    public static void SetSceneVarBool(string name, bool value) =>
        (FindOwner(name) ?? Scenes.Find<ZyrelSceneVariable>() ?? CreateInstanceObject()).SetVar(name, value);

    /// <summary>Scenes opened on top of another bring flags of their own.</summary>
    private static ZyrelSceneVariable? FindOwner(string name) =>
        Scenes.FindAll<ZyrelSceneVariable>().FirstOrDefault(flags => flags.GetVar(name) is not null);

    public static ZyrelSceneVariable CreateInstanceObject() => Scenes.Active.Make(nameof(ZyrelSceneVariable)).Add<ZyrelSceneVariable>();
}

public sealed class ZyrelSceneVar
{
    [Id] public string variableName = "";
    public string variableComment = "";
    public bool boolValue;
}

public sealed class ZyrelStateTagDef
{
    public string key = "";
    public string comment = "";
    public string defaultOption = "";
    public string[] options = [];
}

public sealed class ZyrelStateTag
{
    public string key = "";
    public string comment = "";
    public string option = "";
}
