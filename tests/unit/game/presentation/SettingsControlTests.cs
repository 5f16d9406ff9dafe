namespace Zyrel.Tests;

public class SettingsControlTests
{
    // What is asked for, beginning at a value: the value it becomes, and whether that is told.
    [Theory]
    [InlineData(false, 3, 2, 3, 3, true)]
    [InlineData(false, 3, 3, 4, 3, true)]
    [InlineData(false, 3, 2, 7, 3, true)]
    [InlineData(false, 3, 2, 2, 2, false)]
    [InlineData(true, 1, 1, 2, 0, true)]
    [InlineData(true, 1, 0, -1, 1, true)]
    public void ASwitcherStaysWithinItsValues(bool cycle, int max, int from, int asked, int expected, bool isTold)
    {
        using var screen = new TestScreen();
        var (less, more) = (screen.Button("less"), screen.Button("more"));
        var switcher = screen.Box("switcher", 0, 0).Add<OptionSwitcher>(switcher => (switcher.cycle, switcher.lButton, switcher.rButton) = (cycle, less, more));
        switcher.SetValueRange(0, max);
        switcher.SetValueWithoutNotify(from);
        var told = new List<int>();
        switcher.SetValueChangeDelegate(told.Add);
        switcher.SetValue(asked, force: false);
        Assert.Equal(isTold ? [expected] : [], told);
        Assert.Equal((expected > 0, expected < max), (less.Object.Active, more.Object.Active));
    }

    [Fact]
    public void ThePressThatLightsASettingDoesNotChangeItYet()
    {
        using var screen = new TestScreen();
        var switcher = screen.Box("switcher", 0, 0).Add<OptionSwitcher>();
        switcher.SetValueRange(0, 3);
        screen.Group(0, switcher);
        screen.Press(TestScreen.Keys(Key.Right));
        Assert.Equal(0, switcher.CurrentValue);
        screen.Press(TestScreen.Keys(Key.Right));
        Assert.Equal(1, switcher.CurrentValue);
        // A thumb pushes a stick nearly to the right.
        screen.Press(TestScreen.Pad(default, stick: new(0.9f, 0.2f)));
        Assert.Equal(2, switcher.CurrentValue);
    }

    [Fact]
    public void OneButtonGoesRoundItsOptions()
    {
        using var screen = new TestScreen();
        var told = new List<int>();
        var toggle = new MultiToggleButton
        {
            button = screen.Button("button"),
            arrowRoot = screen.Box("arrow", 0, 0).Rect!,
            options = [screen.Box("a", 10, 0).Rect!, screen.Box("b", 20, 0).Rect!, screen.Box("c", 30, 0).Rect!],
        };
        toggle.Init();
        toggle.SetOnToggle(told.Add);
        toggle.SetIndex(-4, notifyChange: false);
        Assert.Equal((2, 30), (toggle.CurrentIndex, toggle.arrowRoot.Anchored.X));
        toggle.button.Click();
        toggle.TogglePrev();
        Assert.Equal([0, 2], told);
        new MultiToggleButton { button = toggle.button }.SetIndex(1, notifyChange: true);
    }

    [Fact]
    public void ASheetZoomsOntoItsPart()
    {
        using var screen = new TestScreen();
        var sheet = screen.Box("sheet", 10, 0).Rect!;
        var part = new SceneObject("part", sheet.Object).Rect!;
        (part.Anchored, part.LocalScale) = (new(110, 40), new(2, 2, 1));
        var zoom = sheet.Object.Add<TweenRectTransform>();
        zoom.AnimateZoomRT(part, 0);
        Assert.Equal((new Vector2(-40, -20), new Vector3(0.5f, 0.5f, 1)), (sheet.Anchored, sheet.LocalScale));
        part.LocalScale = Vector3.Zero;
        zoom.AnimateZoomRT(part, 0);
        Assert.Equal(Vector3.One, sheet.LocalScale);
        zoom.AnimateZoomRT(null, 0);
        Assert.Equal(new(10, 0), sheet.Anchored);
    }

    [Fact]
    public void WhoeverOpensTheSettingsWithAFingerAndTakesUpKeysSeesWhichLineIsMeant()
    {
        using var screen = new TestScreen();
        ZyrelUI.ZyrelInputMethod = ZyrelInputMethod.Touch;
        var focus = new Template("ui/setting-switcher").Make<ZyrelUISettingSlot>(screen.Canvas).focus!;
        screen.Hold(InputFrame.Empty);
        Assert.False(focus.Enabled);
        screen.Press(TestScreen.Keys(Key.Down));
        Assert.True(focus.Enabled);
    }

    [Fact]
    public void WhatIsLookedAtGrowsAndIsFramed()
    {
        using var screen = new TestScreen();
        var button = screen.Button("button");
        button.Object.Add<HitArea>();
        var frame = screen.Box("frame", 0, 0).Add<Image>();
        frame.Object.Active = false;
        var target = screen.Box("target", 0, 0).Rect!;
        target.LocalScale = new(2, 2, 1);
        button.Object.Add<UIAniScaler>(scaler => (scaler.target, scaler.focusScale, scaler.optionalFocusImage) = (target, 1.5f, frame));
        screen.Group(0, button);
        screen.Press(TestScreen.Keys(Key.Down));
        screen.Game.RunSeconds(0.5);
        Assert.Equal((true, 3f), (frame.Object.Active, target.LocalScale.X));
        UIEvents.Selected = null;
        screen.Game.RunSeconds(0.5);
        Assert.Equal((false, 2f), (frame.Object.Active, target.LocalScale.X));
        UIEvents.Selected = button.Object;
        screen.Game.RunSeconds(0.5);
        button.Object.Active = false;
        UIEvents.Selected = null;
        button.Object.Active = true;
        screen.Game.Run();
        Assert.Equal((false, 2f), (frame.Object.Active, target.LocalScale.X));
    }

    [Fact]
    public void AButtonBelongsToWhatThePlayerHasInHand()
    {
        using var screen = new TestScreen();
        var button = screen.Box("button", 0, 0).Add<UIButtonEx>();
        var clicks = 0;
        button.OnClick.Add(() => clicks++);
        ZyrelUI.ZyrelInputMethod = ZyrelInputMethod.PC;
        button.Select();
        button.OnSubmit();
        Assert.Equal((0, ControlState.Normal), (clicks, button.State));
        ZyrelUI.ZyrelInputMethod = ZyrelInputMethod.Controller;
        button.OnSelect();
        button.OnSubmit();
        Assert.Equal((1, ControlState.Selected), (clicks, button.State));
    }
}
