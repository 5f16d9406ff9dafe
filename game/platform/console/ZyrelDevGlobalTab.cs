namespace Zyrel;

/// <summary>The console's page about what belongs to no stage.</summary>
public sealed class ZyrelDevGlobalTab : ZyrelDevTabs<ZyrelDevGlobalTab.Tab>
{
    public Text title;
    public ZyrelDevGlobalTab_Vars vars;
    public ZyrelDevGlobalTab_Drafts drafts;

    public enum Tab { GlobalVars, Drafts }

    public void Init()
    {
        title.Words = "Global";
        InitTabs();
        vars.Init();
        drafts.Init();
    }

    /// <summary>Who looks at the mind maps also gets the screen for them.</summary>
    public override void SelectTab(Tab tab, bool force)
    {
        base.SelectTab(tab, force);
        if (tab != Tab.Drafts) return;
        ZData.Save.globalVarSave.SetVarBoolValue(ZyrelGlobalVarAccess.Key_EnableDraftUI, true);
        vars.RefreshEventButtons();
    }

    protected override string GetLabel(Tab tab) => tab == Tab.Drafts ? "Mindmaps" : base.GetLabel(tab);

    protected override void OnCreate()
    {
        tabContents[Tab.GlobalVars] = vars.panel.Object;
        tabContents[Tab.Drafts] = drafts.panel.Object;
    }

    protected override void OnEnable() => Init();
}
