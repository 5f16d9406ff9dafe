namespace Zyrel;

/// <summary>Shows something closely, over whatever is open.</summary>
public class ItemDetailPopup : Component
{
    private Routine? popupRoutine;
    private ZyrelCanvasGroupTweener? fading;
    private bool isClosing;

    public Image? image;
    public Text? text;

    [Runtime] public ZyrelVoidDelegate? onClose { get; set; }

    public void SetOnClose(ZyrelVoidDelegate? callback) => onClose = callback;

    /// <summary>A thing without a picture keeps the one that was drawn; without words it has none.</summary>
    public virtual void InitWithInfo(ItemDetailPageInfo info)
    {
        if (info.image is not null && image is not null) (image.Enabled, image.Sprite) = (true, info.image);
        text?.Words = info.text;
    }

    public virtual void Popup(ZyrelVoidDelegate? onEnd = null) => AnimatePopup(true, onEnd);

    [Callable]
    public virtual void OnClickClose() => Dismiss();

    public virtual void Dismiss()
    {
        if (isClosing) return;
        isClosing = true;
        AnimatePopup(false, () =>
        {
            Object.Destroy();
            onClose?.Invoke();
        });
    }

    // Stages put the pointer to rest while something happens, but this wants to be closed.
    protected override void OnEnable() => Foreground.ShowCursor(this, true);
    protected override void OnDisable() => Foreground.ShowCursor(this, false);

    private void AnimatePopup(bool isPopup, ZyrelVoidDelegate? onEnd)
    {
        Stop(popupRoutine);
        ZyrelSoundManager.TriggerSound(isPopup ? "envelope_open" : "envelope_close");
        // With the dark around it, or the whole picture jumps.
        (fading ??= new(Object, this)).AnimateAlphaFade(ZyrelCommonPopupTweener.PopTime, fadeIn: isPopup);
        popupRoutine = Start(ZyrelCommonPopupTweener.TweenPopupRoutine(image?.Rect ?? Object.Rect!, isPopup, onEnd));
    }
}
