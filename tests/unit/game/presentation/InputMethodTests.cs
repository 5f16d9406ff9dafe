namespace Zyrel.Tests;

public class InputMethodTests
{
    private const ZyrelInputMethod PC = ZyrelInputMethod.PC, Touch = ZyrelInputMethod.Touch, Controller = ZyrelInputMethod.Controller;

    private static InputFrame Mouse(float x, MouseButtons pressed = MouseButtons.None) =>
        new() { Mouse = new() { IsPresent = true, Position = new(x, 0), Pressed = pressed } };

    private static InputFrame Finger(TouchPhase phase) => new() { Touches = [new(1, new(5, 5), phase)] };

    public static TheoryData<string, ZyrelInputMethod, InputFrame, ZyrelInputMethod> Hands => new()
    {
        { "the mouse moves", Controller, Mouse(20), PC },
        { "somebody bumps against the table", Controller, Mouse(15), Controller },
        { "the mouse clicks", Touch, Mouse(0, MouseButtons.Left), PC },
        { "the mouse slips while the player walks by keys", Controller, TestScreen.Keys(Key.D) with { Mouse = Mouse(90).Mouse }, Controller },
        { "the mouse clicks while the player walks by keys", Controller, TestScreen.Keys(Key.D) with { Mouse = Mouse(0, MouseButtons.Left).Mouse }, PC },
        { "the mouse slips while the player holds a key down", Controller, Mouse(90) with { Held = TestScreen.Keys(Key.Space).Held }, Controller },
        { "a finger comes down", PC, Finger(TouchPhase.Began), Touch },
        { "a finger is lifted", PC, Finger(TouchPhase.Ended), Touch },
        { "a key that does something", PC, TestScreen.Keys(Key.Space), Controller },
        { "a key that does nothing", PC, TestScreen.Keys(Key.K), PC },
        { "shift, which also goes with a mouse", PC, TestScreen.Keys(Key.LeftShift), PC },
        { "an arrow key", Touch, TestScreen.Keys(Key.Up), Controller },
        { "a pad button", PC, TestScreen.Pad(PadButtons.South), Controller },
        { "a stick", Touch, TestScreen.Pad(default, stick: new(0.5f, 0)), Controller },
        { "nothing at all", Touch, InputFrame.Empty, Touch },
    };

    [Theory, MemberData(nameof(Hands))]
    public void WhatIsTakenInHandIsWhatIsPlayedWith(string what, ZyrelInputMethod before, InputFrame input, ZyrelInputMethod after)
    {
        using var screen = new TestScreen();
        screen.Hold(InputFrame.Empty);
        ZyrelUI.ZyrelInputMethod = before;
        screen.Hold(input);
        Assert.True(after == ZyrelUI.ZyrelInputMethod, what);
    }

    [Fact]
    public void WhoeverFillsTheScreenByKeysPlaysOnByKeys()
    {
        using var screen = new TestScreen();
        screen.Hold(TestScreen.Keys(Key.Space) with { Mouse = Mouse(20).Mouse });
        using var window = new WindowSize(Screen.Width, Screen.Height + 360);
        for (var i = 0; i < 2; i++) screen.Hold(new() { Mouse = new() { IsPresent = true, Position = new(20, 360) } });
        Assert.True(ZyrelUI.IsController);
    }

    [Fact]
    public void TheFirstPressOfAnotherDeviceCountsAlready()
    {
        using var screen = new TestScreen();
        screen.Hold(TestScreen.Pad(PadButtons.South));
        Assert.True(ZyrelInput.IsController && ZyrelInput.confirm);
        screen.Hold(TestScreen.Keys(Key.Escape));
        Assert.True(ZyrelInput.IsKeyboard && ZyrelInput.cancel && ZyrelInput.menu);
    }

    [Fact]
    public void OnAPadSomeButtonsNeedAnotherOneHeld()
    {
        using var screen = new TestScreen();
        screen.Hold(TestScreen.Pad(PadButtons.North));
        Assert.True(ZyrelInput.tips && !ZyrelInput.quest);
        screen.Hold(TestScreen.Pad(PadButtons.North, held: PadButtons.LeftShoulder));
        Assert.True(ZyrelInput.quest);
    }

