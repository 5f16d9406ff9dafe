namespace Zyrel.Tests;

public class DrawingTests
{
    private static readonly Color red = new(1, 0, 0);

    [Fact]
    public void ThingsLandOnTheirPixels() => DrawingThread.Run(1280, 720, game =>
    {
        // At the stage plane 160 of these pixels are one unit; the ground lies 100 pixels above the lower edge.
        var camera = game.MakeHomeCamera();
        var block = game.Make("Block").Add<Block>(block => block.Place = new(1, 0, 2, 1));
        game.Run();
        Assert.Equal(new Area(800, 100, 320, 160), new Picture().Drawn);

        // Twice as far away everything is half as large.
        block.Transform.LocalPosition = new(0, 0, HomeView.Distance);
        game.Run();
        Assert.Equal(new Area(720, 230, 160, 80), new Picture().Drawn);

        Assert.Equal(new Vector3(720, 230, 2 * HomeView.Distance), camera.View.ToScreen(new(1, 0, HomeView.Distance)), Near);
        Assert.Equal(new Vector3(1, 0, HomeView.Distance), camera.View.ToRay(new(720, 230)).Meet(Vector3.Zero, Vector3.UnitY)!.Value, Near);
    });

    [Theory]
    [InlineData(3.9, 0, true)]
    [InlineData(4.1, 0, false)]
    [InlineData(4.1, 1, true)]
    [InlineData(-5.1, 0, false)]
    [InlineData(0, -7, false)]
    public void ACameraKnowsWhatItShows(float x, float z, bool isShown)
    {
        using var game = new TestGame();
        var camera = game.MakeHomeCamera();
        var block = game.Make("Block").Add<Block>();
        block.Transform.LocalPosition = new(x, 0, z);
        Assert.Equal(isShown, camera.Shows(block));
        camera.SeenLayers = ["Elsewhere"];
        Assert.False(camera.Shows(block));
    }

    [Fact]
    public void AScreenOfAnotherShapeGetsMargins() => DrawingThread.Run(1200, 900, game =>
    {
        game.MakeHomeCamera();
        game.Make("Endless").Add<Block>(block => block.Place = new(-99, -99, 200, 200));
        game.Run();
        Assert.Equal(new Area(0, 112, 1200, 676), new Picture().Drawn);
    });

    [Theory]
    [InlineData(8, 320, 1920)]
    [InlineData(9, 200, 2160)]
    [InlineData(16, 0, 2560)]
    public void AWideWindowShowsMoreWhereMoreIsPainted(float painted, float left, float width) => DrawingThread.Run(2560, 1080, game =>
    {
        game.MakeHomeCamera().PaintedWidth = painted;
        game.Make("Endless").Add<Block>(block => block.Place = new(-99, -99, 200, 200));
        game.Run();
        Assert.Equal(new Area(left, 0, width, 1080), new Picture().Drawn);
    });

    [Fact]
    public void WhatStandsNearerIsDrawnLater() => DrawingThread.Run(1280, 720, game =>
    {
        game.MakeHomeCamera();
        void Stand(Color color, float depth, SortLayer layer = SortLayer.Things, int order = 0) => game.Make("Block").Add<Block>(block =>
        {
            (block.Color, block.SortLayer, block.SortOrder) = (color, layer, order);
            block.Transform.LocalPosition = new(0, 0, depth);
        });
        Stand(Color.Black, -0.5f);
        Stand(red, -0.5f, order: 1);
        Stand(Color.White, 1);
        Stand(Color.Black, -0.8f, SortLayer.Furniture);
        game.Run();
        Assert.Equal(red, new Picture()[700, 200]);
    });

    [Fact]
    public void ColoursAreTintedAndFaded() => DrawingThread.Run(1280, 720, game =>
    {
        game.MakeHomeCamera();
        game.Make("Below").Add<Block>(block => block.Color = Color.Black);
        game.Make("Above").Add<Block>(block => (block.Color, block.SortOrder) = (new(1, 0.5f, 0, 0.5f), 1));
        game.Run();
        Assert.Equal(new Color(0.5f, 0.25f, 0), new Picture()[700, 200], Alike);
    });

    [Fact]
    public void ACanvasIsFlatUntilSomethingTurns() => DrawingThread.Run(1920, 1080, game =>
    {
        var image = game.MakeImage(new(960, 540), new(400, 200));
        game.Run();
        Assert.Equal(new Area(760, 440, 400, 200), new Picture().Drawn);

        // Turned about its upright axis, one side comes nearer and looks larger than it is.
        image.Transform.LocalAngles = new(0, 45, 0);
        game.Run();
        var drawn = new Picture().Drawn;
        Assert.InRange(drawn.Size.X, 260, 300);
        Assert.InRange(drawn.Size.Y, 210, 240);
    });

