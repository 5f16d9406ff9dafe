namespace Zyrel.Tests;

public class TipTests
{
    [Fact]
    public void ACodeSaysWhatTheBarShowsAndWhere()
    {
        var bar = new ButtonIconTipBarSummary();
        bar.SetSummary("CENTER/YOFFSET:40/Confirm:$<Btip-Use>: now/PIVOTX:0.35/Move/");
        Assert.Equal((ButtonIconTipBar.Pin.Floating, 0.35f, 40), (bar.alignment, bar.pinFloatPivotX, bar.pinFloatYOffset));
        Assert.Equal([("Confirm", "$<Btip-Use>: now"), ("Move", null), ("", null)],
            bar.EnumerateActiveSummary().Select(entry => (entry.key, entry.description)));
        bar.SetSummary("PIVOTX:left/Cancel:$<Btip-Back>");
        bar.SetActive("Cancel", false);
        Assert.Equal((ButtonIconTipBar.Pin.Bottom, 0.5f, 0f, 0), (bar.alignment, bar.pinFloatPivotX, bar.pinFloatYOffset, bar.ActiveCount));
    }

    [Fact]
    public void TheScreenThatLeadsExplainsTheButtonsOfTheDeviceInHand()
    {
        using var screen = new TestScreen();
        screen.Group(0, screen.Button("a")).SetInputTips("SwitchLR:Turn/Confirm:Open");
        screen.Press(TestScreen.Keys(Key.Right));
        Assert.Equal(["Q", "E", "Turn", "$<Input-KeyboardSpace>", "Open"], Shown());
        screen.Press(TestScreen.Pad(PadButtons.South));
        Assert.Equal(["Turn", "Open"], Shown());

        screen.Group(30).SetInputTips("Cancel:Back");
        screen.Hold(InputFrame.Empty);
        Assert.Equal(["Back"], Shown());
        screen.Press(new() { Mouse = new() { IsPresent = true, Position = new(50, 50) } });
        Assert.Empty(Shown());

        // What is explained changes a moment later.
        string[] Shown()
        {
            for (var frame = 0; frame < 3; frame++) screen.Hold(InputFrame.Empty);
            return [.. Scenes.FindAll<ButtonIconTip>().SelectMany(tip => tip.Object.GetAllBelow<Text>()).Select(text => text.Words)];
        }
    }

    [Fact]
    public void APictureForTheMouseGivesWayToAKeyAndComesBackAsItWas()
    {
        using var screen = new TestScreen();
        var icon = new Template("ui/button-tip").Make<ButtonIconTip>(screen.Canvas).icon;
        (icon.Sprite, icon.Rect.Size) = (new("ui/hud#letter"), new(72));
        icon.Object.Parent!.Add<ButtonIconTip>(tip => (tip.initMode, tip.icon, tip.key) = (ButtonIconTip.InitMode.Replacement, icon, "Tips"));
        Assert.Equal("ui/hud#letter <72, 72> ", Shown());
        screen.Press(TestScreen.Keys(Key.Right));
        Assert.Equal("ui/key#cap <44, 49> F", Shown());
        screen.Press(new() { Mouse = new() { IsPresent = true, Position = new(50, 50) } });
        Assert.Equal("ui/hud#letter <72, 72> ", Shown());

        string Shown()
        {
            screen.Game.Run();
            return $"{icon.Sprite} {icon.Rect.Size} {string.Concat(icon.Object.GetAllBelow<Text>().Select(static text => text.Words))}";
        }
    }

    [Fact]
    public void AKeyThatWasNotThereYetComesWithTheDevice()
    {
        using var screen = new TestScreen();
        var tray = screen.Box("tray", 0, 0);
        tray.Active = false;
        var tip = new Template("ui/key-tip").Make<ButtonIconTip>(tray);
        tip.SetActive(true);
        tray.Active = true;
        screen.Press(TestScreen.Keys(Key.Right));
        Assert.True(tip.IsActive);
    }

    [Fact]
    public void TextsNameTheButtonsOfTheDeviceInHand()
    {
        using var screen = new TestScreen();
        string Read() => L10N.Localize("@<Keyword-Item> or @<Keyword-Confirm>", inScene: false);
        Assert.Equal("Tab or Space", Read());
        screen.Hold(TestScreen.Pad(PadButtons.South));
        Assert.Equal("RB or A", Read());
    }
}
