namespace Zyrel;

public static partial class ZyrelUI
{
    private static ButtonIconTipBar? iconTips;
    private static string shownTips = "";

    /// <summary>The one bar of the game. Each scene gets a new one when it first has something to explain.</summary>
    private static ButtonIconTipBar? IconTips => iconTips.Alive() ?? (iconTips = ZData.Config.buttonIconConfig.tipBarTemplate?.Make<ButtonIconTipBar>());

    /// <summary>Explains buttons at the edge of the screen; see <see cref="ButtonIconTipBarSummary"/> for the code.</summary>
    public static void SetIconTips(string code)
    {
        // Some screens say it in every frame.
        if (code == (iconTips.Alive() is null ? "" : shownTips)) return;
        Log.Info($"SetIconTips: {code}");
        shownTips = code;
        IconTips?.SetSummary(code);
    }
}
