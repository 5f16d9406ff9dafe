namespace Zyrel;

/// <summary>A sheet that says so, and where thoughts come from.</summary>
public sealed class NothingToThinkAbout : Component, IThinkingScreen
{
    private ZyrelVoidDelegate? onClosed;

    [Runtime] public bool HasUnsavedChanges { get; set; }

    public void Open(IThinkingTopic? topic, ZyrelVoidDelegate onClosed)
    {
        this.onClosed = onClosed;
        Start(ZyrelCommonPopupTweener.TweenPopupRoutine(Object.Rect!, isPopup: true, null));
    }

    [Callable]
    public void Dismiss() => onClosed?.Invoke();
}
