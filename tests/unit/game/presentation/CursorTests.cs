namespace Zyrel.Tests;

public class CursorTests
{
    [Fact]
    public void ThePointerSaysWhatAClickWouldDo()
    {
        using var screen = new TestScreen();
        var cursor = new Template("ui/cursor").Make<CanvasCursor>();
        string? Seen(InputFrame input)
        {
            screen.Hold(input);
            return cursor.cursorImage.Enabled ? cursor.cursorImage.Sprite!.Key : null;
        }
        var mouse = new InputFrame { Mouse = new() { IsPresent = true, Position = new(300, 200) } };

        Assert.Equal("cursor/arrow", Seen(mouse));
        Assert.Equal(mouse.Mouse.Position, cursor.cursorImage.Rect.ToScreen());
        PlayerCursor.SelectedIcon = Config.Get<CursorIcon>("talk")!.Id;
        Assert.Equal("cursor/talk", Seen(mouse));

        StateHandler.BeginCutscene(this);
        Assert.Equal("cursor/inactive", Seen(mouse));
        PlayerCursor.ForceShow = true;
        Assert.Equal("cursor/talk", Seen(mouse));
        (PlayerCursor.ForceShow, PlayerCursor.SelectedIcon) = (false, PlayerCursor.NoIcon);
        StateHandler.EndCutscene(this);

        Assert.Null(Seen(TestScreen.Keys(Key.Space)));
        Assert.Null(Seen(InputFrame.Empty));
    }

    [Fact]
    public void AControlCanSayWhatAClickOnItWouldDo()
    {
        using var screen = new TestScreen();
        var button = screen.Button("journal", 0, 0);
        var over = button.Object.Add<CursorOver>(made => made.Icon = Config.Get<CursorIcon>("use"));
        var use = over.Icon!.Id;
        int Shown()
        {
            screen.Hold(InputFrame.Empty);
            return PlayerCursor.SelectedIcon;
        }

        Assert.Equal(PlayerCursor.NoIcon, Shown());
        over.OnPointerEnter(Pointer.None);
        Assert.Equal(use, Shown());
        button.Interactable = false;
        Assert.Equal(PlayerCursor.NoIcon, Shown());
        button.Interactable = true;
        Assert.Equal(use, Shown());
        over.Object.Active = false;
        Assert.Equal(PlayerCursor.NoIcon, Shown());
    }
}
