namespace Zyrel.Engine;

/// <summary>Gives its active children their places. It acts only when something changed: what code moves afterwards stays moved.</summary>
public abstract class LayoutGroup : LayoutPart, IMeasured
{
    private readonly Memory[] memories = [new(), new()];
    private Vector4 padding;
    private Anchor align = Anchor.TopLeft;

    /// <summary>Free space at the left, lower, right and upper edge.</summary>
    public Vector4 Padding { get => padding; set => Set(ref padding, value); }

    /// <summary>Where the children go when there is room to spare.</summary>
    public Anchor Align { get => align; set => Set(ref align, value); }

    public float PreferredWidth => padding.X + padding.Z + Measure(0);
    public float PreferredHeight => padding.Y + padding.W + Measure(1);

    /// <summary>Has the children laid out anew, whether or not anything seems to have changed.</summary>
    internal void MarkLayoutStale()
    {
        foreach (var memory in memories) memory.Children.Clear();
    }

    internal override void Place(int axis)
    {
        if (Object.Rect is not { } rect) return;
        var memory = memories[axis];
        if (Remembers(memory, rect, axis)) return;
        Arrange(axis, padding[axis], rect.Area.Size[axis] - padding[axis] - padding[axis + 2]);
        memory.Room = rect.Area.Size[axis];
        memory.Children.Clear();
        // Another width may mean other rows.
        if (axis == 0) memories[1].Children.Clear();
        foreach (var child in Object.Children)
            if (Takes(child)) memory.Children.Add((child, child.Rect!.Area.Size[axis]));
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        MarkLayoutStale();
    }

    /// <summary>The length that the children need along one axis, padding left out.</summary>
    protected abstract float Measure(int axis);

    /// <summary>Places the children along one axis, in a room that begins at <paramref name="from"/>.</summary>
    protected abstract void Arrange(int axis, float from, float room);

    protected static bool Takes(SceneObject child) =>
        child is { Active: true, Rect: not null } && child.Get<LayoutElement>() is not { IsActive: true, IsIgnored: true };

    /// <summary>The part of the spare room that lies before the children: 0, a half or all of it.</summary>
    protected float AlignAlong(int axis) => align.Places().Pivot[axis];

    protected void Set<T>(ref T field, T value)
    {
        field = value;
        MarkLayoutStale();
    }

    private static bool Remembers(Memory memory, Rectangle rect, int axis)
    {
        if (memory.Room != rect.Area.Size[axis]) return false;
        var known = 0;
        foreach (var child in rect.Object.Children)
        {
            if (!Takes(child)) continue;
            if (known == memory.Children.Count || memory.Children[known++] != (child, child.Rect!.Area.Size[axis])) return false;
        }
        return known > 0 && known == memory.Children.Count;
    }

    /// <summary>How things stood when the children were last placed.</summary>
    private sealed class Memory
    {
        public readonly List<(SceneObject Child, float Length)> Children = [];
        public float Room;
    }
}
