namespace Zyrel.Engine;

/// <summary>Does something when clicked, or submitted while selected.</summary>
public class Button : Selectable, IPointerClick, ISubmit
{
    public Event OnClick = new();

    /// <summary>Clicks as a player would; a locked button does nothing.</summary>
    [Callable]
    public void Click()
    {
        if (IsInteractable) OnClick.Invoke();
    }

    public virtual void OnPointerClick(Pointer pointer) => Click();
    public virtual void OnSubmit() => Click();
}
