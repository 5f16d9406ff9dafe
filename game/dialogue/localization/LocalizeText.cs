namespace Zyrel;

/// <summary>Lets a text speak of what the player has in hand: a mouse, a finger, keys or a pad.</summary>
public sealed class LocalizeText : Component
{
    public enum FitMode { None, MaxWidth }

    private Text targetText;
    private Vector2 initSize;

    /// <summary>What it says, as words or as a key, where nothing else is given.</summary>
    public string l10nKey = "";
    public string variationForTouch = "";

    /// <summary>For keys and pads alike; the two that follow are for one of them.</summary>
    public string variationForController = "";
    public string variationForKeyboard = "";
    public string variationForJoystick = "";

    /// <summary>The first text at or below the object if none is given.</summary>
    public Text? optionalRefText;

    /// <summary>Changes its words in the midst of being read, when the player takes up something else.</summary>
    public bool refreshOnInputChange;

    /// <summary>Draws the sides in to words that are shorter than the text was made for.</summary>
    public FitMode fitMode;

    protected override void OnCreate()
    {
        if (l10nKey == "" || (optionalRefText ?? Object.GetBelow<Text>(withInactive: true)) is not { } text) return;
        (targetText, initSize) = (text, text.Rect.Area.Size);
        if (refreshOnInputChange) WhileEnabled(() => ZyrelUI.OnKeyNamesChange += Refresh, () => ZyrelUI.OnKeyNamesChange -= Refresh);
        else WhileEnabled(() => L10N.OnLocaleChanged += Refresh, () => L10N.OnLocaleChanged -= Refresh);
        WhileEnabled(Refresh, static () => { });
    }

    private void Refresh()
    {
        L10N.RefreshUITextProperties(targetText);
        targetText.Words = FindWords();
        if (fitMode == FitMode.MaxWidth) targetText.Rect.Size = initSize with { X = Math.Min(targetText.PreferredWidth, initSize.X) };
    }

    private string FindWords()
    {
        string[] wanted = ZyrelUI.IsTouch ? [variationForTouch]
            : ZyrelUI.IsController ? [ZyrelInput.IsKeyboard ? variationForKeyboard : variationForJoystick, variationForController]
            : [];
        return Array.Find(wanted, static words => words != "") ?? l10nKey;
    }
}
