namespace Zyrel;

/// <summary>Stands over the item in hand and says what to do with it.</summary>
public sealed class InventoryActionBox : Component
{
    public enum Mode { Init, Hidden, SelectTarget, Use }

    private readonly RoutineStub aniTipRoot = new();
    private ZyrelUIFloatingTweener arrowTweener;
    private ZyrelVoidDelegate? onClickUse;
    private Mode mode;

    public Button useButton;
    public Rectangle tipRoot;
    public Rectangle tipSelectTarget;
    public Rectangle tipUse;

    /// <summary>Says that it can also be used on something, if there is anything.</summary>
    public SceneObject tipUseOrTarget;
    public Rectangle arrow;

    public void Init()
    {
        arrowTweener = new(arrow, this)
        {
            Direction = ZyrelUIFloatingTweener.FloatingDirection.Y, FloatingOffsetRangeOnDirection = 8, FloatingFreq = 4,
        };
        useButton.OnClick.Add(() => onClickUse?.Invoke());
    }

    public void SetOnClickUse(Action callback) => onClickUse = callback;
    public void SetPosition(float x, float y) => Object.Rect!.Anchored = new(x, y);

    public void SetMode(Mode newMode, bool animate)
    {
        if (mode == newMode) return;
        mode = newMode;
        if (mode != Mode.Hidden)
        {
            tipSelectTarget.Object.Active = mode == Mode.SelectTarget;
            tipUse.Object.Active = mode == Mode.Use;
            Object.Active = true;
            AnimatePopup(true);
        }
        else if (animate) AnimatePopup(false, () => Object.Active = false);
        else Object.Active = false;
    }

    private void AnimatePopup(bool popup, ZyrelVoidDelegate? onEnd = null)
    {
        if (popup) arrowTweener.AnimateFloating(0.1f);
        aniTipRoot.Start(ZyrelCommonPopupTweener.TweenPopupRoutine(tipRoot, popup, onEnd), this);
    }
}
