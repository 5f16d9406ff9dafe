namespace Zyrel.Adventure;

/// <summary>The character that the player plays just now.</summary>
public static class Player
{
    public const string Tag = "Player";

    private static Character? current;

    /// <summary>Raised when the player plays somebody else from now on.</summary>
    public static event Action<Character?>? Changed;

    /// <summary>May be null anywhere: between scenes, and where nobody is played. The tag goes with the role.</summary>
    public static Character? Current
    {
        get => current.Alive();
        set
        {
            var last = Current;
            if (last == value) return;
            last?.Object.Tag = "";
            current = value;
            // A click in the last moment of an hour was not meant for whoever is played in the next one.
            PlayerInput.ResetClick();
            value?.Object.Tag = Tag;
            Changed?.Invoke(value);
        }
    }

    /// <summary>Lets the player's wishes move a character for this frame.</summary>
    internal static void Direct(Character character)
    {
        var place = PlayerInput.TakeClick();
        if (!StateHandler.InGameplay || !StateHandler.PlayerIsOn || !StateHandler.MovementIsOn) PlayerInput.ResetClick();
        else if (PlayerInput.Control.Move is var move && move != Vector2.Zero) character.Steer(move);
        else if (place is { } goal) character.SetOut(Manners.StepAside(character, goal));
    }
}
