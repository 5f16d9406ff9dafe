namespace Zyrel;

/// <summary>Pages of the console, of which one is seen.</summary>
public abstract class ZyrelDevTabs<TTab> : Component where TTab : struct, Enum
{
    private readonly Dictionary<TTab, Toggle> toggles = [];
    private bool hasInitTabs;

    public ToggleGroup tabGroup;
    public Template toggleTabTemplate;

    /// <summary>What is seen of each page, hidden or not.</summary>
    protected readonly Dictionary<TTab, SceneObject> tabContents = [];

    protected TTab currentTab { get; private set; }

    public void InitTabs()
    {
        if (hasInitTabs) return;
        hasInitTabs = true;
        foreach (var tab in Enum.GetValues<TTab>()) AddToggle(GetLabel(tab), tab);
        SelectTab(default, force: true);
    }

    public virtual void SelectTab(TTab tab, bool force)
    {
        if (tab.Equals(currentTab) && !force) return;
        currentTab = tab;
        foreach (var (key, toggle) in toggles) toggle.IsOn = key.Equals(tab);
        foreach (var (key, content) in tabContents) content.Active = key.Equals(tab);
    }

    protected virtual string GetLabel(TTab tab) => tab.ToString();

    private void AddToggle(string label, TTab tab)
    {
        var toggle = toggleTabTemplate.Make<Toggle>(tabGroup.Object);
        toggle.Object.Name = label;
        toggle.Object.GetBelow<Text>(withInactive: true)!.Words = label;
        toggle.Group = tabGroup;
        toggle.OnChange.Add(isOn => OnTabToggleValueChanged(isOn, tab));
        toggles.Add(tab, toggle);
    }

    private void OnTabToggleValueChanged(bool isOn, TTab tab)
    {
        if (isOn) SelectTab(tab, force: false);
    }
}
