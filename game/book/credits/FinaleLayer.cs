namespace Zyrel;

/// <summary>What stays when all names have passed.</summary>
public sealed class FinaleLayer : Component
{
    public CanvasGroup textGroup;
    public Image? logoImage;

    /// <summary>The logo for those who write with other letters.</summary>
    public List<SpriteKeyVariation> logoLocalizedVariations = [];

    public void Prepare()
    {
        textGroup.Alpha = 0;
        if (logoImage is null || logoLocalizedVariations.Find(static own => own.key == L10N.currentProfile?.localeKey) is not { } variation) return;
        logoImage.Sprite = variation.sprite;
        logoImage.UseNativeSize();
    }

    public void Popup() => new ZyrelCanvasGroupTweener(textGroup, this).AnimateAlphaFade(1, fadeIn: true);

    /// <summary>A picture for one language, "ja-jp".</summary>
    public sealed class SpriteKeyVariation
    {
        public string key = "";
        public Sprite sprite;
    }
}
