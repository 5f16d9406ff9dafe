namespace Zyrel;

/// <summary>The flags that belong to no stage, and the settings that belong to nobody else.</summary>
[Config("globals")]
public sealed partial class ZyrelGlobalVarConfig
{
    public ZyrelMiscellaneous miscellaneous = new();
    public List<ZyrelGlobalVar> variables = [];
    public ZyrelAnimationCurves animationCurves = new();
}

public sealed class ZyrelGlobalVar
{
    public string variableName = "";
    public string variableComment = "";

    /// <summary>What it is before anybody sets it.</summary>
    public bool initBoolValue;
}
