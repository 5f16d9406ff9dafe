namespace Zyrel;

/// <summary>The cross of a minigame, which finds words once there is nothing left to do.</summary>
public sealed class MinigameWayOut : Component
{
    public SceneObject words;
}
