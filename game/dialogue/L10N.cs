namespace Zyrel;

/// <summary>Puts texts into the player's language. "$&lt;Key&gt;" stands for the text of a key.</summary>
public static partial class L10N
{
    /// <summary>Raised when the player has chosen another language.</summary>
    public static event Action? OnLocaleChanged;

    public static LocalizationProfile? currentProfile { get; private set; }
    public static LocalizationProfile? defaultProfile => GetProfile("");
    public static string defaultLocaleKey => ZData.Config.localizationConfig.defaultLocale;

    public static LocalizationProfile? GetProfile(string localeKey) => ZData.Config.localizationConfig.GetProfile(localeKey);
    public static bool HasLocale(string localeKey) => localeKey != "" && GetProfile(localeKey) is not null;

    public static void RefreshCurrentProfile()
    {
        Log.Info($"L10N.RefreshCurrentProfile: {ZData.Common.localeKey}");
        currentProfile = GetProfile(ZData.Common.localeKey);
    }

    public static void NotifyLocaleChanged() => OnLocaleChanged?.Invoke();

    /// <summary>The language of the player's system, or English where the game does not speak it.</summary>
    public static ZyrelL10NLanguage GetSystemLanguage() => GetNSLanguage(Desktop.Language);

    public static ZyrelL10NLanguage GetNSLanguage(string code) => code switch
    {
        _ when code.StartsWith("zh-Hant") || code is "zh-TW" or "zh-HK" => ZyrelL10NLanguage.ChineseTraditional,
        _ when code.StartsWith("zh") => ZyrelL10NLanguage.ChineseSimplified,
        _ when code.StartsWith("ja") => ZyrelL10NLanguage.Japanese,
        _ => ZyrelL10NLanguage.English,
    };

    public static string Localize(string text, bool inScene) =>
        text.StartsWith("$<") && text.IndexOf('>') is > 0 and var end ? FromKey(text[2..end]) : text;

    private static string FromKey(string key) => currentProfile?.GetString(key) ?? key;
}
