namespace Zyrel;

/// <summary>A button that either pointer or selection belongs to, never both: what the player has in hand decides.</summary>
public class UIButtonEx : Button
{
    public override void OnPointerEnter(Pointer pointer)
    {
        if (ZyrelUI.IsController) OnPointerExit(Pointer.None);
        else base.OnPointerEnter(pointer);
    }

    public override void OnSelect()
    {
        if (ZyrelUI.IsController) base.OnSelect();
        else OnDeselect();
    }

    public override void OnSubmit()
    {
        if (ZyrelUI.IsController) base.OnSubmit();
    }
}
