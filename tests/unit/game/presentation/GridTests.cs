namespace Zyrel.Tests;

public class GridTests
{
    [Fact]
    public void CellsOfOneSizeLieAroundTheMiddle()
    {
        using var screen = new TestScreen();
        var grid = screen.Box("grid", 0, 0).Add<GridPanelFlex>(grid => (grid.adaptPanelSize, grid.unitWidth, grid.unitHeight) = (true, 100, 50));
        Assert.Equal(new(100, 50), grid.rectTransform.Size);
        grid.SetGridScale(1, 3, 2, 4);
        Assert.Equal(new(300, 150), grid.rectTransform.Size);

        var (first, last) = (screen.Box("first", 0, 0).Rect!, screen.Box("last", 0, 0).Rect!);
        grid.InitSubPanels();
        grid.Add(first, 1, 2);
        grid.Add(last, 3, 4);
        grid.RefreshSubPanelOrder();
        Assert.Equal((new(-100, 50), new(100, -50)), (first.Anchored, last.Anchored));
        Assert.Equal(["_below", "first", "last", "_above"], Names(grid.Object));

        grid.Clear();
        Assert.Equal(["_below", "_above"], Names(grid.Object));
    }

    [Theory]
    [InlineData(3, 1, -150)]
    [InlineData(3, 2, 0)]
    [InlineData(3, 3, 150)]
    [InlineData(1, 1, 0)]
    public void AFixedNumberOfColumnsFillsThePanel(int columns, int column, float x)
    {
        using var screen = new TestScreen();
        var grid = screen.Box("grid", 0, 0).Add<GridPanelFixed>(grid => grid.SetRowColumn(1, columns));
        grid.rectTransform.Size = new(300, 100);
        Assert.Equal(new(x, 0), grid.GetAnchoredPositionAt(1, column));
    }

    [Theory]
    [InlineData(1, 2, true)]
    [InlineData(2, 1, true)]
    [InlineData(2, 2, false)]
    [InlineData(1, 1, false)]
    public void NeighboursShareASide(int row, int column, bool expected) =>
        Assert.Equal(expected, GridXY.IsAdjacent(new(1, 1), new(row, column)));

    private static IEnumerable<string> Names(SceneObject parent)
    {
        var names = new List<string>();
        foreach (var child in parent.Children) names.Add(child.Name);
        return names;
    }
}
