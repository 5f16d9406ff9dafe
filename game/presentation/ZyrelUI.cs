namespace Zyrel;

/// <summary>How the player plays, and how large the screens are drawn.</summary>
public static partial class ZyrelUI
{
    public static void LoadFromConfig() { }
}
