namespace Zyrel.Tests;

public class PointerTests
{
    /// <summary>Writes down what the pointer does to it.</summary>
    private sealed class Diary : Component, IPointerHover, IPointerPress, IPointerClick
    {
        public readonly List<string> Lines = [];

        public void OnPointerEnter(Pointer pointer) => Lines.Add("enter");
        public void OnPointerExit(Pointer pointer) => Lines.Add(pointer.LastPressed == Object ? "exit after press" : "exit");
        public void OnPointerDown(Pointer pointer) => Lines.Add("down");
        public void OnPointerUp(Pointer pointer) => Lines.Add("up");
        public void OnPointerClick(Pointer pointer) => Lines.Add("click");
    }

    private sealed class Dragged : Component, IPointerDrag
    {
        public readonly List<string> Lines = [];
        public SceneObject? NewParent;

        public void OnBeginDrag(Pointer pointer)
        {
            Lines.Add("begin");
            if (NewParent is not null) Object.SetParent(NewParent);
        }

        public void OnDrag(Pointer pointer) => Lines.Add("drag");
        public void OnEndDrag(Pointer pointer) => Lines.Add("end");
    }

    [Fact]
    public void AClickClimbsToTheNearestThingThatHandlesIt()
    {
        using var ui = new TestCanvas();
        var card = ui.Box("card", 100, 100, 400, 400);
        var label = ui.Box("label", 50, 50, 100, 50, card);
        var (outer, inner) = (card.Add<Diary>(), label.Add<Diary>());
        inner.Enabled = false;
        ui.Click(160, 160);
        Assert.Equal(["enter", "down", "up", "click"], outer.Lines);
        Assert.Empty(inner.Lines);
        ui.Move(600, 160);
        Assert.Equal("exit after press", outer.Lines[^1]);
    }

    [Fact]
    public void AClickBelongsToWhatWasPressed()
    {
        using var ui = new TestCanvas();
        var below = ui.Box("below", 0, 0, 500, 500).Add<Diary>();
        var prompt = ui.Box("prompt", 0, 0, 300, 300);
        ui.Move(100, 100);
        ui.Press();
        Assert.True(UIEvents.IsOverUI());
        prompt.Destroy();
        ui.Release();
        Assert.DoesNotContain("click", below.Lines);

        ui.Press();
        ui.Move(900, 900);
        ui.Release();
        Assert.DoesNotContain("click", below.Lines);
        ui.Click(100, 100);
        Assert.Equal("click", below.Lines[^1]);
    }

    [Fact]
    public void ADoubleClickIsNotForWhatComesUpBetweenItsHalves()
    {
        using var ui = new TestCanvas();
        ui.Box("entry", 0, 0, 500, 500).Add<Diary>();
        ui.Click(100, 100);
        var sheet = ui.Box("sheet", 0, 0, 900, 900).Add<Diary>();
        ui.Click(100, 100);
        Assert.Equal(["enter"], sheet.Lines);
        // Whoever goes on clicking means it.
        ui.Click(100, 100);
        Assert.Equal("click", sheet.Lines[^1]);

        // Nor for the world behind what has gone.
        ui.Click(700, 700);
        sheet.Object.Destroy();
        ui.Press();
        Assert.True(UIEvents.IsOverUI());
    }

    [Fact]
    public void WhoeverClickedInTheDarkMeansTheSecondClick()
    {
        using var ui = new TestCanvas();
        var book = ui.Box("book", 0, 0, 500, 500).Add<Diary>();
        var dark = ui.Box("dark", 0, 0, 900, 900);
        ui.Click(100, 100);
        dark.Destroy();
        ui.Click(100, 100);
        Assert.Equal("click", book.Lines[^1]);
    }

    [Fact]
    public void ThePressedThingKeepsItsDragWhenItHangsElsewhere()
    {
        using var ui = new TestCanvas();
        var shelf = ui.Box("shelf", 0, 0, 500, 500);
        var card = ui.Box("card", 0, 0, 100, 100, shelf);
        var (clicks, drag) = (shelf.Add<Diary>(), card.Add<Dragged>());
        drag.NewParent = ui.Box("board", 1000, 0, 500, 500);
        ui.Move(50, 50);
        ui.Press();
        ui.Move(53, 50);
        Assert.Empty(drag.Lines);
        ui.Move(80, 50);
        ui.Move(200, 50);
        ui.Release();
        Assert.Equal(["begin", "drag", "drag", "end"], drag.Lines);
        Assert.DoesNotContain("click", clicks.Lines);
        Assert.Equal("board", card.Parent!.Name);
    }

