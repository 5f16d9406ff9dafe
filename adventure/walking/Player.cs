namespace Zyrel.Adventure;

/// <summary>The character that the player plays just now.</summary>
public static class Player
{
    public const string Tag = "Player";

    private static Character? current;

    /// <summary>May be null anywhere: between scenes, and where nobody is played. The tag goes with the role.</summary>
    public static Character? Current
    {
        get => current.Alive();
        set
        {
            if (Current is { } last) last.Object.Tag = "";
            current = value;
            if (value is not null) value.Object.Tag = Tag;
        }
    }

    /// <summary>Lets the player's wishes move a character for this frame.</summary>
    internal static void Direct(Character character)
    {
        var place = PlayerInput.TakeClick();
        if (!StateHandler.InGameplay || !StateHandler.PlayerIsOn || !StateHandler.MovementIsOn) PlayerInput.ResetClick();
        else if (PlayerInput.Control.Move is var move && move != Vector2.Zero) character.Steer(move);
        else if (place is { } goal) character.MoveToPoint(goal);
    }
}
