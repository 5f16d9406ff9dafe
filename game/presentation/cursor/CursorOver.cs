namespace Zyrel;

/// <summary>Lets the cursor say what a click on this control would do.</summary>
public sealed class CursorOver : Component, IPointerHover
{
    public CursorIcon? Icon;

    private bool isHovered;

    public void OnPointerEnter(Pointer pointer) => isHovered = true;

    public void OnPointerExit(Pointer pointer) => isHovered = false;

    protected override void OnLateUpdate() =>
        PlayerCursor.SelectedIcon = isHovered && Get<Selectable>() is { IsInteractable: true } && Icon is { } icon ? icon.Id : PlayerCursor.NoIcon;

    protected override void OnDisable()
    {
        isHovered = false;
        PlayerCursor.SelectedIcon = PlayerCursor.NoIcon;
    }
}
