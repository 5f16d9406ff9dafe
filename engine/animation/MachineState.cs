namespace Zyrel.Engine;

/// <summary>One thing that an animator can be doing.</summary>
public sealed class MachineState(string name)
{
    public string Name { get; } = name;

    /// <summary>The clip that moves things meanwhile; the one of the same name unless given.</summary>
    public string? Clip;

    /// <summary>A clip of the figure that hangs on or below the animator's object.</summary>
    public string? Figure;

    /// <summary>Below 0 the clip runs backwards, from its end.</summary>
    public float Speed = 1;
    public StateBehaviour[] Behaviours = [];

    /// <summary>The ways out, looked at in this order.</summary>
    public Transition[] To = [];

    internal MemberClip? Moves { get; set; }
}

/// <summary>A way from one state to another.</summary>
public sealed class Transition
{
    public string State = "";
    public Conditions When = Conditions.None;

    /// <summary>Open only from this part of the present clip on; 1 is its end.</summary>
    public float After;

    /// <summary>Seconds in which everything glides over.</summary>
    public float Blend;
}

/// <summary>Something that happens along with a state. Every animator has its own copy.</summary>
public abstract class StateBehaviour
{
    public virtual void OnEnter(Animator animator) { }
    public virtual void OnUpdate(Animator animator) { }
    public virtual void OnExit(Animator animator) { }
}