    [Fact]
    public void AQuickHandDragsAsFarOnASlowMachine()
    {
        using var ui = new TestCanvas();
        var drag = ui.Box("card", 0, 0, 100, 100).Add<Dragged>();
        ui.Move(50, 50);
        ui.Press();
        ui.Play(new() { Mouse = new() { IsPresent = true, Position = TestCanvas.Pixel(200, 50), Released = MouseButtons.Left } });
        Assert.Equal(["begin", "drag", "end"], drag.Lines);
    }

    [Fact]
    public void HoverFollowsThingsThatMoveUnderARestingPointer()
    {
        using var ui = new TestCanvas();
        var diary = ui.Box("door", 0, 0, 100, 100).Add<Diary>();
        ui.Move(150, 50);
        Assert.Empty(diary.Lines);
        diary.Object.Rect!.Anchored = new(100, 0);
        ui.Game.Run();
        Assert.Equal(["enter"], diary.Lines);
        ui.Box("curtain", 0, 0, 500, 500);
        ui.Game.Run();
        Assert.Equal(["enter", "exit"], diary.Lines);
    }

    [Fact]
    public void AFingerEntersWhenItTouchesAndLeavesWhenItIsLifted()
    {
        using var ui = new TestCanvas();
        var diary = ui.Box("bell", 0, 0, 100, 100).Add<Diary>();
        ui.Touch(TouchPhase.Began, 50, 50);
        ui.Touch(TouchPhase.Ended, 50, 50);
        Assert.True(UIEvents.IsOverUI(7));
        Assert.Equal(["enter", "down", "up", "click", "exit after press"], diary.Lines);
        ui.Game.Run();
        Assert.False(UIEvents.IsOverUI(7));
    }

    [Fact]
    public void OfTwoFingersTheFirstOnePulls()
    {
        using var ui = new TestCanvas();
        var (map, card) = (ui.Box("map", 0, 0, 500, 500).Add<Dragged>(), ui.Box("card", 500, 0, 500, 500).Add<Dragged>());
        foreach (var way in (ReadOnlySpan<float>)[0, 40, 80])
            ui.Play(new() { Touches = [Finger(1, 100 + way), Finger(2, 300 + way), Finger(3, 600 + way)] });
        ui.Game.Run();
        Assert.Equal(["begin", "drag", "drag", "end"], map.Lines);
        Assert.Empty(card.Lines);

        static Touch Finger(long id, float x) => new(id, TestCanvas.Pixel(x, 100), TouchPhase.Moved);
    }

    [Theory]
    [InlineData("open", true)]
    [InlineData("passes", false)]
    [InlineData("clipped", false)]
    [InlineData("turned", false)]
    [InlineData("own", true)]
    public void ThePointerMeetsWhatItSees(string how, bool isMet)
    {
        using var ui = new TestCanvas();
        var panel = ui.Box("panel", 100, 100, 100, 100);
        var button = ui.Box("button", 0, 0, 200, 100, panel);
        panel.Get<Image>()!.CatchesPointer = false;
        if (how is "passes" or "own") panel.Add<CanvasGroup>(group => group.BlocksPointer = false);
        if (how == "own") button.Add<CanvasGroup>(group => group.IgnoresParents = true);
        if (how == "clipped") panel.Add<Clip>();
        if (how == "turned") button.Rect!.Angle = 90;
        ui.Move(250, 150);
        Assert.Equal(isMet, UIEvents.IsOverUI());
    }

    [Fact]
    public void TheFrontmostCanvasComesFirst()
    {
        using var ui = new TestCanvas();
        ui.Box("page", 0, 0, 500, 500);
        var prompt = new SceneObject("Prompts");
        prompt.UseRect();
        prompt.SetScene(ui.Game.Scene);
        prompt.Add<Canvas>(canvas => canvas.Order = CanvasOrder.Prompts);
        ui.Box("question", 0, 0, 200, 200, prompt);
        Assert.Equal("question", UIEvents.At(TestCanvas.Pixel(100, 100))?.Name);
        prompt.Get<Canvas>()!.Order = CanvasOrder.Screens;
        ui.Root.Get<Canvas>()!.Order = CanvasOrder.Popups;
        Assert.Equal("page", UIEvents.At(TestCanvas.Pixel(100, 100))?.Name);
        Assert.Null(UIEvents.At(TestCanvas.Pixel(900, 100)));
    }
}
