namespace Zyrel.Adventure;

/// <summary>What the game is busy with.</summary>
public enum GameState
{
    Normal,
    Cutscene,
    DialogOptions,
    Paused,
}
