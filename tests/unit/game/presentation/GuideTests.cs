namespace Zyrel.Tests;

public class GuideTests
{
    private static UIGuideLayer MakeLayer(TestScreen screen)
    {
        var canvas = Assets.Get<Template>("ui/guide-layer").Make();
        screen.Game.Run();
        return canvas.GetBelow<UIGuideLayer>()!;
    }

    [Fact]
    public void AGuideIsShownOnce()
    {
        using var screen = new TestScreen();
        var known = ZData.Config.uiGuideConfig.guideGroups[0].guideGroupID;
        Assert.False(UIGuideLayer.TriggerGuide(known, triggerOnlyOnce: true));
        Assert.Empty(ZData.Save.uiGuideSave.groups);
        MakeLayer(screen);
        Assert.False(UIGuideLayer.TriggerGuide(0, triggerOnlyOnce: false));
        Assert.True(UIGuideLayer.TriggerGuide(known, triggerOnlyOnce: true));
        Assert.False(UIGuideLayer.TriggerGuide(known, triggerOnlyOnce: true));
        Assert.True(UIGuideLayer.TriggerGuide(known, triggerOnlyOnce: false));
    }

    [Fact]
    public void WhatWasExplainedIsNotExplainedAgainTheNextDay()
    {
        using var screen = new TestScreen();
        var layer = MakeLayer(screen);
        var guide = ZData.Config.uiGuideConfig.guideGroups.First(static group => group.steps is [{ highlightUIName: "" }]).guideGroupID;
        Assert.True(UIGuideLayer.TriggerGuide(guide, triggerOnlyOnce: true));
        screen.Game.RunSeconds(5);
        layer.OnPointerClick(Pointer.None);
        Assert.False(layer.IsGuiding);
        ZyrelDataManager.Forget();
        Assert.True(ZData.Save.uiGuideSave.IsGuideGroupTriggered(guide));
    }

    [Fact]
    public void ALiftedButtonDoesWhatTheRealOneDoes_Once()
    {
        using var screen = new TestScreen();
        var layer = MakeLayer(screen);
        var panel = screen.Box("Panel", 0, 0);
        var row = new SceneObject("Row", panel);
        var button = new SceneObject("Go", row).Add<Button>();
        button.Object.Add<HitArea>();
        var (clicks, finished) = (0, 0);
        button.OnClick.Add(() => clicks++);
        layer.OnGuideFinished += _ => finished++;
        layer.InitWithGuideGroup(new()
        {
            steps = [new() { variation = UIGuideStepVariation.Touch }, new() { highlightUIName = "Panel/Row/Go" }, new() { highlightUIName = "Panel/Go" }],
        });
        // Nothing is lifted in the last step, so a click anywhere ends it.
        layer.OnPointerClick(Pointer.None);
        Assert.Equal((0, 0), (clicks, finished));
        screen.Game.Run();
        var copy = layer.Object.GetAllBelow<Button>().Single();
        Assert.Equal(button.Object.Rect!.ScreenArea, copy.Object.Rect!.ScreenArea);
        Assert.Equal(copy.Object, UIEvents.At(Screen.Size / 2));
        copy.Click();
        Assert.Equal((1, 0), (clicks, finished));
        layer.OnPointerClick(Pointer.None);
        Assert.Equal((1, 1), (clicks, finished));
        screen.Game.RunSeconds(1);
        Assert.Equal(button.Object, UIEvents.At(Screen.Size / 2));
    }

    [Fact]
    public void WhatWasJustFadingInIsLiftedWholeAndGoesOnFading()
    {
        using var screen = new TestScreen();
        var layer = MakeLayer(screen);
        var look = screen.Button("Go").Object.Add<CanvasGroup>(static group => group.Alpha = 0.2f);
        layer.InitWithGuideGroup(new() { steps = [new() { highlightUIName = "Go" }] });
        Assert.Equal(1, layer.Object.GetAllBelow<Button>().Single().Get<CanvasGroup>()!.Alpha);
        look.Alpha = 1;
        layer.InitWithGuideGroup(null);
        screen.Game.Run();
        Assert.Equal(1, look.Object.Components.OfType<CanvasGroup>().Single().Alpha);
    }

