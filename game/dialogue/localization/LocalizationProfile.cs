namespace Zyrel;

/// <summary>One language: its name, its manners, and its texts by key.</summary>
public sealed partial class LocalizationProfile
{
    [Id] public string localeKey = "";
    public string localeName = "";
    public bool enabled = true;
    public ZyrelL10NLanguage language;

    /// <summary>How dates and numbers are written on the screen.</summary>
    public string cultureLocaleName = "";

    /// <summary>A table of the locale's text folder whose entries win over all others.</summary>
    public string refFile = "";
    public int typewriterSpeed = 40;
    public int typewriterSoundModulus = 2;

    /// <summary>A family of fonts for all its texts, in place of those that the game would choose.</summary>
    public string customFont = "";
    public float lineSpacing = 1.2f;
    public bool fixChineseTextLayout = true;
}
