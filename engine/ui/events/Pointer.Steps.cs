namespace Zyrel.Engine;

public sealed partial class Pointer
{
    /// <summary>In units of the standard canvas: a hand is never quite still.</summary>
    private const float DragThreshold = 10;

    /// <summary>In seconds from press to press, also of keys.</summary>
    public const double DoubleClickTime = 0.5;

    /// <summary>What was pressed last, by any pointer, since every touch is a new one. A press on a curtain or on bare paper is in vain; for any other the frame is 0.</summary>
    private static (SceneObject? Thing, Vector2 Place, double Time, long VainFrame) lastPress;

    private readonly List<SceneObject> entered = [];
    private SceneObject? pressed;
    private SceneObject? clicked;
    private SceneObject? dragged;

    /// <summary>Where it has been since when, but for the unrest of a hand.</summary>
    private (Vector2 Place, double Since) rest;

    /// <summary>The last frame whose input had this pointer.</summary>
    internal long LastFrame { get; private set; }

    /// <summary>Hands the press over to the scene, into which something is pulled out of the UI.</summary>
    public void LeaveUI()
    {
        LetGo();
        clicked = dragged = null;
        (IsDragging, IsOverUI) = (true, false);
    }

    /// <summary>Looks where the pointer is now.</summary>
    internal void Move(Vector2 position, Vector2 wheel)
    {
        if (LastFrame != Frame.Number)
        {
            Delta = LastFrame == 0 ? Vector2.Zero : position - Position;
            LastFrame = Frame.Number;
        }
        (Position, Wheel) = (position, wheel);
        if (!IsNear(rest.Place)) rest = (Position, Clock.RealTime);
        Over = UIEvents.At(position);
        if (!IsDown) IsOverUI = Over is not null;
    }

    /// <summary>Tells the UI what the pointer did since the last frame.</summary>
    internal void Act(bool goesDown, bool goesUp, bool isHeld)
    {
        // A mouse that was left lying somewhere looks at nothing while keys or fingers play.
        Hover(Id == Mouse && !Selectable.ShowsHover ? null : Over);
        if (IsDown && goesUp)
        {
            // The last bit of the way belongs to it, which is all of it in a slow frame.
            Drag();
            Release();
        }
        if (goesDown) Press();
        if (IsDown) Drag();
        if (IsDown && !isHeld) Release();
        if (Wheel == Vector2.Zero) return;
        UIEvents.Send<IPointerScroll>(UIEvents.HandlerAbove<IPointerScroll>(Over), this, static (to, pointer) => to.OnScroll(pointer));
    }

    /// <summary>A finger is down as long as it is there.</summary>
    internal void Touch(TouchPhase phase)
    {
        Act(goesDown: !IsDown, goesUp: false, isHeld: phase != TouchPhase.Ended);
        if (phase == TouchPhase.Ended) Hover(null);
    }

    /// <summary>Lets go of everything; a press that was under way clicks nothing.</summary>
    internal void Drop()
    {
        clicked = LastPressed = null;
        if (IsDown) Release();
        Hover(null);
    }

    private void Press()
    {
        IsDown = true;
        rest = (Position, Clock.RealTime);
        IsOverUI = Over is not null;
        PressPosition = UIEvents.LastPressPosition = Position;
        if (UIEvents.Typing is { } field && Over?.IsWithin(field.Object) != true) UIEvents.Selected = null;
        clicked = UIEvents.HandlerAbove<IPointerClick>(Over);
        dragged = UIEvents.HandlerAbove<IPointerDrag>(Over);
        pressed = LastPressed = UIEvents.HandlerAbove<IPointerPress>(Over) ?? clicked;
        // It may still begin to pull something.
        if (IsLeftover(clicked)) (clicked, pressed, IsOverUI) = (null, null, true);
        UIEvents.Send<IPointerPress>(pressed, this, static (to, pointer) => to.OnPointerDown(pointer));
    }

    /// <summary>The second half of a double click is not for what the first one has brought there, nor for the world behind what has gone.</summary>
    private bool IsLeftover(SceneObject? thing)
    {
        var (before, place, time, vainFrame) = lastPress;
        lastPress = (thing, Position, Clock.RealTime, thing is null && Over is not null ? Frame.Number : 0);
        // What was there before a press in vain may have been meant by it already.
        if (thing?.Get<IPointerClick>() is Component { FirstFrame: var first } && first < vainFrame) return false;
        return thing != before && Clock.RealTime - time < DoubleClickTime && IsNear(place);
    }

    private bool IsNear(Vector2 place) => Vector2.Distance(Position, place) < DragThreshold * Canvas.ScaleFor(Canvas.StandardSize);

    private void Drag()
    {
        if (dragged is null) return;
        if (!IsDragging)
        {
            if (IsNear(PressPosition)) return;
            clicked = null;
            // Two fingers would pull a thing to and fro.
            if (UIEvents.IsDragging)
            {
                dragged = null;
                return;
            }
            IsDragging = true;
            if (pressed != dragged) LetGo();
            UIEvents.Send<IPointerDrag>(dragged, this, static (to, pointer) => to.OnBeginDrag(pointer));
        }
        if (Delta != Vector2.Zero) UIEvents.Send<IPointerDrag>(dragged, this, static (to, pointer) => to.OnDrag(pointer));
    }

    private void Release()
    {
        IsDown = false;
        LetGo();
        if (clicked is not null && UIEvents.HandlerAbove<IPointerClick>(Over) == clicked)
            UIEvents.Send<IPointerClick>(clicked, this, static (to, pointer) => to.OnPointerClick(pointer));
        if (IsDragging) UIEvents.Send<IPointerDrag>(dragged, this, static (to, pointer) => to.OnEndDrag(pointer));
        IsDragging = false;
        clicked = dragged = null;
    }

    private void LetGo()
    {
        UIEvents.Send<IPointerPress>(pressed, this, static (to, pointer) => to.OnPointerUp(pointer));
        pressed = null;
    }

    /// <summary>Says goodbye to what the pointer is no longer over, innermost first, then greets the rest from the outside in.</summary>
    private void Hover(SceneObject? over)
    {
        for (var i = 0; i < entered.Count;)
        {
            var thing = entered[i];
            if (over is not null && over.IsWithin(thing))
            {
                i++;
                continue;
            }
            entered.RemoveAt(i);
            UIEvents.Send<IPointerHover>(thing, this, static (to, pointer) => to.OnPointerExit(pointer));
        }
        Enter(over);
    }

    private void Enter(SceneObject? thing)
    {
        if (thing is null) return;
        Enter(thing.Parent);
        if (entered.Contains(thing)) return;
        entered.Insert(0, thing);
        UIEvents.Send<IPointerHover>(thing, this, static (to, pointer) => to.OnPointerEnter(pointer));
    }
}
