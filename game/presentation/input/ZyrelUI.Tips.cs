namespace Zyrel;

public static partial class ZyrelUI
{
    /// <summary>Explains buttons at the edge of the screen.</summary>
    public static void SetIconTips(string code) => Log.Info($"SetIconTips: {code}");
}
