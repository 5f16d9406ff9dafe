namespace Zyrel.Tests;

public class ControlTests
{
    [Fact]
    public void AGroupLocksItsControlsAndSaysWhetherThatIsSeen()
    {
        using var ui = new TestCanvas();
        var panel = ui.Box("panel", 0, 0, 500, 500);
        var button = ui.Box("button", 0, 0, 100, 100, panel).Add<Button>();
        var clicks = 0;
        button.OnClick.Add(() => clicks++);
        var group = panel.Add<CanvasGroup>();
        ui.Click(50, 50);
        Assert.Equal((1, ControlState.Highlighted), (clicks, button.State));

        group.Interactable = false;
        ui.Press();
        Assert.Equal(ControlState.Highlighted, button.State);
        ui.Release();
        Assert.Equal((1, ControlState.Highlighted), (clicks, button.State));
        ui.Click(300, 300);
        ui.Click(50, 50);
        Assert.Equal((1, ControlState.Normal), (clicks, button.State));
        group.ShowsLock = true;
        ui.Click(50, 50);
        Assert.Equal((1, ControlState.Disabled), (clicks, button.State));

        button.Object.Add<CanvasGroup>(own => own.IgnoresParents = true);
        ui.Press();
        Assert.Equal(ControlState.Pressed, button.State);
        ui.Release();
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void SubmitGoesToTheSelectedControlAndClicksSelectNothing()
    {
        using var ui = new TestCanvas();
        var (first, second) = (ui.Box("a", 0, 0, 100, 100).Add<Button>(), ui.Box("b", 200, 0, 100, 100).Add<Button>());
        var used = new List<string>();
        first.OnClick.Add(() => used.Add("a"));
        second.OnClick.Add(() => used.Add("b"));
        first.Select();
        ui.Click(250, 50);
        Assert.Equal(ControlState.Selected, first.State);
        ui.Hit(Key.Space);
        Assert.Equal(["b", "a"], used);
        first.Object.Destroy();
        Assert.Null(UIEvents.Selected);
        ui.Hit(Key.Space);
        Assert.Equal(2, used.Count);
    }

    [Theory]
    [InlineData(false, "a", "a")]
    [InlineData(true, "a", "")]
    [InlineData(false, "b", "b")]
    public void OnlyOneToggleOfAGroupIsOn(bool allowsNone, string clicked, string on)
    {
        using var ui = new TestCanvas();
        var group = ui.Root.Add<ToggleGroup>(group => group.AllowsNone = allowsNone);
        var toggles = new[] { "a", "b" }.Select(name => ui.Box(name, 0, 0, 9, 9).Add<Toggle>(toggle => toggle.Group = group)).ToList();
        toggles[0].IsOn = true;
        toggles.Find(toggle => toggle.Object.Name == clicked)!.Click();
        Assert.Equal(on, string.Concat(toggles.Where(toggle => toggle.IsOn).Select(toggle => toggle.Object.Name)));
        foreach (var toggle in toggles) toggle.IsOn = false;
        Assert.DoesNotContain(toggles, toggle => toggle.IsOn);
    }

    [Fact]
    public void ASliderFollowsThePointerInItsSteps()
    {
        using var ui = new TestCanvas();
        var track = ui.Box("track", 100, 0, 400, 40);
        var handle = ui.Box("handle", 0, 0, 20, 40, track);
        handle.Rect!.Anchor = Anchor.Left;
        handle.Rect.Pivot = new(0.5f);
        var slider = track.Add<Slider>(slider => (slider.Handle, slider.Min, slider.Max, slider.StepSize) = (handle.Rect!, 10, 20, 2));
        var told = new List<float>();
        slider.OnChange.Add(told.Add);
        ui.Move(290, 20);
        ui.Press();
        ui.Move(430, 20);
        ui.Move(9000, 20);
        ui.Release();
        slider.SetWithoutNotify(12);
        Assert.Equal([14, 18, 20], told);
        Assert.Equal(12, slider.Value);
        Assert.Equal(TestCanvas.Pixel(180, 0).X, handle.Rect.ToScreen().X, 0.5f);
    }

    [Fact]
    public void AScrollViewStaysWithinItsContent()
    {
        using var ui = new TestCanvas();
        var window = ui.Box("window", 0, 0, 300, 200);
        var content = ui.Box("content", 0, 0, 300, 600, window);
        content.Rect!.Anchor = Anchor.TopEdge;
        content.Rect.Size = new(0, 600);
        var view = window.Add<ScrollView>(view => view.Content = content.Rect);
        ui.Game.Run();
        Assert.Equal(1, view.Position);
        view.Position = 0.5f;
        Assert.Equal(200, content.Rect.Anchored.Y, 0.01f);
        view.Position = -0.01f;
        Assert.Equal(0, view.Position);

        ui.Move(100, 100);
        // A touchpad turns the wheel by a little in each frame.
        for (var i = 0; i < 10; i++) ui.Turn(0.1f);
        ui.Game.RunSeconds(2);
        Assert.InRange(view.Position, 0.2f, 0.4f);
        // Whoever has turned it far beyond the end comes back with the first notch.
        for (var i = 0; i < 10; i++) ui.Turn(-1);
        ui.Turn(1);
        ui.Game.RunSeconds(2);
        Assert.InRange(view.Position, 0.2f, 0.4f);
        ui.Press();
        ui.Move(100, 60);
        ui.Move(100, 20);
        ui.Release();
        Assert.InRange(view.Position, 0.5f, 0.8f);

        content.Rect.Size = new(0, 100);
        ui.Game.Run();
        Assert.Equal((1, 0), (view.Position, content.Rect.Anchored.Y));
    }

    [Fact]
    public void ADropdownOpensOverEverythingAndClosesWithAChoice()
    {
        using var ui = new TestCanvas();
        var clipped = ui.Box("panel", 100, 500, 200, 40);
        clipped.Add<Clip>();
        var box = ui.Box("box", 0, 0, 200, 40, clipped);
        var list = ui.Box("list", 0, -120, 200, 120, box);
        list.Active = false;
        list.Add<VerticalLayout>();
        ui.Box("item", 0, 0, 200, 40, list).Add<Toggle>();
        var dropdown = box.Add<Dropdown>(dropdown => (dropdown.List, dropdown.Options) = (list, ["one", "two", "three"]));
        ui.Box("later", 0, 0, 900, 900);
        var chosen = new List<int>();
        dropdown.OnChange.Add(chosen.Add);

        dropdown.Show();
        ui.Click(150, 440);
        Assert.Equal((1, false), (dropdown.Value, dropdown.IsOpen));
        dropdown.Show();
        ui.Click(800, 800);
        Assert.False(dropdown.IsOpen);
        dropdown.Show();
        ui.Game.Run();
        ui.Hit(Key.Escape);
        Assert.False(dropdown.IsOpen);
        Assert.Equal([1], chosen);
        ui.Game.Run();
        Assert.Equal(2, ui.Root.Children.Count);
    }
}
