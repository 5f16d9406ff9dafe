namespace Zyrel;

/// <summary>A list of flags, each to be switched.</summary>
public abstract class ZyrelDevVars : ZyrelDevPanel
{
    private readonly List<VarToggle> toggles = [];

    public LayoutGroup layoutGroup;
    public Template varToggleTemplate;

    public void Init() => InitVarToggles();

    public virtual void InitVarToggles()
    {
        DestroyAll(toggles);
        OnHoverVar(null);
        foreach (var key in EnumerateKeys())
        {
            var toggle = new VarToggle(CloneVarToggle(), key);
            toggle.button.OnChange.Add(isOn => OnToggleVar(key, isOn));
            toggle.SetHoverDelegate(OnHoverVar);
            toggles.Add(toggle);
        }
        RefreshEventButtons();
    }

    public void RefreshEventButtons()
    {
        foreach (var toggle in toggles) toggle.button.SetWithoutNotify(IsOn(toggle.Key));
    }

    public abstract void OnToggleVar(string key, bool isOn);

    protected abstract IEnumerable<string> EnumerateKeys();
    protected abstract bool IsOn(string key);
    protected abstract string? GetComment(string key);

    private void OnHoverVar(VarToggle? toggle) => tipLabel.Words = toggle is null ? "" : GetComment(toggle.Key) ?? "";
    private HoverableToggle CloneVarToggle() => CloneToggle(varToggleTemplate, layoutGroup);

    public sealed class VarToggle : ZyrelDevRow<VarToggle>
    {
        public VarToggle(HoverableToggle button, string key) : base(button)
        {
            Key = key;
            Refresh();
        }

        public string Key { get; }

        public override void Refresh() => SetLabel(Key);
    }
}
