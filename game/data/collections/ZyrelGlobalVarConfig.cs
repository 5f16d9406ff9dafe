namespace Zyrel;

/// <summary>The flags that belong to no stage, and the settings that belong to nobody else.</summary>
[Config("globals")]
public sealed class ZyrelGlobalVarConfig
{
    public ZyrelMiscellaneous miscellaneous = new();
    public List<ZyrelGlobalVar> variables = [];
    public ZyrelAnimationCurves animationCurves = new();

    public ZyrelGlobalVar? GetVar(string name) => variables.Find(name, static (row, name) => row.variableName == name);
}

public sealed class ZyrelGlobalVar
{
    [Id] public string variableName = "";
    public string variableComment = "";

    /// <summary>What it is before anybody sets it.</summary>
    public bool initBoolValue;
}
