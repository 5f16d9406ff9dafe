namespace Zyrel;

/// <summary>A cell of a grid: rows go down, columns to the right.</summary>
public partial record struct GridXY
{
    public int row;
    public int column;

    public GridXY(int row, int column) => (this.row, this.column) = (row, column);
}
