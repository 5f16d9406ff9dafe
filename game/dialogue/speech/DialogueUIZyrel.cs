namespace Zyrel;

/// <summary>Shows talks that are written as scripts.</summary>
public sealed partial class DialogueUIZyrel : Component
{
    public void ResetAllAutoBubbles() { }
}