    [Fact]
    public void WhereTheRightButtonIsCalledAItConfirms()
    {
        using var screen = new TestScreen();
        var right = TestScreen.Pad(PadButtons.East);
        screen.Hold(right with { Pads = [right.Pads[0] with { HasAOnTheRight = true }] });
        Assert.True(ZyrelInput.confirm && !ZyrelInput.cancel);
        Assert.Equal(AddLayerContentSettings_Input.InputLayoutType.NSController, AddLayerContentSettings_Input.GetCurrentInputLayoutType());
        screen.Hold(right);
        Assert.True(ZyrelInput.cancel && !ZyrelInput.confirm);
    }

    [Fact]
    public void APadThatLiesOnItsStickLeavesTheOthersAlone()
    {
        using var screen = new TestScreen();
        var lying = TestScreen.Pad(default, stick: new(0, -0.9f)).Pads[0] with { HasAOnTheRight = true };
        var drifting = lying with { LeftStick = new(0.05f, 0) };
        screen.Hold(new() { Pads = [drifting] });
        Assert.True(ZyrelInput.IsKeyboard);
        screen.Hold(new() { Pads = [lying] });
        Assert.True(ZyrelInput.IsController);
        screen.Hold(TestScreen.Keys(Key.Space) with { Pads = [lying] });
        screen.Hold(new() { Pads = [lying] });
        Assert.True(ZyrelInput.IsKeyboard);
        screen.Hold(new() { Pads = [lying, TestScreen.Pad(PadButtons.South).Pads[0]] });
        screen.Hold(new() { Pads = [lying, TestScreen.Pad(default).Pads[0]] });
        Assert.Equal((true, ZyrelControllerType.Xbox), (ZyrelInput.IsController, ZyrelInput.ControllerType));

        screen.Hold(new() { Pads = [lying, TestScreen.Pad(default, stick: new(1, 0)).Pads[0]] });
        Assert.Equal(new(1, 0), ZyrelUI.GetTriggerDirectionInput());
        screen.Hold(new() { Pads = [drifting with { Held = PadButtons.Up }] });
        Assert.Equal(new(0, 1), ZyrelUI.GetTriggerDirectionInput());

        screen.Hold(new() { Pads = [lying] });
        screen.Hold(TestScreen.Keys(Key.Right) with { Pads = [lying] });
        Assert.Equal(new(1, 0), ZyrelUI.GetTriggerDirectionInput());
        screen.Hold(new() { Pads = [drifting] });
        screen.Hold(new() { Pads = [lying] });
        var mouse = new MouseState { IsPresent = true, Pressed = MouseButtons.Left, Held = MouseButtons.Left };
        screen.Hold(new() { Pads = [lying], Mouse = mouse });
        screen.Hold(new() { Pads = [lying], Mouse = mouse with { Pressed = default } });
        Assert.True(ZyrelUI.IsPC);
        // An old stick that was let go never quite comes to rest, and can be pushed again all the same.
        screen.Hold(new() { Pads = [drifting] });
        screen.Hold(new() { Pads = [lying] });
        Assert.Equal(new(0, -1), ZyrelUI.GetTriggerDirectionInput());
    }

    [Fact]
    public void AMarkLastsAsLongAsItsPress()
    {
        using var screen = new TestScreen();
        ZyrelInput.MarkConsumed();
        Assert.True(ZyrelInput.IsConsumed);
        screen.Hold(InputFrame.Empty);
        Assert.False(ZyrelInput.IsConsumed);
    }

