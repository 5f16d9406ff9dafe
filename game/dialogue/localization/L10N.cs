using System.Globalization;

namespace Zyrel;

/// <summary>Puts texts into the player's language.</summary>
/// <remarks>"$&lt;Key&gt;" stands for the text of a key, "@&lt;Name&gt;" for something that changes while the game runs.</remarks>
public static partial class L10N
{
    /// <summary>Raised when the player has chosen another language.</summary>
    public static event Action? OnLocaleChanged;

    public static LocalizationProfile? currentProfile { get; private set; }
    public static LocalizationProfile? defaultProfile => GetProfile("");
    public static string defaultLocaleKey => ZData.Config.localizationConfig.defaultLocale;

    /// <summary>Letters a second in a speech bubble.</summary>
    public static int typewriterSpeed { get; private set; } = 40;

    /// <summary>Letters from one tick of the typewriter to the next.</summary>
    public static int typewriterSoundModulus { get; private set; } = 2;

    /// <summary>How dates and numbers are written on the screen.</summary>
    public static CultureInfo GameUICultureInfo { get; private set; } = CultureInfo.InvariantCulture;

    public static LocalizationProfile? GetProfile(string localeKey) => ZData.Config.localizationConfig.GetProfile(localeKey);
    public static bool HasLocale(string localeKey) => localeKey != "" && GetProfile(localeKey) is not null;

    public static void RefreshCurrentProfile()
    {
        Log.Info($"L10N.RefreshCurrentProfile: {ZData.Common.localeKey}");
        currentProfile = GetProfile(ZData.Common.localeKey);
        if (currentProfile is not { } profile) return;
        (typewriterSpeed, typewriterSoundModulus) = (profile.typewriterSpeed, profile.typewriterSoundModulus);
        // What is there at once has to be read all the same.
        Speech.CharactersPerSecond = typewriterSpeed > 0 ? typewriterSpeed : new LocalizationProfile().typewriterSpeed;
        Text.Breaks = Phrases.Of(profile.language);
        GameUICultureInfo = CultureOf(profile);
    }

    /// <summary>Some systems come without any language data; dates are then written in the plainest way.</summary>
    private static CultureInfo CultureOf(LocalizationProfile profile)
    {
        try
        {
            return CultureInfo.GetCultureInfo(profile.cultureLocaleName);
        }
        catch (CultureNotFoundException)
        {
            return CultureInfo.InvariantCulture;
        }
    }

    /// <summary>Gives a plain text the line spacing of the language. Others follow it by themselves.</summary>
    public static void RefreshUITextProperties(Text text)
    {
        if (currentProfile is { } profile && text is not UITextEx) text.LineSpacing = profile.lineSpacing;
    }

    /// <summary>Texts follow first, since others may measure them. Those out of sight do when they come back.</summary>
    public static void NotifyLocaleChanged()
    {
        foreach (var text in Scenes.FindAll<UITextEx>()) text.ApplyLocaleMod();
        OnLocaleChanged?.Invoke();
    }

    /// <summary>What a system writes like: English stands for all that part their words with spaces.</summary>
    public static ZyrelL10NLanguage GetNSLanguage(string code) => code switch
    {
        _ when code.StartsWith("zh-Hant") || code is "zh-TW" or "zh-HK" => ZyrelL10NLanguage.ChineseTraditional,
        _ when code.StartsWith("zh") => ZyrelL10NLanguage.ChineseSimplified,
        _ when code.StartsWith("ja") => ZyrelL10NLanguage.Japanese,
        _ => ZyrelL10NLanguage.English,
    };
}
