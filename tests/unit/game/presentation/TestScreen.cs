namespace Zyrel.Tests;

/// <summary>A screen of the game, and a player with every device in reach.</summary>
public sealed class TestScreen : IDisposable
{
    private readonly TestPlayer player = new();

    public TestScreen()
    {
        Canvas = new("Canvas");
        Canvas.UseRect();
        Canvas.SetScene(Game.Scene);
        Canvas.Add<Canvas>();
    }

    public TestGame Game => player.Game;
    public SceneObject Canvas { get; }

    public static InputFrame Keys(params ReadOnlySpan<Key> keys)
    {
        var set = new KeySet();
        foreach (var key in keys) set = set.With(key);
        return new() { Held = set, Pressed = set };
    }

    public static InputFrame Pad(PadButtons pressed, PadButtons held = PadButtons.None, Vector2 stick = default) =>
        new() { Pads = [new("pad", held | pressed, pressed, PadButtons.None, stick, Vector2.Zero)] };

    /// <summary>One frame with this input, one with nothing.</summary>
    public void Press(InputFrame input)
    {
        Hold(input);
        Hold(InputFrame.Empty);
    }

    public void Hold(InputFrame input)
    {
        Game.Input = input;
        Game.Run();
        ZyrelUINaviHandler.Instance.Update();
    }

    /// <summary>With a finger, in pixels.</summary>
    public void Tap(Vector2 place)
    {
        foreach (var phase in (ReadOnlySpan<TouchPhase>)[TouchPhase.Began, TouchPhase.Resting, TouchPhase.Ended])
            Hold(new() { HasTouchScreen = true, Touches = [new(3, place, phase)] });
        Game.Input = new() { HasTouchScreen = true };
    }

    public SceneObject Box(string name, float x, float y)
    {
        var box = new SceneObject(name, Canvas);
        box.Rect!.Anchored = new(x, y);
        return box;
    }

    public Button Button(string name, float x = 0, float y = 0) => Box(name, x, y).Add<Button>();

    public ZyrelUINaviGroup Group(int priority, params Selectable[] buttons)
    {
        var group = Box($"group {priority}", 0, 0).Add<ZyrelUINaviGroup>(group => group.priority = priority);
        group.SetCandidates(buttons);
        group.SetActive(true);
        return group;
    }

    public void Dispose()
    {
        player.Dispose();
        ZyrelUINaviHandler.Instance.Update();
    }
}
