namespace Zyrel;

/// <summary>Hands on what the pointer does to whoever owns it.</summary>
public sealed class UIEventDelegateObject : Selectable, IPointerClick
{
    public delegate void UIEventDelegate(SceneObject sender, Pointer pointer);

    [Runtime] public UIEventDelegate? onPointerClick { get; set; }
    [Runtime] public UIEventDelegate? onPointerEnter { get; set; }
    [Runtime] public UIEventDelegate? onPointerExit { get; set; }

    public void OnPointerClick(Pointer pointer) => onPointerClick?.Invoke(Object, pointer);
    public override void OnPointerEnter(Pointer pointer) => onPointerEnter?.Invoke(Object, pointer);
    public override void OnPointerExit(Pointer pointer) => onPointerExit?.Invoke(Object, pointer);
}
