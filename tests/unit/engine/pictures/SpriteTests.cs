namespace Zyrel.Tests;

public sealed class SpriteTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("zyrel-pictures-").FullName;
    private readonly string content = ContentFolder.Root;

    public SpriteTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "art"));
        ContentFolder.Root = folder;
        PictureCache.Folder = Path.Combine(folder, "cache");
        File.WriteAllText(Path.Combine(folder, "art", "flag.svg"), """
            <svg xmlns="http://www.w3.org/2000/svg" width="200" height="100" data-pivot="0.5 0" data-border="1 2 3 4">
              <path id="cloth" d="M0 0 H100 V50 H0 Z"/>
              <g id="left" data-box="-20 0 120 100"><use href="#cloth" fill="#ff0000"/><use href="#cloth" x="-100" fill="#0000ff"/></g>
              <g id="right"><use href="#cloth" x="100" y="50" fill="#ffffff"/></g>
              <g id="spare" display="none"><use href="#cloth" x="100" fill="#ff0000"/></g>
            </svg>
            """);
        File.WriteAllText(Path.Combine(folder, "art", "room.svg"), """
            <svg xmlns="http://www.w3.org/2000/svg" width="1920" height="1080">
              <g id="mark" data-slide="120 0"><rect x="1200" y="900" width="120" height="60" fill="#ffffff"/></g>
            </svg>
            """);
    }

    public void Dispose()
    {
        ContentFolder.Root = content;
        PictureCache.Folder = null;
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void AFileOrOneOfItsGroupsIsShown() => DrawingThread.Run(1920, 1080, game =>
    {
        var whole = Show(game, "flag");
        Assert.Equal((new(200, 100), new(0.5f, 0), new(1, 2, 3, 4)), (whole.Size, whole.Pivot, whole.Border));
        Assert.Equal(new Color(1, 0, 0), new Picture()[50, 80]);
        Assert.Equal(Color.White, new Picture()[150, 20]);
        Assert.Equal(Screen.Background, new Picture()[150, 80]);
        Show(game, "flag#spare");
        Assert.Equal(new Color(1, 0, 0), new Picture()[150, 80]);

        var left = Show(game, "flag#left");
        Assert.Equal((new(120, 100), new(40, 50)), (left.Size, left.Spot));
        var picture = new Picture();
        Assert.Equal(new Color(0, 0, 1), picture[10, 80]);
        Assert.Equal(new Color(1, 0, 0), picture[30, 80]);
        Assert.Equal(Screen.Background, picture[110, 20]);
    });

    /// <summary>All else in the file is left out, or each group would take as long as the whole.</summary>
    [Fact]
    public void AGroupShowsWhatOthersDefineForIt() => DrawingThread.Run(1920, 1080, game =>
    {
        File.WriteAllText(Path.Combine(folder, "art", "borrowed.svg"), """
            <svg xmlns="http://www.w3.org/2000/svg" width="200" height="100">
              <g id="lender"><g><rect id="box" width="100" height="100" fill="url(#paint)"/></g><rect width="200" height="100" fill="#ff0000"/></g>
              <g id="borrower"><use href="#box"/></g>
              <defs><linearGradient id="shades"><stop stop-color="#0000ff"/></linearGradient><linearGradient id="paint" href="#shades"/></defs>
            </svg>
            """);
        Show(game, "borrowed#borrower");
        Assert.Equal((new Color(0, 0, 1), Screen.Background), (new Picture()[50, 50], new Picture()[150, 50]));
    });

    [Fact]
    public void WhatIsReleasedIsFreed() => DrawingThread.Run(1920, 1080, game =>
    {
        Show(game, "flag");
        var before = Texture.LiveCount;
        for (var i = 0; i < 3; i++) Show(game, "flag#right");
        Assert.Equal(before, Texture.LiveCount);
        game.Scene.Find("Canvas")!.Destroy();
        game.Run();
        Assert.Equal(before - 1, Texture.LiveCount);
    });

    [Fact]
    public void APictureFetchesNothingFromElsewhere() => DrawingThread.Run(1920, 1080, game =>
    {
        var secret = Path.Combine(folder, "secret.png");
        using (var bitmap = new SkiaSharp.SKBitmap(8, 8))
        {
            bitmap.Erase(SkiaSharp.SKColors.White);
            using var file = File.Create(secret);
            bitmap.Encode(file, SkiaSharp.SKEncodedImageFormat.Png, 100);
        }
        File.WriteAllText(Path.Combine(folder, "art", "thief.svg"), $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="200" height="100">
              <image width="100" height="100" href="{new Uri(secret)}"/>
              <image x="100" width="100" height="100" href="data:image/png;base64,{Convert.ToBase64String(File.ReadAllBytes(secret))}"/>
            </svg>
            """);
        Show(game, "thief");
        Assert.NotEqual(Color.White, new Picture()[50, 50]);
        Assert.Equal(Color.White, new Picture()[150, 50]);
    });

    [Fact]
    public void AMissingPictureIsSeenAndLogged() => DrawingThread.Run(1920, 1080, game =>
    {
        var sprite = Show(game, "no-such");
        Assert.Equal(new Vector2(96), sprite.Size);
        Assert.Equal(96 * 96, new Picture().Drawn.Size.X * new Picture().Drawn.Size.Y);
        Assert.Contains(game.Lines, line => line.Text.Contains(Path.Combine(folder, "art", "no-such.svg")));
        // Nor does the game end for want of an icon.
        Window.ShowIcon("no-icon");
        Assert.Contains(game.Lines, line => line.Text.Contains("no-icon.svg"));
    });

    [Theory]
    [InlineData("too deep in each other", 20_000, 1)]
    [InlineData("use each other too often", 1, 9)]
    public void ADrawingWithoutEndIsRefused(string fault, int depth, int doublings) => DrawingThread.Run(1920, 1080, game =>
    {
        var groups = string.Concat(Enumerable.Range(1, doublings).Select(static i => $"<g id=\"g{i}\">{string.Concat(Enumerable.Repeat($"<use href=\"#g{i - 1}\"/>", 10))}</g>"));
        var nest = string.Concat(Enumerable.Repeat("<g>", depth)) + string.Concat(Enumerable.Repeat("</g>", depth));
        File.WriteAllText(Path.Combine(folder, "art", "endless.svg"), $"""<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"><defs><g id="g0"/>{groups}</defs>{nest}</svg>""");
        Show(game, "endless");
        Assert.Contains(game.Lines, line => line.Text.Contains("endless.svg") && line.Text.Contains(fault));
    });

    [Fact]
    public void ALargerWindowGetsSharperPictures() => DrawingThread.Run(960, 540, game =>
    {
        var sprite = Show(game, "flag");
        // Pictures that are kept for long may still have the sharpness of the last window.
        game.RunSeconds(0.5);
        Assert.Equal(new Vector2(100, 50), sprite.Texture!.Size);
        Window.Size = (1920, 1080);
        game.Run(2);
        Assert.Equal(new Vector2(100, 50), sprite.Texture!.Size);
        game.RunSeconds(0.5);
        Assert.Equal(new Vector2(200, 100), sprite.Texture!.Size);
    });

    /// <summary>Also where its picture has been kept in another language.</summary>
    [Fact]
    public void ASignFollowsThePlayersLanguage() => DrawingThread.Run(1920, 1080, game =>
    {
        File.WriteAllText(Path.Combine(folder, "art", "sign.svg"), """
            <svg xmlns="http://www.w3.org/2000/svg" width="200" height="100">
              <path data-words="eleven" fill="none" stroke="#ffffff" stroke-width="4" d="M80 30V70M120 30V70"/>
            </svg>
            """);
        var usual = (Lettering.Translate, Fonts.Language);
        Lettering.Translate = static _ => Fonts.Language == "zh-cn" ? "一" : null;
        try
        {
            Fonts.Language = "en-us";
            Show(game, "sign");
            foreach (var language in (string[])["zh-cn", "en-us", "zh-cn"])
            {
                Fonts.Language = language;
                game.Run(3);
                var picture = new Picture();
                var (stroke, rest) = language == "zh-cn" ? (new Vector2(100, 50), new Vector2(80, 65)) : (new(80, 65), new(100, 50));
                Assert.Equal((Color.White, Screen.Background), (picture[(int)stroke.X, (int)stroke.Y], picture[(int)rest.X, (int)rest.Y]));
            }
        }
        finally
        {
            (Lettering.Translate, Fonts.Language) = usual;
        }
    });

    [Theory]
    [InlineData("""<g data-words="eleven" fill="none" stroke="#ffffff" stroke-width="4"><path d="M80 30V70"/><path d="M120 30V70"/></g>""")]
    [InlineData("""<g data-words="eleven"><path fill="#ffffff" transform="translate(80 30)" d="M-2 0H2V40H-2Z"/><path fill="#ffffff" transform="translate(120 30)" d="M-2 0H2V40H-2Z"/></g>""")]
    [InlineData("""<g fill="#ffffff" font-size="40"><text data-words="eleven" x="100" y="64" text-anchor="middle">11</text></g>""")]
    public void ASignKeepsItsPlaceAndColorHoweverItIsPainted(string sign) => DrawingThread.Run(1920, 1080, game =>
    {
        File.WriteAllText(Path.Combine(folder, "art", "sign.svg"), $"""<svg xmlns="http://www.w3.org/2000/svg" width="200" height="100">{sign}</svg>""");
        var usual = (Lettering.Translate, Fonts.Language);
        (Lettering.Translate, Fonts.Language) = (static _ => "一", "zh-cn");
        try
        {
            Show(game, "sign");
            var picture = new Picture();
            Assert.Equal((Color.White, Screen.Background), (picture[100, 50], picture[80, 65]));
        }
        finally
        {
            (Lettering.Translate, Fonts.Language) = usual;
        }
    });

    [Fact]
    public void ASpoiltCacheIsPaintedAnew() => DrawingThread.Run(1920, 1080, game =>
    {
        Show(game, "flag#right");
        var kept = Directory.GetFiles(PictureCache.Folder!).ToDictionary(static file => file, File.ReadAllBytes);
        Assert.Equal(2, kept.Count);
        var (slip, picture) = (kept.Keys.Single(static file => file.EndsWith("slip")), kept.Keys.Single(static file => !file.EndsWith("slip")));
        Spoil((slip, "spoilt"u8.ToArray()));
        Spoil((picture, "spoilt"u8.ToArray()));
        Spoil((slip, []), (picture, []));
        // After a power cut some disks have a file of the right size with nothing in it.
        Spoil((picture, new byte[kept[picture].Length]));
        // A single bit that makes the picture wider than it is.
        var wider = (byte[])kept[slip].Clone();
        wider[wider.AsSpan().IndexOf("200"u8)] ^= 1;
        Spoil((slip, wider));

        void Spoil(params (string File, byte[] Bytes)[] spoilt)
        {
            foreach (var (file, bytes) in spoilt) File.WriteAllBytes(file, bytes);
            game.Scene.Find("Canvas")!.Destroy();
            game.Run();
            var sprite = Show(game, "flag#right");
            Assert.Equal((new(200, 100), Color.White), (sprite.Size, new Picture()[150, 20]));
            foreach (var (file, bytes) in kept) Assert.Equal(bytes, File.ReadAllBytes(file));
        }
    });

    [Fact]
    public void WhoEmptiesTheCacheMeanwhileStillSeesEverything() => DrawingThread.Run(1920, 1080, game =>
    {
        // Loaded, but seen by nobody until the folder is gone.
        var sprite = Assets.Get<Sprite>("flag#right");
        sprite.Take();
        Assert.True(sprite.Finish());
        Directory.Delete(PictureCache.Folder!, recursive: true);
        Show(game, "flag#right");
        Assert.Equal(Color.White, new Picture()[150, 20]);
        sprite.Release();
    });

    [Fact]
    public void SceneryLooksAsPaintedAndPassesAsItStands() => DrawingThread.Run(1920, 1080, game =>
    {
        var camera = game.MakeHomeCamera();
        var sheet = game.Make("Sheet").Add<Sheet>(sheet => (sheet.Sprite, sheet.Parallax) = (Assets.Get<Sprite>("room#mark"), 0.5f));
        game.Run(2);
        Assert.Equal(new Area(1200, 120, 120, 60), new Picture().Drawn);
        Assert.Equal(HomeView.Distance, sheet.FootDepth);

        camera.Transform.Position += new Vector3(1, 0, 0);
        game.Run();
        Assert.Equal(new Area(1080, 120, 120, 60), new Picture().Drawn);
    });

    [Fact]
    public void MasksCutOffWhatTheyAreMeantFor() => DrawingThread.Run(1920, 1080, game =>
    {
        game.MakeHomeCamera();
        var sheet = game.Make("Sheet").Add<Sheet>(sheet => (sheet.Sprite, sheet.Parallax) = (Assets.Get<Sprite>("room#mark"), 0.5f));
        // It ends where the middle of the mark is seen.
        var mask = game.Make("Wall");
        mask.Transform.Position = new(-2.5f, 2, HomeView.Distance);
        mask.Add<Mask>(mask => mask.Size = new(10, 20));
        foreach (var (masking, left, width) in ((Masking, int, int)[])[(Masking.None, 1200, 120), (Masking.VisibleInside, 1200, 60), (Masking.VisibleOutside, 1260, 60)])
        {
            sheet.Masking = masking;
            game.Run(2);
            Assert.Equal(new Area(left, 120, width, 60), new Picture().Drawn);
        }
    });

    [Fact]
    public void ARoomThatLiesElsewhereLooksAsPaintedFromThere() => DrawingThread.Run(1920, 1080, game =>
    {
        var (room, thing) = (game.Make("Loft"), game.Make("Thing"));
        room.Transform.Position = new(-40, 3, 0);
        room.Add<Room>();
        thing.SetParent(room);
        thing.Transform.Position = new(-41, 3, 1);
        thing.Add<Sheet>(sheet => (sheet.Sprite, sheet.Parallax) = (Assets.Get<Sprite>("room#mark"), 0.5f));
        game.MakeHomeCamera().Transform.Position = HomeView.Eye + room.Transform.Position;
        game.Run(2);
        Assert.Equal(new Area(1200, 120, 120, 60), new Picture().Drawn);
    });

    [Fact]
    public void WavesSlideUntilTheyLookTheSameAgain() => DrawingThread.Run(1920, 1080, game =>
    {
        game.MakeHomeCamera();
        var waves = game.Make("Waves");
        waves.Add<Sheet>(sheet => (sheet.Sprite, sheet.Parallax) = (Assets.Get<Sprite>("room#mark"), 0.5f));
        waves.Add<Sliding>(sliding => sliding.Speed = 120);
        game.RunSeconds(0.5);
        Assert.InRange(new Picture().Drawn.Min.X, 1255, 1265);
        game.RunSeconds(0.6);
        Assert.InRange(new Picture().Drawn.Min.X, 1200, 1215);
    });

    [Fact]
    public void FeetStayWhereTheyStandOnTheFloor() => DrawingThread.Run(1920, 1080, game =>
    {
        var camera = game.MakeHomeCamera();
        var floor = game.Make("Floor").Add<Ground>(floor => floor.Sprite = Assets.Get<Sprite>("room#mark"));
        game.Run(2);
        Assert.Equal(new Area(1200, 120, 120, 60), new Picture().Drawn);

        // Somebody stands on the lower left corner of the mark, and still does when the camera has moved.
        var foot = camera.View.ToRay(new(1200, 120)).Meet(Vector3.Zero, Vector3.UnitY)!.Value;
        camera.Transform.Position += new Vector3(0.8f, 0, 1);
        game.Run();
        var seen = camera.View.ToScreen(foot);
        var picture = new Picture();
        Assert.Equal(Color.White, picture[(int)seen.X + 3, (int)seen.Y + 2]);
        Assert.Equal(Screen.Background, picture[(int)seen.X - 3, (int)seen.Y + 2]);
        Assert.Equal(Screen.Background, picture[(int)seen.X + 3, (int)seen.Y - 2]);
    });

    /// <summary>Shows a picture alone, with its lower left corner in that of the screen.</summary>
    private static Sprite Show(TestGame game, string key)
    {
        game.Scene.Find("Canvas")?.Destroy();
        var sprite = Assets.Get<Sprite>(key);
        var image = game.MakeImage(Vector2.Zero, new(1, 1));
        image.Sprite = sprite;
        image.UseNativeSize();
        image.Rect.Pivot = Vector2.Zero;
        game.Run(2);
        return sprite;
    }
}