    [Fact]
    public void NothingIsDrawnOutsideAClip() => DrawingThread.Run(1920, 1080, game =>
    {
        var frame = game.MakeImage(new(600, 300), new(400, 200));
        frame.Color = Color.Clear;
        frame.Object.Add<Clip>();
        game.MakeImage(Vector2.Zero, new(400, 200), frame.Object);
        game.Run();
        Assert.Equal(new Area(400, 200, 200, 100), new Picture().Drawn);
    });

    [Fact]
    public void BlurSoftensTheWorldButNotWhatLiesOverIt() => DrawingThread.Run(1280, 720, game =>
    {
        var camera = game.MakeHomeCamera();
        game.Make("Block").Add<Block>();
        game.MakeImage(new(1500, 800), new(100, 100));
        game.Run();
        var sharp = new Picture();
        camera.Blur.Strength = 1;
        // It does not jump.
        game.Run();
        Assert.InRange(new Picture()[640, 180].R, 0.75f, 0.95f);
        game.RunSeconds(0.2f);
        var soft = new Picture();

        Assert.Equal(Color.White, sharp[640, 180]);
        Assert.Equal(Screen.Background, sharp[638, 180]);
        Assert.InRange(soft[640, 180].R, 0.3f, 0.7f);
        Assert.True(soft[630, 180].R > Screen.Background.R + 0.05f);
        Assert.Equal(Color.White, soft[967, 500]);
        Assert.Equal(Screen.Background, soft[966, 500]);

        camera.Blur.Strength = 0;
        camera.Vignette = 0.5f;
        camera.Tint = red;
        game.RunSeconds(0.2f);
        Assert.Equal(0, new Picture()[700, 200].G);
        Assert.True(new Picture()[2, 2].R < Screen.Background.R);
    });

    [Fact]
    public void EachPictureGoesToOneWhoAsked() => DrawingThread.Run(1280, 720, game =>
    {
        // The first camera's picture does not show what later ones add, even when nobody watches the screen.
        var camera = game.MakeHomeCamera();
        var later = game.Make("Later").Add<Camera>(camera => (camera.Order, camera.OnlyCanvases) = (1, true));
        game.MakeImage(new(600, 300), new(400, 200)).Canvas!.Camera = later;
        Screen.IsWatched = false;
        var pictures = new List<Texture>();
        camera.TakePicture(picture => pictures.Add(picture.Copy(new(200, 100, 400, 300))));
        later.TakePicture(picture => pictures.Add(picture.Copy(new(200, 100, 400, 300))));
        later.TakePicture(picture => pictures.Add(picture.Copy(new(0, 0, 2000, 10))));
        game.Run();
        Screen.IsWatched = true;
        Assert.Equal(2, pictures.Count);
        game.Run(2);
        Assert.Equal([new(400, 300), new(400, 300), new(1280, 10)], pictures.Select(picture => picture.Size));

        using var empty = new Target(pictures[0]);
        using var full = new Target(pictures[1]);
        Assert.DoesNotContain((byte)255, empty.Read().Where((_, place) => place % 4 == 0));
        Assert.Contains((byte)255, full.Read().Where((_, place) => place % 4 == 0));
        pictures[2].Dispose();
    });

    [Fact]
    public void ACameraMayDrawASceneWithinTheScene() => DrawingThread.Run(1920, 1080, game =>
    {
        var inner = game.MakeHomeCamera();
        game.Make("Block").Add<Block>(block => block.Place = new(-99, -99, 200, 200));
        var frame = game.MakeImage(new(600, 300), new(160, 90)).Object.Add<RawImage>();
        frame.Picture = inner.UseTexture(160, 90);
        frame.Object.Get<Image>()!.Destroy();
        game.Run();
        Assert.Equal(new Area(520, 255, 160, 90), new Picture().Drawn);
    });

    [Fact]
    public void AStandingScreenAllocatesNothing() => DrawingThread.Run(1280, 720, game =>
    {
        var camera = game.MakeHomeCamera();
        camera.Blur.Strength = 0.5f;
        for (var i = 0; i < 50; i++) game.Make("Block").Add<Block>();
        game.MakeImage(new(600, 300), new(400, 200));
        game.Run(10);
        Garbage.ExpectNone(() => game.Run(10));
    });

    private static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.01f;
    private static bool Alike(Color a, Color b) => Math.Abs(a.R - b.R) + Math.Abs(a.G - b.G) + Math.Abs(a.B - b.B) < 0.02f;
}
