namespace Zyrel;

/// <summary>Switches of this build, and templates that many screens share.</summary>
public sealed class ZyrelMiscellaneous
{
    public Material? spriteLitMaterial;
    public Template? blackscreenPopupTemplate;
    public Template? bannerModalPopupTemplate;
    public Template? currencyPopupTemplate;
    public Template? topConfirmTemplate;
    public Template? topConfirmXLTemplate;
    public Template? effectSlideTemplate;
    public UIScaleMode uiScaleMode;
    public ZyrelInputMethod uiInputMethod;
    public Vector2 referenceResolution = new(1920, 1080);
    public Vector2 zoomedResolution = new(1600, 900);

    /// <summary>Seconds that a speech bubble waits for an emoticon.</summary>
    public float emoBubbleWaitTime = 0.6f;
    public Template? rewriteModePostProcessVolumeTemplate;
    public bool enableTweaksForCnPressReview;

    /// <summary>Saves when a page of the journal with changes is closed.</summary>
    public bool enableAutoSaveOnBookPage;
    public bool enableRuntimeDevConsole;
    public Template? devConsoleUI;
}
