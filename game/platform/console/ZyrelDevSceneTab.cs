namespace Zyrel;

/// <summary>The flags of the open scene.</summary>
public sealed class ZyrelDevSceneTab : Component
{
    public Text title;
    public ZyrelDevList vars;

    protected override void OnEnable()
    {
        title.Words = Scenes.Active.Name;
        vars.Clear();
        foreach (var row in Scenes.Find<ZyrelSceneVariable>()?.vars ?? [])
            vars.Add(
                () => row.variableName,
                () => row.boolValue,
                isOn => ZyrelSceneVariable.SetSceneVarBool(row.variableName, isOn),
                row.variableComment);
    }
}
