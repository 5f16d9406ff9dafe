namespace Zyrel;

/// <summary>The languages that the game speaks.</summary>
[Config("languages")]
public sealed partial class ZyrelLocalizationConfig
{
    /// <summary>In the order of the language switch.</summary>
    public LocalizationProfile[] profiles = [];
    public string defaultLocale = "";
    public bool forceLocalizeTranscript;

    /// <summary>The enabled profile of a locale key; the default one for an empty key.</summary>
    public LocalizationProfile? GetProfile(string localeKey) =>
        Array.Find(profiles, profile => profile.enabled && profile.localeKey == (localeKey == "" ? defaultLocale : localeKey));

    /// <summary>The language that a system speaks, "fr-CA", whatever its country; null when the game does not.</summary>
    public LocalizationProfile? GetSystemProfile(string system) =>
        Array.Find(profiles, profile => profile.enabled && profile.language == L10N.GetNSLanguage(system) && Tongue(profile.cultureLocaleName) == Tongue(system));

    /// <summary>By its place among all profiles, those that are switched off as well.</summary>
    public LocalizationProfile? GetProfile(int index) => profiles.ElementAtOrDefault(index);

    public int GetEnabledProfileCount() => profiles.Count(static profile => profile.enabled);

    /// <summary>The place of a language in the switch; -1 when it is not offered there.</summary>
    public int GetEnabledIndex(string localeKey) => Array.FindIndex([.. profiles.Where(static profile => profile.enabled)], profile => profile.localeKey == localeKey);

    private static string Tongue(string culture) => culture.Split('-', '_')[0];

    public static string LocaleKeyFromZyrelLanguage(ZyrelL10NLanguage language) => language switch
    {
        ZyrelL10NLanguage.ChineseSimplified => "zh-cn",
        ZyrelL10NLanguage.ChineseTraditional => "zh-Hant",
        ZyrelL10NLanguage.Japanese => "ja-jp",
        _ => "en-us",
    };
}

public enum ZyrelL10NLanguage { ChineseSimplified, ChineseTraditional, English, Japanese }
