namespace Zyrel;

/// <summary>The developers' window into the game's data.</summary>
public sealed partial class ZyrelDevConsoleUI : Component
{
    public void RefreshStages() { }
}
