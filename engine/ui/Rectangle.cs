namespace Zyrel.Engine;

/// <summary>The place of an object on a canvas: pinned to its parent's edges by anchors, measured in canvas units.</summary>
public sealed partial class Rectangle : Transform
{
    private Vector2 anchorMin = new(0.5f);
    private Vector2 anchorMax = new(0.5f);
    private Vector2 pivot = new(0.5f);
    private Vector2 anchored;
    private Vector2 size = new(100);
    private float depth;
    private Area area;

    internal Rectangle(SceneObject owner) : base(owner) { }

    /// <summary>Pins the rectangle and its pivot to a place of the parent: "topRight", "center", "fill".</summary>
    /// <remarks>Where it is to be as long as the parent, it gives up its own length.</remarks>
    public Anchor Anchor
    {
        set
        {
            (AnchorMin, AnchorMax, Pivot) = value.Places();
            Size *= Vector2.One - (AnchorMax - AnchorMin);
        }
    }

    /// <summary>The part of the parent that the lower left corner is tied to, from 0,0 to 1,1.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }

    /// <summary>The point of the rectangle that sits at its position and that it turns about.</summary>
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    /// <summary>From the anchors to the pivot.</summary>
    [Written("position")]
    public Vector2 Anchored { get => anchored; set => Set(ref anchored, value); }

    /// <summary>Width and height beyond the distance of the anchors.</summary>
    public Vector2 Size { get => size; set => Set(ref size, value); }

    /// <summary>How far the rectangle lies behind the canvas; seen in perspective.</summary>
    public float Depth { get => depth; set => Set(ref depth, value); }

    /// <summary>The edges as distances from the lower left anchor.</summary>
    [Runtime]
    public Vector2 OffsetMin
    {
        get => anchored - size * pivot;
        set
        {
            var change = value - OffsetMin;
            Size -= change;
            Anchored += change * (Vector2.One - pivot);
        }
    }

    /// <summary>The edges as distances from the upper right anchor.</summary>
    [Runtime]
    public Vector2 OffsetMax
    {
        get => anchored + size * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            Size += change;
            Anchored += change * pivot;
        }
    }

    /// <summary>The real extent, seen from the pivot.</summary>
    public Area Area
    {
        get
        {
            Refresh();
            return area;
        }
    }

    public float Width => Area.Size.X;
    public float Height => Area.Size.Y;

    [Runtime]
    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + anchored, depth);
        set
        {
            Anchored = new Vector2(value.X, value.Y) - AnchorPoint;
            Depth = value.Z;
        }
    }

    /// <summary>Lower left, upper left, upper right, lower right, in the world.</summary>
    public void GetCorners(Span<Vector3> corners)
    {
        var (min, max) = (Area.Min, Area.Max);
        corners[0] = ToWorld(new(min, 0));
        corners[1] = ToWorld(new(min.X, max.Y, 0));
        corners[2] = ToWorld(new(max, 0));
        corners[3] = ToWorld(new(max.X, min.Y, 0));
    }

    /// <summary>Takes place, size, turn and scale of another rectangle, whatever canvas that is on.</summary>
    public void LieOver(Rectangle other)
    {
        (AnchorMin, AnchorMax, Pivot, Size) = (new(0.5f), new(0.5f), other.Pivot, other.Area.Size);
        Pose = other.Pose;
    }

    /// <summary>Keeps place and size from now on, whatever happens to the parent's edges.</summary>
    internal void Unpin()
    {
        var (length, place) = (Area.Size, LocalPosition);
        (AnchorMin, AnchorMax) = (new(0.5f), new(0.5f));
        (Size, LocalPosition) = (length, place);
    }

    /// <summary>Gives the rectangle a real length along one axis, whatever its anchors; its pivot stays.</summary>
    internal void SetLength(int axis, float length)
    {
        if (Area.Size[axis] == length) return;
        var changed = size;
        changed[axis] = length - ParentArea.Size[axis] * (anchorMax[axis] - anchorMin[axis]);
        Size = changed;
    }

    /// <summary>Moves the lower or left edge to a distance from the parent's.</summary>
    internal void SetStart(int axis, float start)
    {
        var changed = anchored;
        changed[axis] = ParentArea.Min[axis] + start - Area.Min[axis] - AnchorPoint[axis];
        Anchored = changed;
    }

    protected override void Lay()
    {
        var real = ParentArea.Size * (anchorMax - anchorMin) + size;
        area = new Area(-pivot * real, real);
    }

    private Area ParentArea => Object.Parent?.Rect?.Area ?? default;

    private Vector2 AnchorPoint
    {
        get
        {
            var parent = ParentArea;
            return parent.Min + parent.Size * (anchorMin + (anchorMax - anchorMin) * pivot);
        }
    }
}
