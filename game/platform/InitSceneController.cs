namespace Zyrel;

/// <summary>The start scene. Until it has a title to show, it leads straight on to the desk.</summary>
public sealed class InitSceneController : Component
{
    protected override void OnStart() => ZyrelDataManager.Instance.LoadMainScene(forceReload: true);
}
