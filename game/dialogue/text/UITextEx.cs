namespace Zyrel;

/// <summary>A text that follows the manners of the player's language: its line spacing, its ellipsis, and what may begin a line.</summary>
public sealed partial class UITextEx : Text
{
    // Marks at the beginning of a line are moved afterwards, so no place is wrong.
    private static readonly LineBreakJudge anyPlace = static (earlier, before, after) =>
        Breaks?.Invoke(earlier, before, after) is { } place and > LineBreak.Possible ? place : LineBreak.Possible;

    private bool enableChineseL10nTweaks;

    /// <summary>Multiplies the line spacing of the language.</summary>
    public float customLineSpacingMultiplier { get; set; } = 1;

    public void ApplyLocaleMod()
    {
        if (L10N.currentProfile is not { } profile) return;
        LineSpacing = profile.lineSpacing * customLineSpacingMultiplier;
        enableChineseL10nTweaks = profile.fixChineseTextLayout;
        if (enableChineseL10nTweaks) AlignsInk = false;
        MarkLayoutStale();
    }

    /// <summary>Writes a text the way that it will be shown: with the ellipsis of the language, and the game's own red.</summary>
    public string Mend(string text) =>
        (enableChineseL10nTweaks ? text.Replace("...", "…") : text).Replace("<color=red>", "<color=#e70b46>");

    protected override LineBreakJudge? PlacesToBreak => enableChineseL10nTweaks ? anyPlace : base.PlacesToBreak;

    protected override void OnEnable()
    {
        base.OnEnable();
        ApplyLocaleMod();
    }

    protected override string Compose(string words) => Mend(base.Compose(words));

    protected override void OnLaidOut(TextLayout layout)
    {
        if (enableChineseL10nTweaks) FixPunctuationOnLineStart(layout);
    }
}
