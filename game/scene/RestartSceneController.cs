namespace Zyrel;

/// <summary>Loads the player's game anew, and goes back to the desk.</summary>
public sealed class RestartSceneController : Component
{
    protected override void OnStart() => ZyrelDataManager.Instance.ReloadPlayerDataAndRestartGame();
}
