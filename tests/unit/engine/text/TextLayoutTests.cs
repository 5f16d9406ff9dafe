namespace Zyrel.Tests;

public class TextLayoutTests
{
    private static readonly TextSettings plain = new() { Size = 20, Extents = new(1000, 500), Pivot = Vector2.Zero };

    private static TextLayout Lay(string text, TextSettings? settings = null)
    {
        var layout = new TextLayout();
        layout.Lay(text, settings ?? plain);
        return layout;
    }

    [Theory]
    [InlineData("", 0)]
    [InlineData("The lamp is lit.", 13)]
    [InlineData("灯塔，亮了。", 6)]
    [InlineData("燈塔\n亮了", 4)]
    [InlineData("灯台 あかり\u3000カ", 6)]
    [InlineData("𠮷田 and 𠮷", 6)]
    [InlineData("\ta\r\nb\u200B", 2)]
    [InlineData("<b>a <i>b</i></b> <size=30>c</size><color=nothing>d</color><material=x>e</material>", 5)]
    [InlineData("<u>a</u> 1 < 2 <b", 13)]
    [InlineData("</b>a<size=NaN>b</i>", 2)]
    public void EveryCharacterHasARecordAndEveryVisibleOneAQuad(string text, int visible)
    {
        var layout = Lay(text);
        Assert.Equal(text.Length, layout.Characters.Count);
        Assert.Equal(visible * 4, layout.Corners.Count);
        Assert.Equal(visible, Enumerable.Range(0, text.Length).Count(layout.IsVisible));
        var mesh = new Mesh();
        layout.Write(mesh, Color32.White);
        Assert.Equal(visible * 4, mesh.Count);
    }

    [Fact]
    public void HalfAPairShowsAsUnreadable() => Assert.Equal(8, Lay($"a{'\uD842'}").Corners.Count);

    [Theory]
    [InlineData("the old boat", "the old", "the old |boat")]
    [InlineData("one two three four", "one two three", "one two |three four")]
    [InlineData("good evening two", "good evening", "good evening |two")]
    [InlineData("the old boat", "the", "the |old |bo|at")]
    [InlineData("the o<b>ld</b> boat", "the ol", "the |o<b>ld</b> |boat")]
    [InlineData("the <b>old</b> boat", "the ol", "the <b>|old</b> |boat")]
    [InlineData("one\n\ntwo\n", "one two", "one\n|\n|two\n|")]
    [InlineData("灯塔管理员", "灯塔", "灯塔|管理|员")]
    [InlineData("灯塔，“亮”。", "灯塔", "灯塔|，“|亮”|。")]
    [InlineData("あかりがつく", "あかりが", "あかりが|つく")]
    [InlineData("看Korrin的灯", "看Korr", "看|Korrin|的灯")]
    [InlineData("𠮷𠮷𠮷", "𠮷", "𠮷|𠮷|𠮷")]
    public void LatinBreaksAtSpacesAndChineseAnywhere(string text, string widest, string expected)
    {
        var width = TextLayout.MeasureWidth(widest, plain);
        var lines = Lay(text, plain with { Extents = new(width, 0) }).Lines;
        var starts = lines.Select(line => line.First).Append(text.Length).ToArray();
        Assert.Equal(expected, string.Join('|', starts.Zip(starts.Skip(1), (from, to) => text[from..to])));
    }

    [Theory]
    [InlineData("The radio said nothing for eleven minutes.", 1)]
    [InlineData("收音机沉默了十一分钟 and 3 seconds。", 2 / 3f)]
    [InlineData("<size=33>ラジオは</size> <b>“quiet”</b>", 0.7213f)]
    public void ABoxMadeToMeasureHoldsItsTextInOneLine(string text, float scale)
    {
        var settings = plain with { Scale = scale };
        var units = TextLayout.MeasureWidth(text, settings) / scale;
        settings.Extents = new Vector2(units, 100) * scale;
        Assert.Single(Lay(text, settings).Lines);
        var height = TextLayout.MeasureHeight(text, settings);
        settings.Extents.X -= 2;
        Assert.Equal(2, Lay(text, settings).Lines.Count);
        Assert.True(TextLayout.MeasureHeight(text, settings) > height);
    }

