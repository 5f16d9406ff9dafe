using System.Collections;

namespace Zyrel;

/// <summary>A notice that comes, stays for a moment and goes by itself.</summary>
public class PopupBox : Component
{
    public Text? optionalTitleText;
    public Text? optionalInfoText;

    /// <summary>In seconds.</summary>
    public float fadeInTime = 1;
    public float keepTime = 1;
    public float fadeOutTime = 1;

    private Routine? fadeRoutine;
    private ZyrelVoidDelegate? onDismiss;

    public CanvasGroup canvasGroup => Object.GetOrAdd<CanvasGroup>();

    /// <param name="setInfo">Fills the new popup before anybody sees it.</param>
    public static PopupBox InstantiatePopup(Template template, SceneObject parent, Action<PopupBox>? setInfo, ZyrelVoidDelegate? onDismiss = null)
    {
        var popup = template.Make<PopupBox>(parent);
        popup.onDismiss = onDismiss;
        setInfo?.Invoke(popup);
        popup.Popup();
        return popup;
    }

    /// <summary>The same as soon as all earlier ones in the queue are gone. The next one comes before the end of this one is told.</summary>
    public static void EnqueueInstantiatePopup(
        Template template, DelegateQueue queue, SceneObject parent, Action<PopupBox>? setInfo, ZyrelVoidDelegate? onDismiss = null) =>
        queue.EnqueueAndExecuteIfEmpty(release => InstantiatePopup(template, parent, setInfo, () =>
        {
            release();
            onDismiss?.Invoke();
        }));

    /// <summary>Called once, when it is gone.</summary>
    public void SetOnDismissDelegate(Action? callback) => onDismiss = callback;

    public void SetAnchoredPosition(Vector2 position) => Object.Rect!.Anchored = position;

    public void SetText(string title, string info)
    {
        if (optionalTitleText is not null) optionalTitleText.Words = title;
        if (optionalInfoText is not null) optionalInfoText.Words = info;
    }

    public virtual void Popup() => FadeInOut();

    public virtual void FadeInOut()
    {
        Stop(fadeRoutine);
        fadeRoutine = Start(Fade());
    }

    public virtual void Dismiss()
    {
        Object.Destroy();
        NotifyEnd();
    }

    public void NotifyEnd()
    {
        var told = onDismiss;
        onDismiss = null;
        told?.Invoke();
    }

    private IEnumerator Fade()
    {
        yield return ZyrelTweenHelper.DelegateTweenRoutine(fadeInTime, time => canvasGroup.Alpha = time);
        yield return RoutineYields.WaitForSeconds(keepTime);
        yield return ZyrelTweenHelper.DelegateTweenRoutine(fadeOutTime, time => canvasGroup.Alpha = 1 - time);
        Dismiss();
    }
}
