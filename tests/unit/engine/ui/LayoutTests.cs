namespace Zyrel.Tests;

public class LayoutTests
{
    /// <summary>Stands in for a text: 300 units of words, 20 high for each line they need.</summary>
    private sealed class Words : Component, IMeasured
    {
        public float PreferredWidth => 300;
        public float PreferredHeight => 20 * MathF.Ceiling(300 / Object.Rect!.Width);
    }

    /// <summary>Can neither be measured nor drawn.</summary>
    private sealed class Smudge : Graphic, IMeasured
    {
        public float PreferredWidth => throw new InvalidOperationException("too smudged to measure");
        public float PreferredHeight => PreferredWidth;
        public override Texture? Texture => null;
        protected override void Build(Mesh mesh) => throw new InvalidOperationException("too smudged to draw");
    }

    [Fact]
    public void WhatCannotBeShownIsToldAndEndsNoGame()
    {
        using var ui = new TestCanvas();
        var smudge = new SceneObject("smudge", ui.Root);
        smudge.Add<Smudge>();
        smudge.Add<ContentFitter>(fitter => fitter.Height = true);
        ui.Game.Run(2);
        Assert.Contains(ui.Game.Errors, text => text.Contains("to measure"));
        Assert.Single(ui.Game.Errors, text => text.Contains("to draw"));
    }

    [Theory]
    [InlineData(Anchor.TopLeft, false, "10 50, 110 50")]
    [InlineData(Anchor.Center, false, "95 25, 195 25")]
    [InlineData(Anchor.BottomRight, false, "180 0, 280 0")]
    [InlineData(Anchor.TopLeft, true, "10 50, 195 50")]
    public void ARowPlacesItsChildren(Anchor align, bool fills, string places)
    {
        using var ui = new TestCanvas();
        var row = ui.Box("row", 0, 0, 370, 100);
        var (first, hidden, second) = (ui.Box("a", 0, 0, 90, 50, row), ui.Box("b", 0, 0, 90, 50, row), ui.Box("c", 0, 0, 90, 50, row));
        hidden.Active = false;
        ui.Box("mark", 0, 0, 90, 50, row).Add<LayoutElement>(element => element.IsIgnored = true);
        row.Add<HorizontalLayout>(layout => (layout.Padding, layout.Spacing, layout.Align, layout.FillsWidth) = (new(10, 0, 0, 0), 10, align, fills));
        ui.Game.Run();
        Assert.Equal(places, $"{Place(first)}, {Place(second)}");
        Assert.Equal(fills ? 175 : 90, first.Rect!.Width);
    }

    [Fact]
    public void PanelsGrowWithTheirTexts()
    {
        using var ui = new TestCanvas();
        var panel = ui.Box("panel", 0, 0, 170, 10);
        panel.Add<VerticalLayout>(layout => (layout.Padding, layout.Spacing, layout.FillsWidth) = (new(10), 5, true));
        panel.Add<ContentFitter>(fitter => fitter.Height = true);
        var title = ui.Box("title", 0, 0, 50, 30, panel);
        var text = ui.Box("text", 0, 0, 50, 30, panel);
        text.Add<Words>();
        text.Add<ContentFitter>(fitter => fitter.Height = true);
        Layout.Rebuild(ui.Root);
        Assert.Equal(new Vector2(150, 40), text.Rect!.Area.Size);
        Assert.Equal(95, panel.Rect!.Height);
        Assert.Equal("10 55, 10 10", $"{Place(title)}, {Place(text)}");
        panel.Rect.Size = new(320, 10);
        title.Destroy();
        Layout.Rebuild(ui.Root);
        Assert.Equal(40, panel.Rect.Height);
    }

    [Fact]
    public void WhatCodeMovesStaysMovedUntilSomethingChanges()
    {
        using var ui = new TestCanvas();
        var column = ui.Box("column", 0, 0, 100, 300);
        var (first, second) = (ui.Box("a", 0, 0, 100, 50, column), ui.Box("b", 0, 0, 100, 50, column));
        column.Add<VerticalLayout>();
        ui.Game.Run();
        second.Rect!.Anchored += new Vector2(30, 0);
        ui.Game.Run();
        Assert.Equal("30 200", Place(second));
        first.MoveToFront();
        ui.Game.Run();
        Assert.Equal("0 200, 0 250", $"{Place(first)}, {Place(second)}");
    }

    [Theory]
    [InlineData(0, "0 70, 50 70, 100 70, 0 40")]
    [InlineData(2, "0 70, 50 70, 0 40, 50 40")]
    public void AGridFillsItsRows(int columns, string places)
    {
        using var ui = new TestCanvas();
        var grid = ui.Box("grid", 0, 0, 145, 90);
        var cards = Enumerable.Range(0, 4).Select(i => ui.Box($"{i}", 0, 0, 7, 7, grid)).ToList();
        grid.Add<GridLayout>(layout => (layout.Cell, layout.Spacing, layout.Columns) = (new(40, 20), new(10, 10), columns));
        ui.Game.Run();
        Assert.Equal(places, string.Join(", ", cards.Select(Place)));
        grid.Rect!.Size = new(40, 90);
        ui.Game.Run();
        if (columns == 0) Assert.Equal("0 -20", Place(cards[3]));
    }

    /// <summary>The lower left corner, counted from the parent's.</summary>
    private static string Place(SceneObject thing)
    {
        var rect = thing.Rect!;
        var corner = new Vector2(rect.LocalPosition.X, rect.LocalPosition.Y) + rect.Area.Min - thing.Parent!.Rect!.Area.Min;
        return $"{MathF.Round(corner.X)} {MathF.Round(corner.Y)}";
    }
}
