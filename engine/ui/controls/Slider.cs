namespace Zyrel.Engine;

public enum Side { Left, Right, Bottom, Top }

/// <summary>Sets a number by moving a handle along a track.</summary>
public class Slider : Selectable, IPointerDrag
{
    /// <summary>Moves within its parent, the track.</summary>
    public Rectangle Handle;

    /// <summary>Reaches from the track's beginning to the value.</summary>
    public Rectangle? Fill;

    /// <summary>Where the larger numbers are.</summary>
    public Side Towards = Side.Right;
    public float Min;
    public float Max = 1;

    /// <summary>Only whole steps from the smallest number on; 0 for any number.</summary>
    public float StepSize;
    public Event<float> OnChange = new();

    private float value;
    private float handleShare;
    private float grip;

    public float Value
    {
        get => Fit(value);
        set
        {
            var old = Value;
            SetWithoutNotify(value);
            if (old != Value && Object.Scene is not null) OnChange.Invoke(Value);
        }
    }

    /// <summary>The value as a part of the whole range.</summary>
    [Runtime]
    public float Part
    {
        get => Max == Min ? 0 : (Value - Min) / (Max - Min);
        set => Value = Min + value * (Max - Min);
    }

    /// <summary>How much of the track the handle takes up, as in scroll bars; at 0 it keeps its own size.</summary>
    public float HandleShare
    {
        get => handleShare;
        set
        {
            if (handleShare == value) return;
            handleShare = value;
            ShowValue();
        }
    }

    public void SetWithoutNotify(float value)
    {
        this.value = Object.Scene is null ? value : Fit(value);
        ShowValue();
    }

    /// <summary>Moves the value by steps, or by tenths of the range if it has none.</summary>
    [Callable]
    public void Step(int count)
    {
        if (IsInteractable) Value += count * (StepSize > 0 ? StepSize : (Max - Min) / 10);
    }

    /// <summary>Grips the handle where it was touched; a press beside it calls it there.</summary>
    public override void OnPointerDown(Pointer pointer)
    {
        base.OnPointerDown(pointer);
        var onHandle = Handle.Covers(pointer.Position);
        grip = onHandle ? PartAt(pointer.Position) - Part : 0;
        if (!onHandle) Follow(pointer);
    }

    public virtual void OnBeginDrag(Pointer pointer) { }
    public virtual void OnDrag(Pointer pointer) => Follow(pointer);
    public virtual void OnEndDrag(Pointer pointer) { }

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowValue();
    }

    private int Axis => Towards is Side.Left or Side.Right ? 0 : 1;
    private bool IsReversed => Towards is Side.Left or Side.Bottom;

    private void Follow(Pointer pointer)
    {
        if (IsInteractable) Part = PartAt(pointer.Position) - grip;
    }

    private float PartAt(Vector2 pixel)
    {
        var track = Handle.Object.Parent!.Rect!;
        var place = (track.FromScreen(pixel)[Axis] - track.Area.Min[Axis]) / track.Area.Size[Axis];
        if (handleShare < 1) place = (place - handleShare / 2) / (1 - handleShare);
        return IsReversed ? 1 - place : place;
    }

    private float Fit(float number)
    {
        if (StepSize > 0) number = Min + MathF.Round((number - Min) / StepSize) * StepSize;
        return Math.Clamp(number, Min, Math.Max(Min, Max));
    }

    private void ShowValue()
    {
        if (Object.Scene is null) return;
        var from = (IsReversed ? 1 - Part : Part) * (1 - handleShare);
        Stretch(Handle, from, from + handleShare);
        if (Fill is not null) Stretch(Fill, IsReversed ? from : 0, IsReversed ? 1 : from);
    }

    private void Stretch(Rectangle part, float from, float to)
    {
        var (min, max) = (part.AnchorMin, part.AnchorMax);
        (min[Axis], max[Axis]) = (from, to);
        (part.AnchorMin, part.AnchorMax) = (min, max);
    }
}
