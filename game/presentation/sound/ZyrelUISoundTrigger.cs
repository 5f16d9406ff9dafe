namespace Zyrel;

/// <summary>Lets the control beside it click when it is used. It has to come first: the control may close the whole screen.</summary>
public sealed class ZyrelUISoundTrigger : Component, IPointerClick, ISubmit
{
    public void OnPointerClick(Pointer pointer) => OnSubmit();

    public void OnSubmit()
    {
        if (Get<Selectable>() is not { IsInteractable: false }) ZyrelSoundManager.TriggerSound("button_click");
    }
}
