using System.Collections;

namespace Zyrel;

/// <summary>Lets the screen go dark for two seconds, with or without words, while something changes behind it.</summary>
public sealed class BlackscreenPopup : Component
{
    private const float FadeTime = 0.2f;
    private const float HoldTime = 2;

    private CanvasGroup canvasGroup;
    private Routine? popupRoutine;

    /// <summary>Shown only when there is something to say.</summary>
    public CanvasGroup infoBox;
    public Text infoText;

    public static BlackscreenPopup InstantiateAndPopupInfoText(Template template, string text)
    {
        var popup = template.Make<BlackscreenPopup>();
        popup.AnimateShow(text, popup.Object.Destroy);
        return popup;
    }

    public void AnimateShow(string text, ZyrelVoidDelegate? onEnd = null)
    {
        Stop(popupRoutine);
        popupRoutine = Start(Show(text, onEnd));
    }

    public void SetText(string text)
    {
        infoBox.Object.GetOrAdd<FadingPart>().Show(text != "");
        infoText.Words = text;
    }

    protected override void OnCreate() => canvasGroup = Object.GetOrAdd<CanvasGroup>();

    private IEnumerator Show(string text, ZyrelVoidDelegate? onEnd)
    {
        infoBox.Object.Active = canvasGroup.Interactable = false;
        yield return ZyrelTweenHelper.DelegateTweenRoutine(FadeTime, part => canvasGroup.Alpha = part);
        canvasGroup.Interactable = true;
        SetText(text);
        yield return RoutineYields.WaitForSeconds(HoldTime);
        yield return ZyrelTweenHelper.DelegateTweenRoutine(FadeTime, part => canvasGroup.Alpha = 1 - part);
        onEnd?.Invoke();
    }
}