    [Fact]
    public void ThumbsThatHoldTheScreenKeepNobodyFromPlaying()
    {
        using var screen = new TestScreen();
        var clicked = "";
        var edge = screen.Button("edge");
        edge.Object.Add<HitArea>();
        edge.OnClick.Add(() => clicked += "edge");
        screen.Hold(new() { Touches = Thumbs(TouchPhase.Began) });
        for (var i = 0; i < 60; i++) screen.Hold(new() { Touches = Thumbs(TouchPhase.Resting) });
        foreach (var phase in (ReadOnlySpan<TouchPhase>)[TouchPhase.Began, TouchPhase.Resting, TouchPhase.Ended])
        {
            screen.Hold(new() { Touches = [.. Thumbs(TouchPhase.Resting), new(3, new(9, 9), phase)] });
            Assert.Equal(phase == TouchPhase.Ended, ZyrelUI.CheckPointerClickOrButtonA(restrictButtonMode: false));
        }
        screen.Hold(TestScreen.Keys(Key.Down) with { Touches = Thumbs(TouchPhase.Resting) });
        screen.Hold(new() { Touches = Thumbs(TouchPhase.Resting) });
        screen.Hold(new() { Touches = Thumbs(TouchPhase.Ended) });
        Assert.Equal((true, ""), (ZyrelUI.IsController, clicked));
        // What a short press was on when a key came is not clicked either.
        screen.Hold(new() { Touches = Thumbs(TouchPhase.Began) });
        screen.Hold(TestScreen.Keys(Key.Down) with { Touches = Thumbs(TouchPhase.Resting) });
        screen.Hold(new() { Touches = Thumbs(TouchPhase.Ended) });
        Assert.Equal("", clicked);
        // A slow tap does click, also while the other hand walks.
        for (var i = 0; i < 40; i++) screen.Hold(TestScreen.Keys(Key.D) with { Touches = Thumbs(i == 0 ? TouchPhase.Began : i < 39 ? TouchPhase.Resting : TouchPhase.Ended) });
        Assert.Equal("edgeedge", clicked);
        // The next finger gets the number of a thumb in the very frame that tells of both.
        for (var i = 0; i < 60; i++) screen.Hold(new() { Touches = [new(1, new(9, 9), i == 0 ? TouchPhase.Began : TouchPhase.Resting)] });
        screen.Hold(new() { Touches = [new(1, new(9, 9), TouchPhase.Resting), new(2, new(9, 9), TouchPhase.Began)] });
        screen.Hold(new() { Touches = [new(1, new(9, 9), TouchPhase.Resting), new(2, new(9, 9), TouchPhase.Ended)] });
        screen.Hold(new() { Touches = [new(1, new(9, 9), TouchPhase.Ended), Thumbs(TouchPhase.Began)[0]] });
        screen.Hold(new() { Touches = [Thumbs(TouchPhase.Resting)[0]] });
        Assert.Equal(Screen.Size / 2, ZyrelUI.GetPointerPosition());
        // Whoever moves a finger over the scene plays with it, whatever else comes down.
        for (var i = 0; i < 60; i++) screen.Hold(new() { Touches = [new(5, new(9 + 5 * i, 9), i == 0 ? TouchPhase.Began : TouchPhase.Moved)] });
        screen.Hold(new() { Touches = [new(5, new(304, 9), TouchPhase.Resting), Thumbs(TouchPhase.Began)[0]] });
        Assert.Equal(new(304, 9), ZyrelUI.GetPointerPosition());

        static Touch[] Thumbs(TouchPhase phase) => [new(1, Screen.Size / 2, phase), new(2, Screen.Size / 2, phase)];
    }

    [Fact]
    public void AClickOnAScreenDoesNotReachTheScene()
    {
        using var screen = new TestScreen();
        var wall = screen.Box("wall", 0, 0);
        wall.Rect!.Size = new(400);
        wall.Add<Image>();
        var middle = new MouseState { IsPresent = true, Position = Screen.Size / 2 };
        foreach (var (place, reaches) in new[] { (middle, false), (middle with { Position = new(3, 3) }, true) })
        {
            screen.Hold(new() { Mouse = place });
            screen.Hold(new() { Mouse = place with { Pressed = MouseButtons.Left, Held = MouseButtons.Left } });
            screen.Hold(new() { Mouse = place with { Released = MouseButtons.Left } });
            Assert.Equal(reaches, ZyrelUI.CheckPointerClickOrButtonA(false));
            Assert.True(ZyrelUI.CheckInputUIConfirm(false));
        }
    }
}
