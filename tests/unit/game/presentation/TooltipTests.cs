namespace Zyrel.Tests;

public class TooltipTests
{
    private static Text TextOf(TestScreen screen, float width, float height)
    {
        var box = screen.Box("words", 0, 0);
        box.Rect!.Size = new(width, height);
        return box.Add<Text>();
    }

    [Theory]
    [InlineData(TextRectFitter.TextRectExpandDimension.Height)]
    [InlineData(TextRectFitter.TextRectExpandDimension.Width)]
    public void ABoxIsAsLargeAsItsText(TextRectFitter.TextRectExpandDimension expand)
    {
        using var screen = new TestScreen();
        var text = TextOf(screen, 200, 40);
        var fitter = new TextRectFitter(text, expand);
        Assert.Equal(Vector2.Zero, fitter.GetPreferredSize(""));
        Assert.Equal(fitter.GetPreferredWidth("Oar"), fitter.GetPreferredSize("Oar").X);

        const string Long = "Nobody in this boathouse has ever seen the other half of it.";
        var size = fitter.GetPreferredSize(Long);
        if (expand == TextRectFitter.TextRectExpandDimension.Height) Assert.Equal(new(200, fitter.GetPreferredHeight(Long)), size);
        else Assert.Equal(new(200 * fitter.GetPreferredHeight(Long) / 40 + 40, 40), size);

        (text.Words, text.Rect.Size) = (Long, size);
        var lines = text.CurrentLayout.Lines.Count;
        Assert.True(fitter.FitTextLayoutLineWidth().X <= size.X);
        Assert.Equal(lines, text.CurrentLayout.Lines.Count);
    }

    /// <summary>The HUD may slide away while a tip on it is still going, or before it is told to go.</summary>
    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void ATipThatWasGoingDoesNotComeBackWithItsScreen(bool isSwitchedOff, bool isToldBefore)
    {
        using var screen = new TestScreen();
        var panel = screen.Box("panel", 0, 0);
        var tip = new Template("ui/tooltip").Make<TooltipBox>(panel);
        tip.Object.GetOrAdd<CanvasGroup>();
        tip.Initialize();
        tip.SetText("oar", animatePopup: false);
        tip.AnimatedPopup(true);
        screen.Game.RunSeconds(0.5);
        panel.Active = isToldBefore;
        if (isSwitchedOff) tip.AnimatedDeactivate();
        else tip.AnimatedPopup(false);
        screen.Game.RunSeconds(0.1);
        panel.Active = false;
        panel.Active = true;
        Assert.True(isSwitchedOff ? !tip.Object.Active : tip.Get<CanvasGroup>()!.Alpha == 0);
    }

    [Fact]
    public void ATipShowsItsWordsAndStaysOnTheScreen()
    {
        using var screen = new TestScreen();
        var thing = screen.Box("tip", 0, 0);
        thing.Rect!.Size = new(300, 80);
        var paper = new SceneObject("paper", thing);
        paper.Rect!.Anchor = Anchor.Fill;
        paper.Add<Image>();
        var words = new SceneObject("words", thing);
        words.Rect!.Size = new(260, 40);
        var text = words.Add<Text>();
        var tip = thing.Add<TooltipBox>();
        tip.Initialize();

        tip.SetText("An [wait:1]oar", animatePopup: true);
        Assert.Equal("An oar", text.Words);
        Assert.Equal(words.Rect.Size + new Vector2(40, 40), thing.Rect.Size);
        text.IsRich = false;
        tip.SetText("[E: use]", animatePopup: false);
        Assert.Equal("[E: use]", text.Words);

        tip.AnimateRestrictBoxPosition(new(-950, 0), 0.1f);
        screen.Game.RunSeconds(0.3);
        thing.Rect.Anchored = new(-950, 0);
        Assert.Equal(16, paper.Rect.ScreenArea.Min.X / Canvas.ScaleFor(Canvas.StandardSize), 1f);
        tip.AnimateRestrictBoxPosition(Vector2.Zero, 0);
        Assert.Equal(Vector2.Zero, paper.Rect.Anchored);
    }
}
