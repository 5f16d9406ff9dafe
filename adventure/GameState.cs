namespace Zyrel.Adventure;

/// <summary>What the game is busy with. The order is part of authored content.</summary>
public enum GameState
{
    Normal,
    Cutscene,
    DialogOptions,
    Paused,
}
