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
    private bool isInitialized;

    /// <summary>Called once, when it is gone.</summary>
    [Runtime] public ZyrelVoidDelegate? onDismiss { get; set; }

    public Rectangle rtransform => Object.Rect!;
    public CanvasGroup canvasGroup { get; private set; }
    public Image? image { get; private set; }

    /// <summary>Where it was put last; it may be on its way there.</summary>
    public Vector2 anchoredPositionDest { get; private set; }

    /// <param name="setInfo">Fills the new popup before anybody sees it.</param>
    public static PopupBox InstantiatePopup(Template template, SceneObject parent, Action<PopupBox>? setInfo, ZyrelVoidDelegate? onDismiss = null)
    {
        var popup = template.Make<PopupBox>(parent);
        popup.Initialize();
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

    /// <summary>Looks for its parts, before anybody fills it.</summary>
    public virtual void Initialize()
    {
        if (isInitialized) return;
        isInitialized = true;
        canvasGroup = Object.GetOrAdd<CanvasGroup>();
        image = Object.GetBelow<Image>(withInactive: true);
    }

    public void SetOnDismissDelegate(ZyrelVoidDelegate? callback) => onDismiss = callback;

    public void SetAnchoredPosition(Vector2 position) => rtransform.Anchored = anchoredPositionDest = position;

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

    [Callable]
    public virtual void Dismiss()
    {
        Object.Destroy();
        NotifyEnd();
    }

    /// <summary>For whoever does not wait.</summary>
    [Callable]
    public void GoOn()
    {
        if (canvasGroup.Interactable) FadeAway();
    }

    /// <summary>What comes next begins at once: no light shall flash up between the two.</summary>
    protected void FadeAway()
    {
        canvasGroup.Interactable = canvasGroup.BlocksPointer = false;
        Get<Layer>()?.Enabled = false;
        Stop(fadeRoutine);
        var from = canvasGroup.Alpha;
        Start(ZyrelTweenHelper.DelegateTweenRoutine(fadeOutTime, time => canvasGroup.Alpha = from * (1 - time * time), Object.Destroy));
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
