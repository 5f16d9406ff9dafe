namespace Zyrel.Engine;

/// <summary>Children in cells of one size, row by row from the top.</summary>
public sealed class GridLayout : LayoutGroup
{
    private Vector2 cell = new(100);
    private Vector2 spacing;
    private int columns;

    public Vector2 Cell { get => cell; set => Set(ref cell, value); }
    public Vector2 Spacing { get => spacing; set => Set(ref spacing, value); }

    /// <summary>Children in a row; 0 for as many as fit.</summary>
    public int Columns { get => columns; set => Set(ref columns, value); }

    protected override float Measure(int axis)
    {
        var across = ColumnsNow;
        var cells = axis == 0 ? across : (Count + across - 1) / across;
        return Extent(cells, axis);
    }

    protected override void Arrange(int axis, float from, float room)
    {
        var across = ColumnsNow;
        var used = Extent(axis == 0 ? Math.Min(across, Count) : (Count + across - 1) / across, axis);
        var start = from + (room - used) * AlignAlong(axis);
        var index = 0;
        foreach (var child in Object.Children)
        {
            if (!Takes(child)) continue;
            var step = (cell[axis] + spacing[axis]) * (axis == 0 ? index % across : index / across);
            child.Rect!.SetLength(axis, cell[axis]);
            child.Rect.SetStart(axis, axis == 0 ? start + step : start + used - cell.Y - step);
            index++;
        }
    }

    private int ColumnsNow
    {
        get
        {
            if (columns > 0) return columns;
            var room = Object.Rect!.Width - Padding.X - Padding.Z;
            return Math.Max(1, (int)((room + spacing.X + 0.01f) / (cell.X + spacing.X)));
        }
    }

    private int Count
    {
        get
        {
            var count = 0;
            foreach (var child in Object.Children)
                if (Takes(child)) count++;
            return count;
        }
    }

    private float Extent(int cells, int axis) => Math.Max(0, cells * (cell[axis] + spacing[axis]) - spacing[axis]);
}
