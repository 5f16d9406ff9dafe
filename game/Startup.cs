namespace Zyrel;

/// <summary>Tells the floors below what only the game knows.</summary>
internal static class Startup
{
    public static void Run()
    {
        Text.Translate = Labels.Localize = static text => L10N.Localize(text, inScene: false);
        L10N.OnLocaleChanged += UseFonts;
        UseFonts();
    }

    private static void UseFonts() => Fonts.Language = ZData.Common.localeKey;
}
