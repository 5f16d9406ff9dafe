namespace Zyrel;

/// <summary>Lets the cursor say what a click on this control would do.</summary>
public sealed class CursorOver : Component, IPointerHover
{
    private static CursorOver? hovered;

    public CursorIcon? Icon;

    /// <summary>What the control under the mouse has to say; null when it says nothing, or cannot be used.</summary>
    internal static CursorIcon? Said =>
        hovered.Alive() is { IsActive: true } over && over.Get<Selectable>() is { IsInteractable: true } ? over.Icon : null;

    public void OnPointerEnter(Pointer pointer) => hovered = this;

    public void OnPointerExit(Pointer pointer)
    {
        if (hovered == this) hovered = null;
    }
}
