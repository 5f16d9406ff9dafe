namespace Zyrel.Adventure;

/// <summary>How a list goes on after an action that chooses: "continue", "stop", "goto NAME", or with another list, "#NAME".</summary>
[ShortForm("continue")]
[ShortForm("stop", "stops: true")]
[ShortForm("goto {goTo}")]
[ShortForm("{runs}")]
public sealed class Ending
{
    internal static readonly Ending Continue = new();

    /// <summary>Ends the list here.</summary>
    public bool Stops;

    /// <summary>Goes on at the action with this name.</summary>
    public string GoTo = "";

    /// <summary>Ends this list and runs another one.</summary>
    public ActionList? Runs;
}
