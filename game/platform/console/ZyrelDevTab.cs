namespace Zyrel;

/// <summary>Shows its page while the toggle beside it is on.</summary>
public sealed class ZyrelDevTab : Component
{
    public SceneObject page;

    protected override void OnCreate() => Get<Toggle>()!.OnChange.Add(isOn => page.Active = isOn);
}
