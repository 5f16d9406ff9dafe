namespace Zyrel.Tests;

/// <summary>A canvas in a running game, with a mouse over it. Places are canvas units from its lower left corner.</summary>
public sealed class TestCanvas : IDisposable
{
    public readonly TestGame Game = new();
    public readonly SceneObject Root;
    private MouseState mouse = new() { IsPresent = true };

    public TestCanvas()
    {
        Root = new SceneObject("Canvas");
        Root.UseRect();
        Root.SetScene(Game.Scene);
        Root.Add<Canvas>();
    }

    public static Vector2 Pixel(float x, float y) => new Vector2(x, y) * Canvas.ScaleFor(Canvas.StandardSize);

    /// <summary>A visible box by its lower left corner and size.</summary>
    public SceneObject Box(string name, float x, float y, float width, float height, SceneObject? parent = null)
    {
        var box = new SceneObject(name, parent ?? Root);
        box.Rect!.Anchor = Anchor.BottomLeft;
        box.Rect.Anchored = new(x, y);
        box.Rect.Size = new(width, height);
        box.Add<Image>();
        return box;
    }

    public void Move(float x, float y) => Mouse(mouse with { Position = Pixel(x, y) });
    public void Press() => Mouse(mouse with { Held = MouseButtons.Left, Pressed = MouseButtons.Left });
    public void Release() => Mouse(mouse with { Held = MouseButtons.None, Released = MouseButtons.Left });
    public void Turn(float wheel) => Mouse(mouse with { Wheel = new(0, wheel) });

    public void Click(float x, float y)
    {
        Move(x, y);
        Press();
        Release();
    }

    public void Touch(TouchPhase phase, float x, float y) => Play(new() { Touches = [new(7, Pixel(x, y), phase)] });

    public void Hit(Key key) => Play(new() { Mouse = mouse, Pressed = default(KeySet).With(key) });

    public void Play(InputFrame input)
    {
        Game.Input = input;
        Game.Run();
        Game.Input = new() { Mouse = mouse };
    }

    public void Dispose() => Game.Dispose();

    private void Mouse(MouseState state)
    {
        mouse = state with { Pressed = MouseButtons.None, Released = MouseButtons.None, Wheel = default };
        Play(new() { Mouse = state });
    }
}
