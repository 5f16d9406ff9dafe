namespace Zyrel;

/// <summary>Spreads a number of rows and columns over the whole panel. The outer ones lie on its edges.</summary>
public class GridPanelFixed : GridPanel
{
    public int maxRow = 1;
    public int maxColumn = 1;

    public void SetRowColumn(int maxRow, int maxColumn) => (this.maxRow, this.maxColumn) = (maxRow, maxColumn);

    /// <summary>Rows and columns count from 1.</summary>
    public void PlaceInGrid(Rectangle rect, int row, int column)
    {
        Hold(rect);
        rect.Anchored = GetAnchoredPositionAt(row, column);
    }

    public Vector2 GetAnchoredPositionAt(int row, int column) => new(
        (column - (maxColumn + 1) * 0.5f) * rectTransform.Width / Math.Max(maxColumn - 1, 1),
        ((maxRow + 1) * 0.5f - row) * rectTransform.Height / Math.Max(maxRow - 1, 1));

    public void Clear(bool destroy)
    {
        if (destroy) DestroyElements();
        else ClearElementReferences();
    }
}