    [Fact]
    public void WhatAButtonDoesIsReadBeforeItIsPressed()
    {
        using var screen = new TestScreen();
        var layer = MakeLayer(screen);
        var clicks = 0;
        screen.Button("Go").OnClick.Add(() => clicks++);
        layer.InitWithGuideGroup(new() { steps = [new() { highlightUIName = "Go", infoBoxText = "This is how to get into an hour, and there is more to say about it." }] });
        screen.Game.RunSeconds(0.5);
        screen.Hold(InputFrame.Empty);
        screen.Press(TestScreen.Keys(Key.Space));
        Assert.Equal(0, clicks);
        screen.Press(TestScreen.Keys(Key.Space));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void WhatIsToldInTheDarkCanBeReadAfterwards()
    {
        using var screen = new TestScreen();
        var layer = MakeLayer(screen);
        PopupBox.InstantiatePopup(new("hud/task-popup"), screen.Canvas, static popup => ((PopupTaskBox)popup).SetTaskInfo("Get the lantern.", StageTaskStatus.InProgress));
        layer.InitWithGuideGroup(new() { steps = [new() { infoBoxText = "Look at it once." }] });
        screen.Game.RunSeconds(5);
        layer.OnPointerClick(Pointer.None);
        screen.Game.RunSeconds(1.5);
        Assert.NotNull(Scenes.Find<PopupTaskBox>());
        screen.Game.RunSeconds(1.5);
        Assert.Null(Scenes.Find<PopupTaskBox>());
    }

    [Fact]
    public void WhoeverTakesUpTheMouseIsToldOfItInPlaceOfTheKeys()
    {
        using var screen = new TestScreen();
        var layer = MakeLayer(screen);
        var (clicks, finished) = (0, 0);
        screen.Button("Go").OnClick.Add(() => clicks++);
        layer.OnGuideFinished += _ => finished++;
        screen.Press(TestScreen.Keys(Key.Right));
        layer.InitWithGuideGroup(new()
        {
            steps =
            [
                new() { highlightUIName = "Go", variation = UIGuideStepVariation.KeyboardOrController },
                new() { highlightUIName = "Go", variation = UIGuideStepVariation.PCMouse },
            ],
        });
        screen.Press(new() { Mouse = new() { IsPresent = true, Position = new(50, 50) } });
        layer.Object.GetAllBelow<Button>().Single().Click();
        Assert.Equal((1, 1), (clicks, finished));
    }

    [Fact]
    public void AGuideLeavesThePointerToTheScreenBelow()
    {
        using var screen = new TestScreen();
        var layer = MakeLayer(screen);
        var below = screen.Button("below");
        Foreground.ShowCursor(below, true);
        layer.InitWithGuideGroup(new() { steps = [new() { infoBoxText = "Look." }] });
        layer.InitWithGuideGroup(null);
        Assert.True(PlayerCursor.ForceShow);
        Foreground.ShowCursor(below, false);
        Assert.False(PlayerCursor.ForceShow);
    }

    [Fact]
    public void AQuestionOverAGuideIsAnsweredFirst()
    {
        using var screen = new TestScreen();
        var layer = MakeLayer(screen);
        var told = "";
        layer.OnGuideFinished += _ => told += "guide ";
        layer.InitWithGuideGroup(new() { steps = [new()] });
        screen.Hold(InputFrame.Empty);
        UINavigator.ShowTopConfirm("Leave?", () => told += "yes ", () => told += "no ", xl: false, textCenter: false);
        screen.Hold(InputFrame.Empty);
        screen.Press(TestScreen.Keys(Key.Escape));
        Assert.Equal("no ", told);
        screen.Press(TestScreen.Keys(Key.Space));
        Assert.Equal("no guide ", told);
    }

    [Fact]
    public void BookmarksStayOutWhileOneOfThemIsExplained()
    {
        using var screen = new TestScreen();
        var layer = MakeLayer(screen);
        var bookmarks = new Template("book/bookmarks").Make<BookmarkNavigator2>(screen.Canvas);
        bookmarks.Object.Active = true;
        screen.Game.RunSeconds(1);
        Assert.False(bookmarks.buttonGroup.Interactable);
        layer.InitWithGuideGroup(new() { steps = [new() { highlightUIName = "Bookmarks/Strip place/Strips/Hours" }, new()] });
        screen.Game.RunSeconds(1);
        Assert.True(bookmarks.buttonGroup.Interactable);
        layer.Object.GetAllBelow<Button>().Single().Click();
        screen.Game.RunSeconds(1);
        Assert.False(bookmarks.buttonGroup.Interactable);
    }
}
