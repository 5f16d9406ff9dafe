namespace Zyrel.Tests;

public class GalleryTests
{
    /// <summary>The scene with every control, a field being written in, and a mouse resting on a button.</summary>
    [Fact]
    public void ControlsThatStandStillAllocateNothing()
    {
        using var game = new TestGame();
        Scenes.Source = new SceneFiles();
        game.OpenScene("gallery");
        Scenes.Find("Gallery/Letter")!.Get<TextField>()!.Focus();
        var button = Scenes.Find("Gallery/Open")!.Rect!;
        game.Input = new() { Mouse = new() { IsPresent = true, Position = button.ToScreen(button.Area.Center) } };
        game.Run(60);
        Assert.Equal(ControlState.Highlighted, button.Object.Get<Button>()!.State);
        Garbage.ExpectNone(() => game.Run(100));
    }
}
