namespace Zyrel.Engine;

/// <summary>Children beside each other, from left to right.</summary>
public sealed class HorizontalLayout() : LineLayout(0);

/// <summary>Children below each other, from top to bottom.</summary>
public sealed class VerticalLayout() : LineLayout(1);

public abstract class LineLayout(int line) : LayoutGroup
{
    private float spacing;
    private bool fillsWidth;
    private bool fillsHeight;

    /// <summary>Space between two children.</summary>
    public float Spacing { get => spacing; set => Set(ref spacing, value); }

    /// <summary>Stretches children that have no width of their own from <see cref="LayoutElement"/> or <see cref="ContentFitter"/>.</summary>
    public bool FillsWidth { get => fillsWidth; set => Set(ref fillsWidth, value); }
    public bool FillsHeight { get => fillsHeight; set => Set(ref fillsHeight, value); }

    protected override float Measure(int axis)
    {
        var (longest, total, count) = (0f, 0f, 0);
        foreach (var child in Object.Children)
        {
            if (!Takes(child)) continue;
            var length = Wanted(child, axis);
            longest = Math.Max(longest, length);
            total += length;
            count++;
        }
        return axis == line ? total + spacing * Math.Max(0, count - 1) : longest;
    }

    protected override void Arrange(int axis, float from, float room)
    {
        var share = Fills(axis) ? axis == line ? ShareOf(room) : room : (float?)null;
        var total = 0f;
        foreach (var child in Object.Children)
        {
            if (!Takes(child)) continue;
            if ((OwnLength(child, axis) ?? share) is { } length) child.Rect!.SetLength(axis, length);
            total += child.Rect!.Area.Size[axis] + spacing;
        }
        // Lines run to the right or down, while places are counted from the lower left.
        var spare = room - (total - spacing);
        var next = axis == 0 ? from + spare * AlignAlong(0) : from + room - spare * (1 - AlignAlong(1));
        foreach (var child in Object.Children)
        {
            if (!Takes(child)) continue;
            var length = child.Rect!.Area.Size[axis];
            if (axis != line) child.Rect.SetStart(axis, from + (room - length) * AlignAlong(axis));
            else if (axis == 0) child.Rect.SetStart(axis, next);
            else child.Rect.SetStart(axis, next - length);
            next += axis == 0 ? length + spacing : -length - spacing;
        }
    }

    private bool Fills(int axis) => axis == 0 ? fillsWidth : fillsHeight;

    /// <summary>What each child gets that has no length of its own.</summary>
    private float ShareOf(float room)
    {
        var (sharing, count) = (0, 0);
        foreach (var child in Object.Children)
        {
            if (!Takes(child)) continue;
            count++;
            if (OwnLength(child, line) is { } length) room -= length;
            else sharing++;
        }
        return sharing == 0 ? 0 : Math.Max(0, room - spacing * (count - 1)) / sharing;
    }

    /// <summary>A child that is stretched wants what its content needs, not what it got last time.</summary>
    private float Wanted(SceneObject child, int axis)
    {
        if (OwnLength(child, axis) is { } own) return own;
        if (!Fills(axis) || child.Get<IMeasured>() is not { } content) return child.Rect!.Area.Size[axis];
        return axis == 0 ? content.PreferredWidth : content.PreferredHeight;
    }

    /// <summary>The length that a child insists on; null when it takes what it gets.</summary>
    private static float? OwnLength(SceneObject child, int axis)
    {
        if (child.Get<LayoutElement>() is { IsActive: true } element && (axis == 0 ? element.Width : element.Height) is { } wanted)
            return wanted;
        return child.Get<ContentFitter>() is { } fitter && fitter.Fits(axis) ? child.Rect!.Area.Size[axis] : null;
    }
}
