namespace Zyrel;

/// <summary>A cell of a grid: rows go down, columns to the right.</summary>
public partial record struct GridXY
{
    public int row;
    public int column;

    public GridXY(int row, int column) => (this.row, this.column) = (row, column);

    public static GridXY operator -(GridXY one, GridXY other) => new(one.row - other.row, one.column - other.column);

    /// <summary>One row apart or one column apart, but not both.</summary>
    public static bool IsAdjacent(GridXY one, GridXY other)
    {
        var way = one - other;
        return way.row is 1 or -1 != way.column is 1 or -1;
    }
}
