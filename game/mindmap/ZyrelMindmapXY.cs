namespace Zyrel;

/// <summary>A cell of the hexagonal board. Rows go down, and each is shifted half a cell to the left.</summary>
public record struct ZyrelMindmapXY
{
    public int x;
    public int y;

    public ZyrelMindmapXY(int x, int y) => (this.x, this.y) = (x, y);

    public static ZyrelMindmapXY Zero => default;

    /// <summary>The neighbour in a direction from 1 to 6: up right, right, down right, down left, left, up left.</summary>
    public readonly ZyrelMindmapXY Adjacent(int dir) => dir switch
    {
        1 => new(x, y - 1),
        2 => new(x + 1, y),
        3 => new(x + 1, y + 1),
        4 => new(x, y + 1),
        5 => new(x - 1, y),
        6 => new(x - 1, y - 1),
        _ => this,
    };

    public static ZyrelMindmapXY operator +(ZyrelMindmapXY one, ZyrelMindmapXY other) => new(one.x + other.x, one.y + other.y);
    public static ZyrelMindmapXY operator -(ZyrelMindmapXY one, ZyrelMindmapXY other) => new(one.x - other.x, one.y - other.y);
    public static ZyrelMindmapXY operator -(ZyrelMindmapXY cell) => new(-cell.x, -cell.y);

    public override readonly string ToString() => $"({x},{y})";
}

/// <summary>A place on the board between the cells.</summary>
public readonly record struct ZyrelMindmapXYFloat(float x, float y)
{
    /// <summary>The place of a point on the canvas, counted from the cell (0,0).</summary>
    public static ZyrelMindmapXYFloat Sheered(Vector2 ap, Vector2 unitSize)
    {
        var y = -ap.Y / unitSize.Y;
        return new(ap.X / unitSize.X + 0.5f * y, y);
    }

    /// <summary>The same as if the rows were not shifted.</summary>
    public static ZyrelMindmapXYFloat NoSheer(Vector2 ap, Vector2 unitSize) => new(ap.X / unitSize.X, -ap.Y / unitSize.Y);
}
