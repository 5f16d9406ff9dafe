namespace Zyrel;

/// <summary>A text that follows the manners of the player's language: its line spacing, its ellipsis, and what may begin a line.</summary>
public sealed partial class UITextEx : Text
{
    private bool enableChineseL10nTweaks;

    /// <summary>Multiplies the line spacing of the language.</summary>
    public float customLineSpacingMultiplier { get; set; } = 1;

    public void ApplyLocaleMod()
    {
        if (L10N.currentProfile is not { } profile) return;
        LineSpacing = profile.lineSpacing * customLineSpacingMultiplier;
        enableChineseL10nTweaks = profile.fixChineseTextLayout;
        if (enableChineseL10nTweaks) AlignsInk = false;
        BreaksWell = Phrases.Of(profile.language);
        MarkLayoutStale();
    }

    /// <summary>Writes a text the way that it will be shown: with the ellipsis of the language, and the game's own red.</summary>
    public string Mend(string text) =>
        (enableChineseL10nTweaks ? text.Replace("...", "…") : text).Replace("<color=red>", "<color=#e70b46>");

    protected override void OnCreate()
    {
        base.OnCreate();
        L10N.OnLocaleChanged += ApplyLocaleMod;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ApplyLocaleMod();
    }

    protected override void OnDestroy()
    {
        L10N.OnLocaleChanged -= ApplyLocaleMod;
        base.OnDestroy();
    }

    protected override string Compose(string words) => Mend(base.Compose(words));

    protected override void OnLaidOut(TextLayout layout)
    {
        if (enableChineseL10nTweaks) FixPunctuationOnLineStart(layout);
    }
}
