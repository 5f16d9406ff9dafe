namespace Zyrel;

/// <summary>Tells something at the edge of a page. The page says when it comes and goes.</summary>
public sealed class BannerPopup : Component
{
    private const float FadeTime = 0.1f;

    private CanvasGroup canvasGroup;
    private Routine? popupRoutine;

    public Text bannerText;
    public Text? optionalTitle;
    public Image? optionalImage;

    /// <summary>The same parts for players who have everything drawn larger.</summary>
    public Text? bannerText_Zoomed;
    public Text? optionalTitle_Zoomed;
    public Image? optionalImage_Zoomed;

    /// <summary>The paper, and how much it grows for them.</summary>
    public Rectangle? zoomableBg;
    public float zoomableScale = 1.2f;

    public void SetText(string text) => bannerText.Words = text;
    public void SetTitle(string title) => optionalTitle?.Words = title;

    /// <summary>Without a picture there is more room for the words.</summary>
    public void SetImage(Sprite? sprite)
    {
        if (optionalImage is null) return;
        optionalImage.Sprite = sprite;
        optionalImage.Object.Active = sprite is not null;
    }

    public void AnimatePopup(bool popup)
    {
        if (!Object.ActiveInTree) return;
        Stop(popupRoutine);
        var from = canvasGroup.Alpha;
        popupRoutine = Start(ZyrelTweenHelper.DelegateTweenRoutine(FadeTime, part => canvasGroup.Alpha = float.Lerp(from, popup ? 1 : 0, part)));
    }

    protected override void OnCreate()
    {
        canvasGroup = Object.GetOrAdd<CanvasGroup>();
        canvasGroup.Alpha = 0;
        Choose(ref bannerText!, bannerText_Zoomed);
        Choose(ref optionalTitle, optionalTitle_Zoomed);
        Choose(ref optionalImage, optionalImage_Zoomed);
        if (zoomableBg is not null && ZyrelUI.IsZoomed) zoomableBg.LocalScale = new(zoomableScale, zoomableScale, 1);
    }

    /// <summary>Of each pair only one is seen, and from here on written to.</summary>
    private static void Choose<T>(ref T? part, T? zoomed) where T : Component
    {
        if (part is null || zoomed is null) return;
        (ZyrelUI.IsZoomed ? part : zoomed).Object.Active = false;
        if (!ZyrelUI.IsZoomed) return;
        zoomed.Object.Active = true;
        part = zoomed;
    }
}
