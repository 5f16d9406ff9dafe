namespace Zyrel;

/// <summary>Lies on an event card that can be picked as an answer. Where the event could have gone another way, its button turns the card over.</summary>
public sealed class ZyrelDraftEventPickMark : Component
{
    public Image pickMark;
    public Button switchButton;
    public ButtonIconTip? switchButtonTip;

    private ZyrelVoidDelegate? switchDelegate;

    public Rectangle rectTransform => Object.Rect!;
    public bool IsSwitchable => switchButton.Object.Active;
    public bool IsPickable => pickMark.Object.Active;

    public void SetSwtichable(bool switchable) => switchButton.Object.Active = switchable;

    public void SetPickable(bool pickable)
    {
        pickMark.Object.Active = pickable;
        switchButtonTip?.SetActive(pickable && IsSwitchable);
    }

    public void SetSwitchDelegate(ZyrelVoidDelegate? callback) => switchDelegate = callback;
    public void Switch() => switchDelegate?.Invoke();
    public void OnClickSwitch() => Switch();

    public void Reset()
    {
        SetSwtichable(false);
        SetPickable(false);
        SetSwitchDelegate(null);
    }

    protected override void OnCreate() => switchButton.OnClick.Add(OnClickSwitch);
}
