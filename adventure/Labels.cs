namespace Zyrel.Adventure;

/// <summary>Turns the labels of hotspots and items into the player's language. The game says how.</summary>
public static class Labels
{
    public static Func<string, string> Localize { get; set; } = static text => text;
}
