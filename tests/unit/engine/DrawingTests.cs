namespace Zyrel.Tests;

public class DrawingTests
{
    [Fact]
    public void ThingsLandOnTheirPixels() => DrawingThread.Run(1280, 720, game =>
    {
        game.Make("Camera").Add<Camera>(camera => camera.Transform.Position = HomeView.Eye);
        // At the stage plane 160 of these pixels are one unit; the ground lies 100 pixels above the lower edge.
        var block = game.Make("Block").Add<Block>(block => block.Place = new(1, 0, 2, 1));
        game.Run();
        Assert.Equal(new Area(800, 100, 320, 160), new Picture().Drawn);

        // Twice as far away everything is half as large.
        block.Transform.LocalPosition = new(0, 0, HomeView.Distance);
        game.Run();
        Assert.Equal(new Area(720, 230, 160, 80), new Picture().Drawn);
    });
}
