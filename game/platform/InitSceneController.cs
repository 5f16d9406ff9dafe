namespace Zyrel;

/// <summary>The start scene. For now it leads straight on to the desk.</summary>
public sealed class InitSceneController : Component
{
    protected override void OnStart() => ZyrelDataManager.Instance.LoadMainScene(forceReload: true);
}
