namespace Zyrel.Engine;

/// <summary>Lays out whatever follows its neighbours or its content, once a frame before drawing.</summary>
/// <remarks>Widths come first, since the height of a text depends on its width.</remarks>
public static class Layout
{
    private static readonly List<LayoutPart> parts = [];
    private static bool isSorted = true;

    /// <summary>Lays out an object and all below it now, for those who read the places at once.</summary>
    public static void Rebuild(SceneObject root) => Run(root);

    internal static void Run(SceneObject? root = null)
    {
        if (!isSorted) parts.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
        isSorted = true;
        for (var axis = 0; axis < 2; axis++)
        {
            for (var i = parts.Count - 1; i >= 0; i--)
                if (Concerns(root, parts[i])) Guard.Run(parts[i], axis, static (part, axis) => part.Fit(axis));
            for (var i = 0; i < parts.Count; i++)
                if (Concerns(root, parts[i])) Guard.Run(parts[i], axis, static (part, axis) => part.Place(axis));
        }
    }

    internal static void Add(LayoutPart part)
    {
        parts.Add(part);
        isSorted = false;
    }

    internal static void Remove(LayoutPart part) => parts.Remove(part);
    internal static void MarkMoved() => isSorted = false;

    private static bool Concerns(SceneObject? root, LayoutPart part) =>
        part.IsActive && (root is null || part.Object.IsWithin(root));
}

/// <summary>A component that takes part in the layout.</summary>
[Look]
public abstract class LayoutPart : Component
{
    /// <summary>How deep in the tree it hangs: contents are measured from the leaves up, rooms shared out from the root down.</summary>
    internal int Depth { get; private set; }

    /// <summary>Takes the size that the content needs along one axis: 0 for x, 1 for y.</summary>
    internal virtual void Fit(int axis) { }

    /// <summary>Gives the children their places along one axis.</summary>
    internal virtual void Place(int axis) { }

    protected override void OnEnable()
    {
        FindDepth();
        Layout.Add(this);
    }

    protected override void OnParentChanged()
    {
        FindDepth();
        Layout.MarkMoved();
    }

    protected override void OnDisable() => Layout.Remove(this);

    private void FindDepth()
    {
        Depth = 0;
        for (var above = Object.Parent; above is not null; above = above.Parent) Depth++;
    }
}

/// <summary>Knows how large it would like to be: texts and layout groups.</summary>
public interface IMeasured
{
    float PreferredWidth { get; }

    /// <summary>The height it needs at its present width.</summary>
    float PreferredHeight { get; }
}
