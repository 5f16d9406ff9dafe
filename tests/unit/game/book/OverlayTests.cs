namespace Zyrel.Tests;

public class OverlayTests
{
    private sealed class Sheet : AddLayerContent;

    [Fact]
    public void AClickBesideTheNewestScreenPutsAllAway()
    {
        using var screen = new TestScreen();
        var (container, light) = Make(screen);
        var closed = 0;
        container.OnLayerDetached += _ => closed++;
        var (below, top) = (Open(screen, container), Open(screen, container));
        Assert.Equal(1, container.blurFX!.Blur.Strength);

        // The newest one is just coming in.
        var group = top.Object.Add<CanvasGroup>(static group => group.Interactable = false);
        Click(screen);
        Assert.Equal((2, 0), (container.GetLayerCount(), closed));

        group.Interactable = true;
        container.AnimateLightAndShadowGroup(0, group, showAddLayer: true);
        Assert.Equal((1, 0), (group.Alpha, light.Alpha));
        // What was pressed on the paper only slid off.
        var paper = screen.Box("paper", 0, 0);
        paper.Add<HitArea>();
        paper.SetParent(top.Object);
        Click(screen, pressedAt: paper.Rect!.ScreenArea.Center);
        Assert.Equal((2, 0), (container.GetLayerCount(), closed));
        Click(screen);
        Assert.Equal((0, 1), (container.GetLayerCount(), closed));
        Assert.True(below.IsGone && top.IsGone);
        Assert.Equal((0, 1), (container.blurFX.Blur.Strength, light.Alpha));
    }

    [Fact]
    public void TheShadowOfAScreenThatIsGoneFallsNowhere()
    {
        using var screen = new TestScreen();
        var (container, light) = Make(screen);
        var sheet = Open(screen, container);
        container.AnimateLightAndShadowGroup(sheet.Object.Add<CanvasGroup>(), showAddLayer: true, static () => Assert.Fail("told of a screen that is gone"));
        screen.Game.RunSeconds(0.2f);
        sheet.DetachFromContainer();
        screen.Game.RunSeconds(0.5f);
        Assert.Equal(1, light.Alpha);
    }

    private static (AddLayerContainer, CanvasGroup Light) Make(TestScreen screen)
    {
        var light = screen.Box("light", 0, 0).Add<CanvasGroup>();
        var camera = new SceneObject("camera");
        camera.SetScene(screen.Game.Scene);
        var eye = camera.Add<Camera>();
        return (screen.Box("layers", 0, 0).Add<AddLayerContainer>(container => (container.blurFX, container.lightCanvasGroup) = (eye, light)), light);
    }

    private static Sheet Open(TestScreen screen, AddLayerContainer container)
    {
        var sheet = screen.Box("sheet", 0, 0);
        sheet.Rect!.Size = new(4000);
        sheet.Add<HitArea>();
        container.AttachLayerContent(sheet.Add<Sheet>());
        return sheet.Get<Sheet>()!;
    }

    private static void Click(TestScreen screen, Vector2? pressedAt = null)
    {
        var mouse = new MouseState { IsPresent = true, Position = new(200, 200) };
        screen.Hold(new() { Mouse = mouse with { Held = MouseButtons.Left, Pressed = MouseButtons.Left, Position = pressedAt ?? mouse.Position } });
        screen.Hold(new() { Mouse = mouse with { Released = MouseButtons.Left } });
    }
}
