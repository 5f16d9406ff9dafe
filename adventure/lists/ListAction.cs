namespace Zyrel.Adventure;

/// <summary>One step of an <see cref="ActionList"/>. It is asked again and again until it says that it is done.</summary>
/// <remarks>An action outlives its runs: what it keeps in fields is still there the next time.</remarks>
public abstract class ListAction
{
    /// <summary>What <see cref="Run"/> answers when it is done; the next action follows at once.</summary>
    protected const float Done = 0;

    /// <summary>What <see cref="Run"/> answers to be asked again in the next frame.</summary>
    protected const float NextFrame = -1;

    /// <summary>A name for others to jump to.</summary>
    public string Name = "";

    /// <summary>False at the first call of every run; the action itself sets it to know the later ones.</summary>
    [Runtime]
    public bool IsRunning;

    /// <summary>What the action is called where actions are listed.</summary>
    public virtual string Title => GetType().Name;
    public virtual string Description => "";
    public virtual string Category => "Custom";

    /// <summary>The list that is running the action.</summary>
    protected ActionList? ParentList { get; private set; }

    public virtual void AssignParentList(ActionList list) => ParentList = list;

    /// <summary>Looks up what the list's parameters put in place of authored members; called before every run.</summary>
    public virtual void AssignParameters(ActionList list) { }

    /// <summary>Does its work, and answers <see cref="Done"/>, <see cref="NextFrame"/>, or how many seconds to wait before it is asked again.</summary>
    public abstract float Run();

    /// <summary>Does at once what has to be done when the player skips the list.</summary>
    public virtual void Skip() => Run();

    /// <summary>Puts away what it shows, when its run ends before it is done.</summary>
    protected internal virtual void Break() { }

    /// <summary>Says how the list goes on after this action.</summary>
    public virtual Ending End() => Ending.Continue;
}
