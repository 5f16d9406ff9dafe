namespace Zyrel;

/// <summary>A cell of the hexagonal board. Rows go down, and each is shifted half a cell to the left.</summary>
public record struct ZyrelMindmapXY
{
    public int x;
    public int y;

    public ZyrelMindmapXY(int x, int y) => (this.x, this.y) = (x, y);

    public static ZyrelMindmapXY Zero => default;

    public static ZyrelMindmapXY XY(int x, int y) => new(x, y);

    // The cells around this one lie as the keys around S on a keyboard.
    public readonly ZyrelMindmapXY S => this;
    public readonly ZyrelMindmapXY E => new(x, y - 1);
    public readonly ZyrelMindmapXY D => new(x + 1, y);
    public readonly ZyrelMindmapXY C => new(x + 1, y + 1);
    public readonly ZyrelMindmapXY Z => new(x, y + 1);
    public readonly ZyrelMindmapXY A => new(x - 1, y);
    public readonly ZyrelMindmapXY Q => new(x - 1, y - 1);

    // The same by the number of the direction.
    public readonly ZyrelMindmapXY P0 => S;
    public readonly ZyrelMindmapXY P1 => E;
    public readonly ZyrelMindmapXY P2 => D;
    public readonly ZyrelMindmapXY P3 => C;
    public readonly ZyrelMindmapXY P4 => Z;
    public readonly ZyrelMindmapXY P5 => A;
    public readonly ZyrelMindmapXY P6 => Q;

    /// <summary>The neighbour in a direction from 1 to 6; the cell itself for any other number.</summary>
    public readonly ZyrelMindmapXY Adjacent(int dir) => dir switch
    {
        1 => E,
        2 => D,
        3 => C,
        4 => Z,
        5 => A,
        6 => Q,
        _ => this,
    };

    public static ZyrelMindmapXY operator +(ZyrelMindmapXY one, ZyrelMindmapXY other) => new(one.x + other.x, one.y + other.y);
    public static ZyrelMindmapXY operator -(ZyrelMindmapXY one, ZyrelMindmapXY other) => new(one.x - other.x, one.y - other.y);
    public static ZyrelMindmapXY operator -(ZyrelMindmapXY cell) => new(-cell.x, -cell.y);

    public override readonly string ToString() => $"({x},{y})";
}
