namespace Zyrel;

/// <summary>Lays things out in cells of one size, centred on the panel. Rows go down.</summary>
public class GridPanelFlex : Component
{
    /// <summary>Makes the panel as large as its cells.</summary>
    public bool adaptPanelSize;
    public float unitWidth;
    public float unitHeight;

    private int rowFrom;
    private int rowTo;
    private int columnFrom;
    private int columnTo;

    /// <summary>The first and last row and column, both included.</summary>
    public void SetGridScale(int rowFrom, int rowTo, int colFrom, int colTo)
    {
        (this.rowFrom, this.rowTo, columnFrom, columnTo) = (rowFrom, rowTo, colFrom, colTo);
        if (adaptPanelSize) Object.Rect!.Size = new(unitWidth * (columnTo - columnFrom + 1), GetGridHeight());
    }

    public float GetGridHeight() => unitHeight * (rowTo - rowFrom + 1);

    public Vector2 GetAnchoredPositionAt(int row, int column) => new(
        unitWidth * (column - (columnFrom + columnTo) * 0.5f),
        unitHeight * ((rowFrom + rowTo) * 0.5f - row));

    public void Add(Rectangle rect, int row, int column)
    {
        rect.Object.SetParent(Object);
        rect.AnchorMin = rect.AnchorMax = new(0.5f);
        rect.Anchored = GetAnchoredPositionAt(row, column);
    }
}
