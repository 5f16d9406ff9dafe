namespace Zyrel;

/// <summary>Speaks from somewhere else, through a tube. Whatever is said bears an emblem, so that one can tell who it is.</summary>
public sealed class UnseenSpeaker : Component
{
    [Main]
    public Sprite emblem;

    /// <summary>Can be seen, and bears the emblem only where the tail of a bubble does not reach.</summary>
    public bool onlyFarOff;
}
