namespace Zyrel;

/// <summary>A sheet that says so, and where thoughts come from.</summary>
public sealed class NothingToThinkAbout : Component, IThinkingScreen, IMindmapScreen
{
    [Runtime] public ZyrelVoidDelegate? dismissDelegate { get; set; }
    [Runtime] public AddLayerContainer? RefBookLayerContainer { get; set; }

    public void Initialize() { }
    public void Show() => AnimatePopup(popup: true, null);

    [Callable]
    public void Dismiss() => dismissDelegate?.Invoke();

    public void AnimatePopup(bool popup, ZyrelVoidDelegate? onEnd) => Start(ZyrelCommonPopupTweener.TweenPopupRoutine(Object.Rect!, popup, onEnd));

    ZyrelVoidDelegate? IMindmapScreen.closeDelegate { set => dismissDelegate = value; }
    ZyrelStageDelegate? IMindmapScreen.qedJumpDelegate { set { } }
    bool IMindmapScreen.HasUnsavedChanges => false;
    void IMindmapScreen.Init() { }
    void IMindmapScreen.InitWithMap(ZyrelMindMap_Save save) { }
}