    [Theory]
    [InlineData(Anchor.TopLeft, 0, 100)]
    [InlineData(Anchor.Center, 80, 80)]
    [InlineData(Anchor.BottomRight, 160, 60)]
    public void LinesGoWhereTheyAreAligned(Anchor alignment, float left, float top)
    {
        var settings = plain with { Alignment = alignment, Extents = new(200, 100), LineSpacing = 1.5f };
        // Spaces at the end of a line do not count.
        var layout = Lay("灯塔 \n灯塔", settings);
        Assert.Equal(left, layout.Characters[0].Cursor.X, 0.1f);
        Assert.Equal(left, layout.Characters[^2].Cursor.X, 0.1f);
        Assert.Equal(top, layout.CaretAt(0).Max.Y, 0.1f);
        Assert.Equal(top - 60, layout.CaretAt(5).Min.Y, 0.1f);

        var centered = Lay("灯塔 \n灯塔", settings with { Pivot = new(0.5f) });
        Assert.True(Vector2.Distance(layout.CaretAt(5).Min - settings.Extents / 2, centered.CaretAt(5).Min) < 0.01f);
    }

    [Fact]
    public void TextShrinksOrLosesLinesToFit()
    {
        var narrow = plain with { Extents = new(100, 60) };
        var text = "灯塔管理员说收音机沉默了十一分钟";
        Assert.Equal(4, Lay(text, narrow).Lines.Count);
        Assert.Equal(2, Lay(text, narrow with { CutsLines = true }).Lines.Count);
        var shrunk = Lay(text, narrow with { SmallestSize = 5 });
        Assert.InRange(shrunk.Lines.Sum(line => line.Height), 45, 60);
    }

    [Fact]
    public void QuotesAreNarrowInLatinTextOnly()
    {
        var chinese = Lay("他说“Korrin’s灯”");
        Assert.Equal(20, chinese.Characters[2].Width, 0.1f);
        foreach (var width in Lay("“It’s lit”").Characters.Where((_, i) => i is 0 or 3 or 9).Append(chinese.Characters[9]).Select(c => c.Width))
            Assert.InRange(width, 4, 10);
    }

    [Fact]
    public void TagsNestAndMayCross()
    {
        var layout = Lay("a<color=#112233>b<color=red>c</color>d</color>e<b>f<size=40>g</b>h</size>i");
        var mesh = new Mesh();
        layout.Write(mesh, Color32.White);
        var colors = mesh.Vertices.ToArray().Where((_, i) => i % 4 == 0).Select(corner => corner.Color);
        Color32 dark = new(0x11, 0x22, 0x33, 255), red = new(255, 0, 0, 255), white = Color32.White;
        Assert.Equal([white, dark, red, dark, white, white, white, white, white], colors);
        var plainH = Lay("h").Characters[0].Width;
        var sized = layout.Characters[layout.Text.IndexOf('h')].Width;
        Assert.Equal(plainH * 2, sized, 0.01f);
    }

    [Theory]
    [InlineData("The lamp\n\nis lit.\n")]
    [InlineData("灯塔\n亮了")]
    public void ACaretIsFoundWhereItStands(string text)
    {
        var layout = Lay(text, plain with { Alignment = Anchor.Center });
        for (var i = 0; i <= text.Length; i++) Assert.Equal(i, layout.IndexAt(layout.CaretAt(i).Center));
        Assert.Equal(0, layout.IndexAt(new(-100, 1000)));
        Assert.Equal(text.Length, layout.IndexAt(new(2000, -100)));
    }
}
