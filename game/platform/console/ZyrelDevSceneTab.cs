namespace Zyrel;

/// <summary>The console's page about the open scene.</summary>
public sealed class ZyrelDevSceneTab : ZyrelDevTabs<ZyrelDevSceneTab.Tab>
{
    public Text title;
    public ZyrelDevSceneTab_Vars vars;

    public FrameworkStateInspector state;

    public enum Tab { SceneVars, State }

    public void Init()
    {
        title.Words = Scenes.Active.Name;
        InitTabs();
        vars.InitVarToggles();
    }

    protected override void OnCreate()
    {
        tabContents[Tab.SceneVars] = vars.panel.Object;
        tabContents[Tab.State] = state.Object;
    }

    protected override void OnEnable() => Init();
}
