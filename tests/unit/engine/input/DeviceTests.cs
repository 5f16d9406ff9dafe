using System.Runtime.InteropServices;
using SDL;

namespace Zyrel.Tests;

/// <summary>What the system reports and what the game gets to know of it.</summary>
public unsafe class DeviceTests
{
    private readonly Devices devices = new();

    [Fact]
    public void AKeyIsPressedForOneFrameAndHeldUntilItGoesUp()
    {
        Send(SDL_EventType.SDL_EVENT_KEY_DOWN, (ref SDL_Event e) => e.key.scancode = SDL_Scancode.SDL_SCANCODE_C);
        var frame = devices.Next();
        Assert.True(frame.Pressed[Key.C] && frame.Held[Key.C]);
        Send(SDL_EventType.SDL_EVENT_KEY_DOWN, (ref SDL_Event e) => (e.key.scancode, e.key.repeat) = (SDL_Scancode.SDL_SCANCODE_C, true));
        frame = devices.Next();
        Assert.True(frame.Repeated[Key.C] && frame.Held[Key.C] && !frame.Pressed[Key.C]);
        Send(SDL_EventType.SDL_EVENT_KEY_UP, (ref SDL_Event e) => e.key.scancode = SDL_Scancode.SDL_SCANCODE_C);
        Assert.True(devices.Next().Released[Key.C]);
        frame = devices.Next();
        Assert.True(frame.Released.IsEmpty && frame.Held.IsEmpty);
        Assert.Same(frame, devices.Next());
    }

    [Fact]
    public void AKeyTappedWithinAFrameIsHeldForThatFrame()
    {
        Send(SDL_EventType.SDL_EVENT_KEY_DOWN, (ref SDL_Event e) => e.key.scancode = SDL_Scancode.SDL_SCANCODE_D);
        Send(SDL_EventType.SDL_EVENT_KEY_UP, (ref SDL_Event e) => e.key.scancode = SDL_Scancode.SDL_SCANCODE_D);
        Assert.True(devices.Next().Held[Key.D]);
        Assert.True(devices.Next().Held.IsEmpty);
    }

    [Fact]
    public void AClickShorterThanAFrameIsNotLost()
    {
        Send(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, (ref SDL_Event e) => (e.button.button, e.button.x, e.button.y) = (1, 100, 20));
        Send(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, (ref SDL_Event e) => (e.button.button, e.button.x, e.button.y) = (1, 100, 20));
        var mouse = devices.Next().Mouse;
        Assert.Equal((MouseButtons.Left, MouseButtons.Left, MouseButtons.None), (mouse.Pressed, mouse.Released, mouse.Held));
        Assert.Equal(new Vector2(100, Screen.Height - 20), mouse.Position);
        Assert.Equal(MouseButtons.None, devices.Next().Mouse.Pressed);
    }

    [Fact]
    public void ATapShorterThanAFrameBeginsAndThenEnds()
    {
        Send(SDL_EventType.SDL_EVENT_FINGER_DOWN, (ref SDL_Event e) => (e.tfinger.x, e.tfinger.y) = (0.5f, 0.25f));
        Send(SDL_EventType.SDL_EVENT_FINGER_MOTION, (ref SDL_Event e) => (e.tfinger.x, e.tfinger.y) = (0.75f, 0.25f));
        Send(SDL_EventType.SDL_EVENT_FINGER_UP, (ref SDL_Event e) => (e.tfinger.x, e.tfinger.y) = (0.75f, 0.25f));
        var touch = Assert.Single(devices.Next().Touches);
        Assert.Equal((TouchPhase.Began, Screen.Size * new Vector2(0.5f, 0.75f)), (touch.Phase, touch.Position));
        touch = Assert.Single(devices.Next().Touches);
        Assert.Equal((TouchPhase.Ended, Screen.Size * 0.75f), (touch.Phase, touch.Position));
        Assert.Empty(devices.Next().Touches);
    }

