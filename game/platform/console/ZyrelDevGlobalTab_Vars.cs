namespace Zyrel;

/// <summary>The flags that belong to no stage.</summary>
public sealed class ZyrelDevGlobalTab_Vars : ZyrelDevVars
{
    public override void OnToggleVar(string key, bool isOn)
    {
        ZData.Save.globalVarSave.SetVarBoolValue(key, isOn);
        RefreshEventButtons();
    }

    protected override IEnumerable<string> EnumerateKeys() => ZData.Config.globalVarConfig.variables.Select(static flag => flag.variableName);
    protected override bool IsOn(string key) => ZData.Save.globalVarSave.GetVarBoolValue(key);
    protected override string? GetComment(string key) => ZData.Config.globalVarConfig.GetVar(key)?.variableComment;
}
