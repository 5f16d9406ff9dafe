namespace Zyrel;

/// <summary>The global flags that were ever written.</summary>
public sealed class ZyrelGlobalVarSaveData
{
    public List<ZyrelGlobalVar_Save> variables = [];

    public static ZyrelGlobalVar? GetVarConfig(string name) => ZData.Config.globalVarConfig.GetVar(name);

    public ZyrelGlobalVar_Save? GetVarSave(string name, bool createIfNotFound) =>
        variables.Find(name, static (row, name) => row.variableName == name,
            createIfNotFound, static name => new() { variableName = name, boolValue = InitialValue(name) });

    public bool GetVarBoolValue(string name) => GetVarSave(name, createIfNotFound: false)?.boolValue ?? InitialValue(name);

    public void SetVarBoolValue(string name, bool value)
    {
        if (string.IsNullOrEmpty(name)) Log.Warning("ZyrelGlobalVarConfig: attempt to set empty var name.");
        else GetVarSave(name, createIfNotFound: true)!.boolValue = value;
    }

    private static bool InitialValue(string name)
    {
        if (GetVarConfig(name) is { } declared) return declared.initBoolValue;
        Log.Warning($"ZyrelGlobalVarConfig: nobody has declared \"{name}\"");
        return false;
    }
}

public sealed class ZyrelGlobalVar_Save
{
    public string variableName = "";
    public bool boolValue;
}
