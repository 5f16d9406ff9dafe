namespace Zyrel.Adventure;

/// <summary>How a list goes on after an action that chooses: "continue", "stop", "goto NAME", or with another list.</summary>
public sealed class Ending
{
    internal static readonly Ending Continue = new();

    /// <summary>Ends the list here.</summary>
    public bool Stops;

    /// <summary>Goes on at the action with this name.</summary>
    public string GoTo = "";

    /// <summary>Ends this list and runs another one.</summary>
    public ActionList? Runs;

    /// <summary>The short way to write an ending in a content file.</summary>
    public static Ending? Parse(string text) => text.Split(' ') switch
    {
        ["continue"] => new(),
        ["stop"] => new() { Stops = true },
        ["goto", var name] => new() { GoTo = name },
        _ => null,
    };
}
