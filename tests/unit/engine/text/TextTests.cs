namespace Zyrel.Tests;

public class TextTests
{
    /// <summary>Mends its own words and moves its first letter.</summary>
    private sealed class Fussy : Text
    {
        public int Layouts;

        protected override string Compose(string words)
        {
            Words = words.Replace("...", "…");
            return base.Compose(Words);
        }

        protected override void OnLaidOut(TextLayout layout)
        {
            Layouts++;
            for (var i = 0; i < 4; i++) layout.Corners[i] += new Vector2(10, 0);
        }
    }

    private static T Make<T>(TestGame game, string words) where T : Text, new()
    {
        var thing = game.Make("text");
        thing.UseRect().Size = new(300, 100);
        return thing.Add<T>(text => text.Words = words);
    }

    [Fact]
    public void ATextMayChangeItselfWhileItIsLaidOut()
    {
        using var game = new TestGame();
        var plain = Make<Text>(game, "灯…");
        var fussy = Make<Fussy>(game, "灯...");
        Assert.Equal(plain.Mesh.Vertices[0].Position + new Vector3(10, 0, 0), fussy.Mesh.Vertices[0].Position);
        Assert.Equal(plain.Mesh.Vertices[4].Position, fussy.Mesh.Vertices[4].Position);
        Assert.Equal("灯…", fussy.Words);
        Assert.Equal(1, fussy.Layouts);
    }

    [Fact]
    public void OnlyWordsAndSettingsMakeANewLayoutAndTypingAllocatesNothing()
    {
        using var game = new TestGame();
        var text = Make<Fussy>(game, "The radio said nothing.");
        _ = text.Mesh;
        text.Color = Color.Black;
        text.Rect.Anchored = new(5, 5);
        _ = text.Mesh;
        Garbage.ExpectNone(() =>
        {
            for (var i = 0; i < 100; i++)
            {
                text.MarkMeshStale();
                _ = text.Mesh;
            }
        });
        Assert.Equal(1, text.Layouts);

        text.Size = 30;
        text.Rect.Size = new(200, 100);
        text.Words = "And then";
        _ = text.Mesh;
        Assert.Equal(2, text.Layouts);
    }

    [Fact]
    public void AnotherLanguageRedrawsEveryTextAtOnce()
    {
        using var game = new TestGame();
        var text = Make<Text>(game, "bone");
        var name = Make<Text>(game, "bone");
        name.IsTranslated = false;
        try
        {
            Text.Translate = _ => "骨";
            Fonts.Language = "zh-cn";
            var simplified = text.Mesh.Vertices[0].UV;
            Assert.Equal(4, text.Mesh.Count);
            Fonts.Language = "zh-Hant";
            Assert.NotEqual(simplified, text.Mesh.Vertices[0].UV);
            Fonts.Language = "zh-cn";
            Assert.Equal(simplified, text.Mesh.Vertices[0].UV);
            Assert.Equal(16, name.Mesh.Count);
        }
        finally
        {
            Text.Translate = words => words;
            Fonts.Language = "en-us";
        }
    }

    [Fact]
    public void TextsFindTheirGlyphsAgainInANewTexture()
    {
        using var game = new TestGame();
        var text = Make<Text>(game, "灯");
        var before = Picture(text);
        var textures = Texture.LiveCount;
        var old = text.Texture;
        for (var size = 200; text.Texture == old; size++)
        {
            var large = Make<Text>(game, "灯塔管理员说收音机沉默");
            large.Size = size;
            _ = large.Mesh;
        }
        Assert.Equal(before, Picture(text));
        game.Run();
        Assert.True(old.IsGone);
        Assert.Equal(textures, Texture.LiveCount);
    }

    [Fact]
    public void LettersStaySharpBetweenPixels() => DrawingThread.Run(1280, 720, game =>
    {
        var canvas = game.Make("Canvas");
        canvas.UseRect();
        canvas.Add<Canvas>();
        var text = new SceneObject("Text", canvas).Add<Text>(text => text.Words = "灯 lamp");
        text.Rect.Anchor = Anchor.BottomLeft;
        text.Rect.Anchored = new(300, 300);
        game.Run();
        var sharp = Screen.Read();
        Assert.InRange(new Picture().Drawn.Size.X, 50, 70);
        text.Rect.Anchored += new Vector2(0.6f, -0.6f);
        game.Run();
        Assert.Equal(sharp, Screen.Read());
    });

    private static byte[] Picture(Text text)
    {
        var corners = text.Mesh.Vertices;
        var size = new Vector2(text.Texture.Width, text.Texture.Height);
        var (from, to) = (corners[0].UV * size, corners[2].UV * size);
        var pixels = new List<byte>();
        for (var y = (int)from.Y; y < (int)to.Y; y++)
            for (var x = (int)from.X; x < (int)to.X; x++)
                pixels.Add(text.Texture.Pixels!.All[(y * text.Texture.Width + x) * 4]);
        Assert.Contains(pixels, pixel => pixel > 200);
        return [.. pixels];
    }
}
