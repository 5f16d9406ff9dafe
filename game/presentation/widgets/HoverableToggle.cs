namespace Zyrel;

/// <summary>A toggle that tells when the mouse comes and goes.</summary>
public class HoverableToggle : Toggle
{
    public delegate void HoverDelegate(HoverableToggle sender, bool isIn);

    private bool isInRect;

    [Runtime] public HoverDelegate? hoverDelegate { get; set; }

    public void SetHoverDelegate(HoverDelegate? callback) => hoverDelegate = callback;
    public void Initialize() => isInRect = false;

    /// <summary>Tells of a change, and only of a change.</summary>
    public void NotifyHover(bool isIn)
    {
        if (isInRect == isIn) return;
        isInRect = isIn;
        DoHover(isIn);
    }

    public virtual void DoHover(bool isIn) => hoverDelegate?.Invoke(this, isIn);

    public override void OnPointerEnter(Pointer pointer)
    {
        base.OnPointerEnter(pointer);
        if (ZyrelUI.IsPC) NotifyHover(true);
    }

    public override void OnPointerExit(Pointer pointer)
    {
        base.OnPointerExit(pointer);
        if (ZyrelUI.IsPC) NotifyHover(false);
    }
}
