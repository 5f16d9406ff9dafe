namespace Zyrel.Engine;

/// <summary>Brings pointer, submit and typing to the part of the UI they are meant for.</summary>
/// <remarks>It never moves the selection: whoever knows the screen does that.</remarks>
public static partial class UIEvents
{
    private static readonly List<Pointer> pointers = [];
    private static long followedFrame;
    private static SceneObject? selected;
    private static TextField? typing;
    private static long typingEnded;

    /// <summary>Says whether the selected control is used in this frame.</summary>
    public static Func<bool> IsSubmitPressed { get; set; } = () => Input.Current.Pressed[Key.Space] || WasPressed(PadButtons.South);

    /// <summary>Says whether the player wants back in this frame.</summary>
    public static Func<bool> IsCancelPressed { get; set; } = () => Input.Current.Pressed[Key.Escape] || WasPressed(PadButtons.East);

    /// <summary>The control that keys and pads use. Old and new one are told before the change returns.</summary>
    public static SceneObject? Selected
    {
        get => selected.Alive();
        set
        {
            if (selected == value) return;
            var old = selected;
            selected = value;
            Send<ISelection>(old, Pointer.None, static (to, _) => to.OnDeselect());
            if (selected == value) Send<ISelection>(value, Pointer.None, static (to, _) => to.OnSelect());
        }
    }

    /// <summary>Whether keys write text now: mapped ones then read as up, also the one that ends the writing.</summary>
    public static bool IsTyping => Typing is not null || typingEnded == Frame.Number;

    /// <summary>The text field that the player writes in.</summary>
    internal static TextField? Typing
    {
        get => typing.Alive();
        set
        {
            if (value is null) typingEnded = Frame.Number;
            typing = value;
        }
    }

    /// <summary>Whether the mouse or a finger pulls at anything.</summary>
    internal static bool IsDragging => pointers.Exists(static pointer => pointer.IsDragging);

    /// <summary>Where the mouse or a finger went down last, in pixels.</summary>
    public static Vector2 LastPressPosition { get; internal set; }

    /// <summary>Whether the mouse, or a finger by its id, belongs to the UI and not to the world behind it.</summary>
    public static bool IsOverUI(long pointer = Pointer.Mouse) => Find(pointer)?.IsOverUI ?? false;

    /// <summary>The mouse, or a finger by its id, while it is there.</summary>
    public static Pointer? Find(long pointer)
    {
        if (followedFrame != Frame.Number) Follow();
        foreach (var known in pointers)
            if (known.Id == pointer && known.LastFrame == Frame.Number) return known;
        return null;
    }

    /// <summary>Forgets what the pointers hover over and hold, so that everything under them is greeted anew.</summary>
    public static void Restart()
    {
        // Whoever is told may ask for a pointer that has only just come.
        for (var i = 0; i < pointers.Count; i++) pointers[i].Drop();
    }

    /// <summary>Uses a control as keys do.</summary>
    public static void Submit(SceneObject? control) => Send<ISubmit>(control, Pointer.None, static (to, _) => to.OnSubmit());

    internal static void Dispatch()
    {
        Follow();
        for (var i = pointers.Count - 1; i >= 0; i--)
        {
            if (pointers[i].LastFrame == Frame.Number) continue;
            pointers[i].Drop();
            pointers.RemoveAt(i);
        }
        var input = Input.Current;
        var mouse = input.Mouse;
        if (mouse.IsPresent)
            Get(Pointer.Mouse).Act(IsLeft(mouse.Pressed), IsLeft(mouse.Released), IsLeft(mouse.Held));
        for (var i = 0; i < input.Touches.Count; i++) Get(input.Touches[i].Id).Touch(input.Touches[i].Phase);
        Typing?.Write();
        if (!IsTyping && IsSubmitPressed()) Submit(Selected);
    }

    /// <summary>Notes where the pointers are. What asks before the events are sent gets the truth as well.</summary>
    private static void Follow()
    {
        followedFrame = Frame.Number;
        var input = Input.Current;
        if (input.Mouse.IsPresent) Get(Pointer.Mouse).Move(input.Mouse.Position, input.Mouse.Wheel);
        for (var i = 0; i < input.Touches.Count; i++) Get(input.Touches[i].Id).Move(input.Touches[i].Position, Vector2.Zero);
    }

    private static Pointer Get(long id)
    {
        foreach (var known in pointers)
            if (known.Id == id) return known;
        var pointer = new Pointer(id);
        pointers.Add(pointer);
        return pointer;
    }

    private static bool IsLeft(MouseButtons buttons) => (buttons & MouseButtons.Left) != 0;

    /// <summary>Whether any of these buttons was pressed on any pad.</summary>
    internal static bool WasPressed(PadButtons buttons)
    {
        var pads = Input.Current.Pads;
        for (var i = 0; i < pads.Count; i++)
            if ((pads[i].Pressed & buttons) != 0) return true;
        return false;
    }
}