    [Theory]
    [InlineData(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN)]
    [InlineData(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP)]
    public void AClickIsWhereTheMouseWasThenAndNotWhereItIsWhenTheFrameEnds(SDL_EventType click)
    {
        Send(click, (ref SDL_Event e) => (e.button.button, e.button.x, e.button.y) = (1, 100, 20));
        Send(SDL_EventType.SDL_EVENT_MOUSE_MOTION, (ref SDL_Event e) => (e.motion.x, e.motion.y) = (300, 40));
        Assert.Equal(new Vector2(100, Screen.Height - 20), devices.Next().Mouse.Position);
        Assert.Equal(new Vector2(300, Screen.Height - 40), devices.Next().Mouse.Position);
    }

    [Fact]
    public void ATouchThatTheSystemTakesBackDoesNotEndAsATap()
    {
        Send(SDL_EventType.SDL_EVENT_FINGER_DOWN, (ref SDL_Event _) => { });
        Assert.Single(devices.Next().Touches);
        Send(SDL_EventType.SDL_EVENT_FINGER_CANCELED, (ref SDL_Event _) => { });
        Assert.Empty(devices.Next().Touches);
    }

    [Fact]
    public void ChineseIsComposedBeforeItIsTyped()
    {
        Type(SDL_EventType.SDL_EVENT_TEXT_EDITING, "deng");
        Assert.Equal(("", "deng"), (devices.Next().Typed, devices.Next().Composing));
        Type(SDL_EventType.SDL_EVENT_TEXT_INPUT, "灯塔");
        var frame = devices.Next();
        Assert.Equal(("灯塔", ""), (frame.Typed, frame.Composing));
        Assert.Equal("", devices.Next().Typed);
    }

    [Fact]
    public void AWindowGrowsUnderARestingMouse()
    {
        Send(SDL_EventType.SDL_EVENT_MOUSE_MOTION, (ref SDL_Event e) => (e.motion.x, e.motion.y) = (100, 20));
        devices.Next();
        using var window = new WindowSize(Screen.Width, Screen.Height + 360);
        Send(SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED, (ref SDL_Event _) => { });
        Assert.Equal(new Vector2(100, Screen.Height - 20), devices.Next().Mouse.Position);
    }

    [Fact]
    public void OutsideTheWindowThereIsNoMouse()
    {
        Send(SDL_EventType.SDL_EVENT_MOUSE_MOTION, (ref SDL_Event e) => (e.motion.x, e.motion.y) = (100, 20));
        var inside = devices.Next().Mouse;
        Send(SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE, (ref SDL_Event _) => { });
        Assert.Equal(inside with { IsPresent = false }, devices.Next().Mouse);
        Send(SDL_EventType.SDL_EVENT_WINDOW_MOUSE_ENTER, (ref SDL_Event _) => { });
        Assert.Equal(inside, devices.Next().Mouse);
    }

    [Theory]
    [InlineData(0.25f, 0.1f, 0, 0)]
    [InlineData(0.65f, 0, 0.5f, 0)]
    [InlineData(0, -1, 0, -1)]
    [InlineData(1, 1, 0.7071f, 0.7071f)]
    public void AStickLeftAloneIsStill(float x, float y, float calmX, float calmY) =>
        Assert.Equal(new Vector2(calmX, calmY), Pads.Calm(new(x, y)), (a, b) => Vector2.Distance(a, b) < 0.001f);

    private delegate void Fill(ref SDL_Event news);

    private void Send(SDL_EventType type, Fill fill)
    {
        var news = default(SDL_Event);
        fill(ref news);
        news.type = (uint)type;
        devices.Take(news);
    }

    private void Type(SDL_EventType type, string text)
    {
        var bytes = Marshal.StringToCoTaskMemUTF8(text);
        Send(type, (ref SDL_Event e) =>
        {
            if (type == SDL_EventType.SDL_EVENT_TEXT_INPUT) e.text.text = (byte*)bytes;
            else e.edit.text = (byte*)bytes;
        });
        Marshal.FreeCoTaskMem(bytes);
    }
}
