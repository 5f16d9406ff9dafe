namespace Zyrel.Engine;

/// <summary>Moves something tall up and down behind a window: by wheel, by dragging, by its bar. Put a <see cref="Clip"/> beside it.</summary>
public sealed class ScrollView : LayoutPart, IPointerDrag, IPointerScroll
{
    private const float UnitsPerNotch = 120;

    /// <summary>The larger, the sooner a movement dies down, also while a finger rests.</summary>
    private const float Friction = 10;

    /// <summary>Hangs below this object, pinned to its upper edge.</summary>
    public Rectangle Content;

    /// <summary>A slider towards the top.</summary>
    public Slider? Bar;
    public Event<float> OnChange = new();

    private float speed;
    private float told = 1;
    private bool isHeld;

    /// <summary>1 shows the top of the content, 0 its bottom. What is not taller than the window stays at the top.</summary>
    [Runtime]
    public float Position
    {
        get => Room > 0 ? 1 - Hidden / Room : 1;
        set
        {
            speed = 0;
            Move((1 - value) * Room - Hidden);
        }
    }

    /// <summary>Moves no further than it takes to show a part of the content.</summary>
    public void Reveal(Rectangle part)
    {
        speed = 0;
        var (low, high) = (View.FromScreen(part.ScreenArea.Min).Y, View.FromScreen(part.ScreenArea.Max).Y);
        if (high > View.Area.Max.Y) Move(View.Area.Max.Y - high);
        else if (low < View.Area.Min.Y) Move(View.Area.Min.Y - low);
    }

    public void OnBeginDrag(Pointer pointer) => isHeld = true;

    public void OnDrag(Pointer pointer)
    {
        var way = View.FromScreen(pointer.Position).Y - View.FromScreen(pointer.Position - pointer.Delta).Y;
        if (Clock.RealDelta > 0) speed = way / Clock.RealDelta;
        Move(way);
    }

    public void OnEndDrag(Pointer pointer) => isHeld = false;

    /// <summary>Notches add up. Turned back, it turns at once.</summary>
    public void OnScroll(Pointer pointer)
    {
        if (speed * pointer.Wheel.Y > 0) speed = 0;
        speed -= pointer.Wheel.Y * UnitsPerNotch * Friction;
    }

    protected override void OnStart() => Bar?.OnChange.Add(part => Position = part);

    protected override void OnUpdate()
    {
        if (speed == 0) return;
        // Dying down within the frame, too, or a notch would go farther on a slow machine.
        var rest = MathF.Exp(-Friction * Clock.RealDelta);
        if (!isHeld) Move(speed * (1 - rest) / Friction);
        speed *= rest;
        if (Math.Abs(speed) < UnitsPerNotch / 10) speed = 0;
    }

    /// <summary>The content may have grown or shrunk: it must not leave the window, and the bar shows how much there is.</summary>
    internal override void Place(int axis)
    {
        if (axis == 0) return;
        Move(0);
        if (Bar.Alive() is not { } bar) return;
        bar.HandleShare = Room > 0 ? View.Height / Content.Height : 1;
        bar.SetWithoutNotify(Position);
    }

    private Rectangle View => Object.Rect!;
    private float Room => Math.Max(0, Content.Height - View.Height);

    /// <summary>How much of the content lies above the window.</summary>
    private float Hidden => Content.LocalPosition.Y + Content.Area.Max.Y - View.Area.Max.Y;

    private void Move(float way)
    {
        var wanted = Math.Clamp(Hidden + way, 0, Room);
        if (wanted != Hidden) Content.Anchored += new Vector2(0, wanted - Hidden);
        if (Math.Abs(told - Position) < 0.0001f) return;
        told = Position;
        OnChange.Invoke(told);
    }
}
