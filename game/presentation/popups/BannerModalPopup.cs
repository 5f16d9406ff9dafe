using System.Collections;

namespace Zyrel;

/// <summary>A notice across the screen that stays until the player has read it.</summary>
public sealed class BannerModalPopup : Component
{
    /// <summary>Words, or that something costs more than the player has.</summary>
    public enum InfoType { Text, Coin }

    private const float FadeTime = 0.2f;

    private Layer layer;
    private CanvasGroup canvasGroup;
    private Routine? popupRoutine;

    public Text infoText;
    public TextFitResizeBox infoBox;
    public Rectangle coinInfoBox;

    public static BannerModalPopup InstantiateAndPopupInfoText(Template template, string text)
    {
        var popup = Make(template, InfoType.Text);
        popup.SetText(text);
        return popup;
    }

    public static BannerModalPopup InstantiateAndPopupNoCoin(Template template) => Make(template, InfoType.Coin);

    public void SetInfoType(InfoType type)
    {
        infoBox.box.Object.Active = type == InfoType.Text;
        coinInfoBox.Object.Active = type == InfoType.Coin;
    }

    public void SetText(string text)
    {
        infoText.Words = text;
        infoBox.Fit(infoText);
    }

    /// <summary>Nobody can use it while it comes or goes.</summary>
    public void AnimatePopup(bool popup, ZyrelVoidDelegate? onEnd = null)
    {
        Stop(popupRoutine);
        popupRoutine = Start(Fade(popup, onEnd));
    }

    [Callable]
    public void Dismiss() => AnimatePopup(false, Object.Destroy);

    protected override void OnCreate()
    {
        canvasGroup = Object.GetOrAdd<CanvasGroup>();
        layer = Object.GetOrAdd<Layer>();
    }

    protected override void OnUpdate()
    {
        if (layer.Takes(ZyrelInput.confirm || ZyrelInput.cancel)) Dismiss();
    }

    private static BannerModalPopup Make(Template template, InfoType type)
    {
        var popup = template.Make<BannerModalPopup>();
        popup.SetInfoType(type);
        popup.AnimatePopup(true);
        return popup;
    }

    private IEnumerator Fade(bool popup, ZyrelVoidDelegate? onEnd)
    {
        canvasGroup.Interactable = false;
        yield return ZyrelTweenHelper.DelegateTweenRoutine(FadeTime, part => canvasGroup.Alpha = popup ? part : 1 - part);
        canvasGroup.Interactable = popup;
        onEnd?.Invoke();
    }
}
