using System.Collections;

namespace Zyrel;

/// <summary>Shows for a moment how much of a currency was found.</summary>
public sealed class CurrencyPopup : Component
{
    private const float distance = 70;
    private const float Apart = 0.12f;

    public Image banner;
    public Image imagePen;
    public Image imageDruem;
    public Text text;
    public CanvasGroup infoGroup;

    /// <summary>Shows one among the stage's own things, below those that are still open.</summary>
    public static void InstantiatePopup(Template template, CurrencyType currencyType, int amount)
    {
        Component? screen = StageUI.Current;
        screen ??= FrameworkEventHandler.Instance?.DialogueUI;
        if (screen is null) return;
        var others = Scenes.FindAll<CurrencyPopup>().Count();
        var popup = template.Make<CurrencyPopup>(screen.Object);
        popup.Object.Rect!.Anchored -= new Vector2(0, others * distance);
        popup.Show(currencyType, amount, others * Apart);
    }

    private void Show(CurrencyType currencyType, int amount, float soundDelay)
    {
        imagePen.Object.Active = currencyType == CurrencyType.Pen;
        imageDruem.Object.Active = currencyType == CurrencyType.Druem;
        text.Words = $"+{amount}";
        Start(Play());
        // Two slips in one moment would be one loud one.
        if (soundDelay > 0) Start(ZyrelTweenHelper.WaitBeforeRoutine(soundDelay, Sounds));
        else Sounds();
    }

    private IEnumerator Play()
    {
        var slip = new ZyrelImageTweener(banner, this);
        var info = new ZyrelCanvasGroupTweener(infoGroup, this);
        info.SetAlpha(0);
        slip.AnimateAlphaFade(0.1f, fadeIn: true);
        Start(ZyrelTweenHelper.Tween(0.2f, ZyrelAnimationCurves.Presets.ExpoEaseOut, SetHeight));
        // An empty slip would only raise questions.
        info.AnimateAlphaFade(0.1f, fadeIn: true);
        yield return RoutineYields.WaitForSeconds(1.2f);
        slip.AnimateAlphaFade(0.1f, fadeIn: false);
        info.AnimateAlphaFade(0.1f, fadeIn: false);
        yield return RoutineYields.WaitForSeconds(1);
        Object.Destroy();
    }

    private static void Sounds()
    {
        ZyrelSoundManager.TriggerSound("ratchet_turn1");
        ZyrelSoundManager.TriggerSound("currency_drop");
    }

    private void SetHeight(float part) => banner.Rect.Size = new(banner.Rect.Size.X, float.Lerp(16, 58, part));
}
