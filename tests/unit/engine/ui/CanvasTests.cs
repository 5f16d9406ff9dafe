namespace Zyrel.Tests;

public class CanvasTests
{
    [Theory]
    [InlineData(1920, 1080, 1920, 1080, 1)]
    [InlineData(2400, 1080, 2400, 1080, 1)]
    [InlineData(1280, 960, 1920, 1440, 2 / 3.0)]
    public void ACanvasIsNeverSmallerThanItsReference(int width, int height, float expectedWidth, float expectedHeight, double scale)
    {
        using var ui = new TestCanvas();
        var canvas = ui.Root.Get<Canvas>()!;
        using var window = new WindowSize(width, height);
        ui.Game.Run();
        Assert.Equal(scale, canvas.Scale, 0.001);
        Assert.Equal(expectedWidth, ui.Root.Rect!.Width, 0.01);
        Assert.Equal(expectedHeight, ui.Root.Rect.Height, 0.01);

        var corner = ui.Box("corner", 0, 0, 10, 10);
        corner.Rect!.Anchor = Anchor.TopRight;
        Assert.Equal(new Vector2(width, height), corner.Rect.ToScreen());
        canvas.ReferenceSize = Canvas.ZoomedSize;
        Assert.Equal(new Vector2(width, height), corner.Rect.ToScreen());
        Assert.Equal(scale * 1.2, canvas.Scale, 0.001);
        Assert.Equal(ui.Root.Rect.Area.Size, canvas.FromScreen(new(width, height)));

        // A sheet within a sheet is as large as its author made it.
        var inner = ui.Box("inner", 0, 0, 300, 300);
        inner.Add<Canvas>().ReferenceSize = new(10, 10);
        ui.Game.Run();
        Assert.Equal(300, inner.Rect!.Width);
    }

    [Fact]
    public void PointsAreFoundAgainOnTurnedAndScaledThings()
    {
        using var ui = new TestCanvas();
        var page = ui.Box("page", 300, 200, 400, 300);
        page.Rect!.Angle = 30;
        page.Rect.LocalScale = new(2, 0.5f, 1);
        var point = new Vector2(12, 34);
        Assert.True(Vector2.Distance(point, page.Rect.FromScreen(page.Rect.ToScreen(point))) < 0.01f);

        var flat = page.Rect.ToScreen(point);
        page.Rect.LocalAngles = new(0, 60, 30);
        Assert.True(Vector2.Distance(flat, page.Rect.ToScreen(point)) > 5);
        Assert.True(Vector2.Distance(point, page.Rect.FromScreen(page.Rect.ToScreen(point))) < 0.1f);

        var note = ui.Box("note", 10, 10, 50, 50, page);
        var copy = ui.Box("copy", 0, 0, 50, 50);
        copy.Rect!.Anchor = Anchor.TopRight;
        copy.Rect.Anchored = copy.Rect.AnchoredOver(note.Rect!);
        Assert.True(Vector2.Distance(note.Rect!.ToScreen(), copy.Rect.ToScreen()) < 0.01f);
    }
}
