namespace Zyrel;

/// <summary>A sheet that says so, and where thoughts come from.</summary>
public sealed class NothingToThinkAbout : Component, IThinkingScreen
{
    private ZyrelVoidDelegate? onClosed;
    private ZyrelCanvasGroupTweener fader;

    [Runtime] public bool HasUnsavedChanges { get; set; }

    public void Open(IThinkingTopic? topic, ZyrelVoidDelegate onClosed)
    {
        (this.onClosed, fader) = (onClosed, new(Object, this));
        AnimatePopup(true);
    }

    [Callable]
    public void Dismiss()
    {
        if (CanvasGroup.LetUse(Object)) AnimatePopup(false, onClosed);
    }

    private void AnimatePopup(bool isPopup, ZyrelVoidDelegate? onEnd = null)
    {
        ZyrelSoundManager.TriggerSound(isPopup ? "paper_cut1" : "paper_cut2");
        fader.SetInteractable(isPopup);
        fader.AnimateAlphaFade(ZyrelCommonPopupTweener.PopTime, isPopup);
        Start(ZyrelCommonPopupTweener.TweenPopupRoutine(Object.Rect!, isPopup, onEnd));
    }
}
