namespace Zyrel;

/// <summary>The start scene. Until it has a title to show, it leads straight into the first stage.</summary>
public sealed class InitSceneController : Component
{
    protected override void OnStart() => ZyrelDataManager.Instance.LoadSceneByName("stage-1-1");
}
