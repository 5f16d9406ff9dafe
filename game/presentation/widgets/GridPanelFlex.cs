namespace Zyrel;

/// <summary>Lays things out in cells of one size, centred on the panel.</summary>
public class GridPanelFlex : GridPanel
{
    /// <summary>Makes the panel as large as its cells.</summary>
    public bool adaptPanelSize;
    public float unitWidth;
    public float unitHeight;

    private int rowFrom;
    private int rowTo;
    private int columnFrom;
    private int columnTo;

    /// <summary>Layers for what is drawn under and over the elements, such as arrows; none before <see cref="InitSubPanels"/>.</summary>
    [Runtime] public Rectangle? subRtBelow { get; private set; }
    [Runtime] public Rectangle? subRtAbove { get; private set; }

    /// <summary>The first and last row and column, both included.</summary>
    public void SetGridScale(int rowFrom, int rowTo, int colFrom, int colTo)
    {
        (this.rowFrom, this.rowTo, columnFrom, columnTo) = (rowFrom, rowTo, colFrom, colTo);
        if (adaptPanelSize) rectTransform.Size = new(unitWidth * (columnTo - columnFrom + 1), GetGridHeight());
    }

    public void SetUnitWidth(float unitWidth, float unitHeight) => (this.unitWidth, this.unitHeight) = (unitWidth, unitHeight);

    public float GetGridHeight() => unitHeight * (rowTo - rowFrom + 1);

    public Vector2 GetAnchoredPositionAt(GridXY cell) => GetAnchoredPositionAt(cell.row, cell.column);

    public Vector2 GetAnchoredPositionAt(int row, int column) => new(
        unitWidth * (column - (columnFrom + columnTo) * 0.5f),
        unitHeight * ((rowFrom + rowTo) * 0.5f - row));

    public void InitSubPanels()
    {
        subRtBelow ??= MakeSubPanel("_below");
        subRtAbove ??= MakeSubPanel("_above");
        RefreshSubPanelOrder();
    }

    /// <summary>To be called when elements have come since, which lie in front at first.</summary>
    public void RefreshSubPanelOrder()
    {
        subRtBelow?.Object.MoveToBack();
        subRtAbove?.Object.MoveToFront();
    }

    public void Add(Rectangle rect) => Hold(rect);

    public void Add(Rectangle rect, int row, int column)
    {
        Hold(rect);
        rect.Anchored = GetAnchoredPositionAt(row, column);
    }

    public void Remove(Rectangle rect, bool destroy)
    {
        elements.Remove(rect);
        if (destroy) rect.Object.Destroy();
    }

    /// <summary>Destroys all elements; the layers under and over them stay.</summary>
    public virtual void Clear() => DestroyElements();

    /// <summary>One cell, unless somebody has already said more.</summary>
    protected override void OnCreate() => SetGridScale(rowFrom, rowTo, columnFrom, columnTo);

    private Rectangle MakeSubPanel(string name)
    {
        var layer = new SceneObject(name, Object).Rect!;
        layer.Anchor = Anchor.Fill;
        return layer;
    }
}
