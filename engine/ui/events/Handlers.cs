namespace Zyrel.Engine;

// Components take part in the UI by these. Whoever calls them by hand passes Pointer.None.

/// <summary>Notices the pointer coming and going, over itself or anything below it.</summary>
public interface IPointerHover
{
    void OnPointerEnter(Pointer pointer);
    void OnPointerExit(Pointer pointer);
}

/// <summary>Notices the button or finger going down on it, and coming up again wherever that is.</summary>
public interface IPointerPress
{
    void OnPointerDown(Pointer pointer);
    void OnPointerUp(Pointer pointer);
}

/// <summary>Is clicked: pressed and let go without dragging anything.</summary>
public interface IPointerClick
{
    void OnPointerClick(Pointer pointer);
}

/// <summary>Is dragged. Whatever was pressed gets the whole drag, also when it hangs elsewhere meanwhile.</summary>
public interface IPointerDrag
{
    void OnBeginDrag(Pointer pointer);
    void OnDrag(Pointer pointer);
    void OnEndDrag(Pointer pointer);
}

/// <summary>Turns with the mouse wheel.</summary>
public interface IPointerScroll
{
    void OnScroll(Pointer pointer);
}

/// <summary>Is told inside the call that changes the selection.</summary>
public interface ISelection
{
    void OnSelect();
    void OnDeselect();
}

/// <summary>Answers the confirm key while it is selected.</summary>
public interface ISubmit
{
    void OnSubmit();
}
