namespace Zyrel;

/// <summary>Leads the selection through screens without a mouse.</summary>
public sealed partial class ZyrelUINaviHandler
{
    public static ZyrelUINaviHandler Instance { get; } = new();

    public void ResetBlockOnZyrelSceneLoad() { }
}
