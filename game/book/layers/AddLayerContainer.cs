using System.Collections;

namespace Zyrel;

/// <summary>Holds the screens that lie over the journal, the newest in front. A click beside the newest puts them all away.</summary>
public sealed class AddLayerContainer : Component, IPointerClick
{
    private const float FadeTime = 0.4f;

    public delegate void AddLayerContainerDelegate(AddLayerContainer container);

    /// <summary>Shows the journal, which goes out of focus below the screens.</summary>
    public Camera? blurFX;

    /// <summary>The light on the journal, which goes out as shadow falls on it.</summary>
    public CanvasGroup? lightCanvasGroup;

    private readonly List<AddLayerContent> attachedContents = [];

    public event AddLayerContainerDelegate? OnLayerAttached;
    public event AddLayerContainerDelegate? OnLayerDetached;

    public int GetLayerCount() => attachedContents.Count;

    /// <summary>The first screen of a kind, while it is open.</summary>
    public T? FindInstance<T>() where T : AddLayerContent => attachedContents.OfType<T>().FirstOrDefault();

    public void AttachLayerContent(AddLayerContent content)
    {
        content.SetLayerContainer(this);
        content.OnPreLayerAttach();
        content.Object.SetParent(Object);
        attachedContents.Add(content);
        content.OnPostLayerAttach();
        OnLayerAttached?.Invoke(this);
    }

    public void DetachLayerContent(AddLayerContent content)
    {
        PreDetachLayerContent(content);
        End(content);
        if (attachedContents.Count == 0) lightCanvasGroup?.Alpha = 1;
        OnLayerDetached?.Invoke(this);
    }

    /// <summary>From now on the screen counts as closed, though it may still be fading out.</summary>
    public void PreDetachLayerContent(AddLayerContent content) => attachedContents.Remove(content);

    public void DetachAll()
    {
        foreach (var content in attachedContents.ToArray()) End(content);
        attachedContents.Clear();
        SetBlurEffect(false);
        lightCanvasGroup?.Alpha = 1;
        OnLayerDetached?.Invoke(this);
    }

    public void SetBlurEffect(bool enable) => blurFX.Alive()?.Blur.Strength = enable ? 1 : 0;
    public void ForceEnableBlur() => SetBlurEffect(true);
    public void RefreshBlurEffect() => SetBlurEffect(GetLayerCount() > 0);

    public void AnimateLightAndShadowGroup(CanvasGroup shadowCanvasGroup, bool showAddLayer, ZyrelVoidDelegate? onComplete = null) =>
        AnimateLightAndShadowGroup(FadeTime, shadowCanvasGroup, showAddLayer, onComplete);

    /// <summary>Lets a screen's shadow fall on the journal, or the light return.</summary>
    public void AnimateLightAndShadowGroup(float transitionTime, CanvasGroup shadowCanvasGroup, bool showAddLayer, ZyrelVoidDelegate? onComplete = null) =>
        Start(FadeLightAndShadowGroup(transitionTime, shadowCanvasGroup, showAddLayer, onComplete));

    /// <summary>A screen that just comes, goes or tells something stays as it is. So does one from which a press only slid off.</summary>
    public void OnPointerClick(Pointer pointer)
    {
        if (attachedContents is not [.., { Object: var top }] || pointer.Over != top || UIEvents.At(pointer.PressPosition) != top || !CanvasGroup.LetUse(top)) return;
        Log.Info("OnPointerClick");
        // Alone, it goes as by its cross: seen and heard.
        if (attachedContents.Count == 1 && top.GetBelow<Layer>() is { } layer) layer.GoBack();
        else DetachAll();
    }

    protected override void OnCreate() => SetBlurEffect(false);

    private static void End(AddLayerContent content)
    {
        content.OnPreLayerDetach();
        content.Object.Destroy();
        content.OnPostLayerDetach();
    }

    /// <summary>Ends early, and tells nobody, when the screen is gone meanwhile.</summary>
    private IEnumerator FadeLightAndShadowGroup(float transitionTime, CanvasGroup shadow, bool show, ZyrelVoidDelegate? onComplete)
    {
        var curve = show ? ZyrelAnimationCurves.Presets.QuartEaseIn : ZyrelAnimationCurves.Presets.QuartEaseOut;
        var (from, to) = show ? (0f, 1f) : (1f, 0f);
        for (var elapsed = 0f; elapsed < transitionTime; elapsed += Clock.Delta)
        {
            var part = elapsed / transitionTime;
            shadow.Alpha = float.Lerp(from, to, curve.At(part));
            lightCanvasGroup?.Alpha = float.Lerp(to, from, part);
            yield return null;
            if (shadow.IsGone) yield break;
        }
        shadow.Alpha = to;
        lightCanvasGroup?.Alpha = from;
        onComplete?.Invoke();
    }
}
