namespace Zyrel;

/// <summary>The ferry's boards, from the truest to the politest.</summary>
public sealed class MinigameUI_Timetable : MinigameUI_Reorder
{
    protected override Vector2 Forward => -Vector2.UnitY;
}
