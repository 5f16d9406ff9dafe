namespace Zyrel.Engine;

public enum ControlState { Normal, Highlighted, Pressed, Selected, Disabled }

/// <summary>Something the player can point at, select and use. Base of all controls.</summary>
public partial class Selectable : Component, IPointerHover, IPointerPress, ISelection
{
    private static readonly List<Selectable> all = [];

    private bool isHovered;
    private bool isPressed;
    private bool isSelected;

    /// <summary>Off while the player uses keys or a pad: then only what is selected is lit, wherever the mouse was left.</summary>
    public static bool ShowsHover { get; set; } = true;

    /// <summary>The control's own switch; the groups above must agree.</summary>
    public bool Interactable { get; set; } = true;

    public bool IsInteractable => Interactable && IsActive && CanvasGroup.LetUse(Object);

    /// <summary>The state that was last shown.</summary>
    public ControlState State { get; private set; }

    /// <summary>Makes this the control that keys and pads use.</summary>
    [Callable]
    public virtual void Select() => UIEvents.Selected = Object;

    /// <summary>Shows the normal state at once, whatever pointer and selection say.</summary>
    public void ClearState()
    {
        isHovered = isPressed = isSelected = false;
        Refresh(atOnce: true);
    }

    public virtual void OnPointerEnter(Pointer pointer)
    {
        isHovered = true;
        Refresh();
    }

    public virtual void OnPointerExit(Pointer pointer)
    {
        isHovered = false;
        Refresh();
    }

    public virtual void OnPointerDown(Pointer pointer)
    {
        isPressed = true;
        Refresh();
    }

    public virtual void OnPointerUp(Pointer pointer)
    {
        isPressed = false;
        Refresh();
    }

    public virtual void OnSelect()
    {
        isSelected = true;
        Refresh();
    }

    public virtual void OnDeselect()
    {
        isSelected = false;
        Refresh();
    }

    /// <summary>Groups may have been locked or opened: has every control show how it stands.</summary>
    internal static void RefreshAll()
    {
        for (var i = 0; i < all.Count; i++) all[i].Refresh();
    }

    protected override void OnEnable()
    {
        all.Add(this);
        isSelected = UIEvents.Selected == Object;
        Refresh(atOnce: true);
    }

    protected override void OnDisable()
    {
        all.Remove(this);
        isHovered = isPressed = false;
    }

    /// <summary>Called whenever another state is to be shown.</summary>
    protected virtual void OnStateChanged(ControlState state, bool atOnce)
    {
        for (var i = 0; i < Object.Components.Count; i++)
            if (Object.Components[i] is IStateView view) view.Show(state, atOnce);
    }

    private void Refresh(bool atOnce = false)
    {
        var locked = CanvasGroup.FindLock(Object);
        var answers = locked is null && IsActive;
        var now = !Interactable || locked is { ShowsLock: true } ? ControlState.Disabled
            // What is lit may stay so, but nothing lights up or sinks.
            : !answers && State is ControlState.Normal or ControlState.Disabled ? ControlState.Normal
            : answers && isPressed && isHovered ? ControlState.Pressed
            : isSelected ? ControlState.Selected
            : isHovered && ShowsHover ? ControlState.Highlighted
            : ControlState.Normal;
        if (State == now && !atOnce) return;
        State = now;
        OnStateChanged(now, atOnce);
    }
}

/// <summary>Shows the state of the control beside it.</summary>
public interface IStateView
{
    void Show(ControlState state, bool atOnce);
}
