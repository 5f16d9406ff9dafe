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
        // Somebody asks something in the midst of it.
        var question = UINavigator.ShowTopConfirm("Home?", null, null, xl: false, textCenter: false)!;
        Assert.Equal("cursor/talk", Seen(mouse));
        question.Object.Destroy();
        screen.Hold(mouse);
        Assert.Equal("cursor/inactive", Seen(mouse));
        PlayerCursor.SelectedIcon = PlayerCursor.NoIcon;
        StateHandler.EndCutscene(this);

        Assert.Null(Seen(TestScreen.Keys(Key.Space)));
        Assert.Null(Seen(InputFrame.Empty));
    }

    [Fact]
    public void WhatIsOpenGrowsDarkBeforeItGoes()
    {
        using var screen = new TestScreen();
        var cursor = new Template("ui/cursor").Make<CanvasCursor>();
        Scenes.Keep(cursor.Object);
        var page = screen.Box("page", 0, 0);
        screen.Game.Run();
        Scenes.Load("next");
        screen.Game.RunSeconds(0.08);
        Assert.Equal((true, false), (cursor.loadingMaskImage.Color.A is > 0 and < 1, page.IsGone));
        screen.Game.RunSeconds(0.1);
        Assert.Equal((false, true), (cursor.loadingMaskImage.Enabled, page.IsGone));
    }

    [Fact]
    public void TheControlUnderTheMouseSaysWhatAClickWouldDo()
    {
        using var screen = new TestScreen();
        var (use, talk) = (Config.Get<CursorIcon>("use")!, Config.Get<CursorIcon>("talk")!);
        var button = screen.Button("journal");
        var over = button.Object.Add<CursorOver>(made => made.Icon = use);
        var other = screen.Button("bell").Object.Add<CursorOver>(made => made.Icon = talk);

        Assert.Null(CursorOver.Said);
        over.OnPointerEnter(Pointer.None);
        other.OnPointerExit(Pointer.None);
        Assert.Equal(use, CursorOver.Said);
        button.Interactable = false;
        Assert.Null(CursorOver.Said);
        other.OnPointerEnter(Pointer.None);
        Assert.Equal(talk, CursorOver.Said);
        other.Object.Active = false;
        Assert.Null(CursorOver.Said);
    }
}
