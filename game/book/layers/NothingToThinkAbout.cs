namespace Zyrel;

/// <summary>A sheet that says so, and where thoughts come from.</summary>
public sealed class NothingToThinkAbout : Component, IThinkingScreen
{
    [Runtime] public ZyrelVoidDelegate? dismissDelegate { get; set; }
    [Runtime] public AddLayerContainer? RefBookLayerContainer { get; set; }

    public void Initialize() { }
    public void Show() => Start(ZyrelCommonPopupTweener.TweenPopupRoutine(Object.Rect!, isPopup: true, null));

    [Callable]
    public void Dismiss() => dismissDelegate?.Invoke();
}
