namespace Zyrel;

/// <summary>The start scene. The very first time it asks for language, sound and speed; then it leads on to the desk.</summary>
public sealed class InitSceneController : Component
{
    public Template initSettingsTemplate;

    protected override void OnStart()
    {
        if (ZData.Common.HasInitSetOnStartup)
        {
            Begin();
            return;
        }
        var settings = initSettingsTemplate.Make<MenuSheet>();
        settings.SetOnCloseDelegate(() =>
        {
            ZData.Common.SetHasInitSetOnStartup();
            ZData.Common.SaveSettings();
            settings.Show(false, Begin);
        });
        settings.Show(true);
    }

    private static void Begin() => ZyrelDataManager.Instance.LoadMainScene(forceReload: true);
}
