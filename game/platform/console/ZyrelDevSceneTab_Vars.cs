namespace Zyrel;

/// <summary>The flags of the open scene. They are gone with it.</summary>
public sealed class ZyrelDevSceneTab_Vars : ZyrelDevVars
{
    private ZyrelSceneVariable? refSource;

    public override void InitVarToggles()
    {
        refSource = Scenes.Find<ZyrelSceneVariable>();
        base.InitVarToggles();
    }

    public override void OnToggleVar(string key, bool isOn)
    {
        if (refSource.Alive() is not { } source)
        {
            InitVarToggles();
            return;
        }
        source.SetVar(key, isOn);
        RefreshEventButtons();
    }

    protected override IEnumerable<string> EnumerateKeys() => refSource?.vars.Select(static row => row.variableName) ?? [];
    protected override bool IsOn(string key) => Find(key)?.boolValue ?? false;
    protected override string? GetComment(string key) => Find(key)?.variableComment;

    private ZyrelSceneVar? Find(string key) => refSource.Alive()?.GetVar(key);
}
