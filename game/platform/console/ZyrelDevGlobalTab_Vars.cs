namespace Zyrel;

/// <summary>The flags that belong to no stage.</summary>
public sealed class ZyrelDevGlobalTab_Vars : Component
{
    public ZyrelDevList vars;

    protected override void OnEnable()
    {
        vars.Clear();
        foreach (var flag in ZData.Config.globalVarConfig.variables)
            vars.Add(
                () => flag.variableName,
                () => ZData.Save.globalVarSave.GetVarBoolValue(flag.variableName),
                isOn => ZData.Save.globalVarSave.SetVarBoolValue(flag.variableName, isOn),
                flag.variableComment);
    }
}
