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

    public LocalizationProfile? GetProfile(ZyrelL10NLanguage language) =>
        Array.Find(profiles, profile => profile.enabled && profile.language == language);
}

public enum ZyrelL10NLanguage { ChineseSimplified, ChineseTraditional, English, Japanese }
