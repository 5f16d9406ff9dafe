namespace Zyrel;

/// <summary>The global flags that were ever written.</summary>
public sealed partial class ZyrelGlobalVarSaveData
{
    public List<ZyrelGlobalVar_Save> variables = [];
}

public sealed class ZyrelGlobalVar_Save
{
    public string variableName = "";
    public bool boolValue;
}
