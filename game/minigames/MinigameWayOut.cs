namespace Zyrel;

/// <summary>The cross of a minigame, which finds words once there is nothing left to do.</summary>
public sealed class MinigameWayOut : Component
{
    public UnhurriedAnswer words;

    /// <summary>Whoever has just laid the last piece with a key has not seen yet that the same key now leads on.</summary>
    public bool IsMeant => !ZyrelUI.IsController || !words.IsActive || words.IsInsistedOn;
}
