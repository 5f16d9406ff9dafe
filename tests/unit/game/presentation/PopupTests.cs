namespace Zyrel.Tests;

public class PopupTests
{
    [Fact]
    public void EveryQuestionTakesAPressOfItsOwn()
    {
        using var screen = new TestScreen();
        var told = new List<string>();
        ZyrelUI.ForceSetControllerMode();
        UINavigator.ShowTopConfirm("Clear it?", () => told.Add("yes"), () => told.Add("no"), xl: false, textCenter: false, costsNothing: true);
        UINavigator.ShowTopConfirm("Really?", () => told.Add("really"), () => told.Add("rather not"), xl: false, textCenter: false);
        screen.Hold(InputFrame.Empty);
        screen.Press(TestScreen.Keys(Key.Escape));
        Assert.Equal(["rather not"], told);
        screen.Press(TestScreen.Keys(Key.Space));
        Assert.Equal(["rather not", "yes"], told);
    }

    [Fact]
    public void WhatCostsSomethingIsOnlyGivenUpByAPressThatWasMeantForIt()
    {
        using var screen = new TestScreen();
        var told = new List<string>();
        Ask();
        var mouse = new MouseState { IsPresent = true, Position = Eyes("Yes") };
        Click();
        Assert.Empty(told);
        screen.Game.RunSeconds(1);
        Click();
        Assert.Equal(["yes"], told);

        Ask();
        screen.Game.RunSeconds(1);
        screen.Press(TestScreen.Keys(Key.Space));
        screen.Press(TestScreen.Keys(Key.Space));
        Assert.Equal(["yes", "no"], told);

        // Whoever clicks and clicks means it, too.
        Ask();
        for (var clicks = 0; clicks < 10; clicks++)
        {
            Click();
            screen.Game.RunSeconds(0.4);
        }
        Assert.Equal(["yes", "no", "yes"], told);

        void Ask()
        {
            UINavigator.ShowTopConfirm("Give it up?", () => told.Add("yes"), () => told.Add("no"), xl: false, textCenter: false);
            screen.Hold(InputFrame.Empty);
        }

        void Click()
        {
            screen.Hold(new() { Mouse = mouse with { Pressed = MouseButtons.Left, Held = MouseButtons.Left } });
            screen.Hold(new() { Mouse = mouse with { Released = MouseButtons.Left } });
        }

        static Vector2 Eyes(string answer) => Scenes.FindAll<Button>().Single(button => button.Object.Name == answer).Object.Rect!.ScreenArea.Center;
    }

    [Fact]
    public void NoticesRaisedTogetherComeOneAfterAnother()
    {
        using var screen = new TestScreen();
        using var papers = new Papers().Write("templates/notice.json", "{ \"name\": \"Notice\", \"rect\": {}, \"PopupBox\": {} }");
        var queue = new DelegateQueue();
        var told = new List<string>();
        foreach (var name in new[] { "a", "b", "c" })
            PopupBox.EnqueueInstantiatePopup(new("notice"), queue, screen.Canvas, popup => told.Add($"{name} comes"), () => told.Add($"{name} went"));
        Assert.Equal(["a comes"], told);
        screen.Game.RunSeconds(3.2);
        Assert.Equal(["a comes", "b comes", "a went"], told);
        Assert.Single(Scenes.FindAll<PopupBox>());
        screen.Game.RunSeconds(6.5);
        Assert.Equal(["c comes", "b went", "c went"], told[3..]);
        Assert.Empty(Scenes.FindAll<PopupBox>());
    }

    /// <summary>The next question may come at once, and no light shall flash up between the two. Nor does it grow darker when one is answered while it comes.</summary>
    [Theory]
    [InlineData(0.5, 0.9f, 1)]
    [InlineData(0.1, 0.3f, 0.6f)]
    public void TheDarkBehindAQuestionGoesSlowly(double answeredAfter, float least, float most)
    {
        using var screen = new TestScreen();
        var question = UINavigator.ShowTopConfirm("Clear it?", null, null, xl: false, textCenter: false)!;
        screen.Game.RunSeconds(answeredAfter);
        question.Dismiss(0);
        screen.Hold(InputFrame.Empty);
        Assert.InRange(Assert.Single(Scenes.FindAll<Dusk>()).Get<CanvasGroup>()!.Alpha, least, most);
        screen.Game.RunSeconds(0.5);
        Assert.Empty(Scenes.FindAll<Dusk>());
    }

    [Fact]
    public void ALargeQuestionIsAskedToo()
    {
        using var screen = new TestScreen();
        var told = new List<string>();
        UINavigator.ShowTopConfirm("Begin a new journal?", () => told.Add("yes"), cancelDelegate: null, xl: true, textCenter: true);
        screen.Hold(InputFrame.Empty);
        screen.Press(TestScreen.Keys(Key.Escape));
        Assert.Empty(told);
        screen.Press(TestScreen.Keys(Key.Space));
        Assert.Equal(["yes"], told);
    }

    [Fact]
    public void AScreenAsksItsOwnQuestionAgainAndAgain()
    {
        using var screen = new TestScreen();
        var told = new List<string>();
        var (yes, no) = (screen.Button("yes"), screen.Button("no", 200));
        screen.Group(priority: 22, screen.Button("below"));
        var question = screen.Box("question", 0, 0).Add<ConfirmMaskLayer>(question =>
            (question.dismissMode, question.naviButtons, question.selectFirstNaviOnActivate) = (ConfirmMaskLayer.DismissMode.Hide, [yes, no], true));
        question.Initialize();
        question.SetConfirmDelegate(() => told.Add("yes"));
        yes.OnClick.Add(question.Confirm);
        foreach (var _ in "ab")
        {
            ZyrelUI.ForceSetControllerMode();
            question.SetActiveAndFocusNavi();
            screen.Hold(InputFrame.Empty);
            screen.Press(TestScreen.Keys(Key.Space));
            Assert.False(question.Object.Active);
        }
        Assert.Equal(["yes", "yes"], told);
    }

    [Fact]
    public void ABannerIsReadBeforeItGoes()
    {
        using var screen = new TestScreen();
        UINavigator.ShowBannerModalPopup_Text("Nothing to be told another way.");
        UINavigator.ShowBlackscreenPopup("Ten minutes later.");
        screen.Game.RunSeconds(0.6);
        Assert.Equal("Ten minutes later.", Scenes.Find<BlackscreenPopup>()!.infoText.Words);
        screen.Game.RunSeconds(2);
        Assert.Null(Scenes.Find<BlackscreenPopup>());
        screen.Hold(InputFrame.Empty);
        screen.Press(TestScreen.Keys(Key.Space));
        screen.Game.RunSeconds(0.3);
        Assert.Null(Scenes.Find<BannerModalPopup>());
        Assert.True(StateHandler.InteractionIsOn);
    }

    [Fact]
    public void PlacesShareTheirContent()
    {
        using var screen = new TestScreen();
        using var papers = new Papers().Write("templates/bar.json", "{ \"name\": \"Bar\", \"rect\": {} }");
        foreach (var name in new[] { "a", "b" }) _ = new SceneObject(name, screen.Canvas);
        var group = new ContainerContentGroup { contentTemplate = new("bar") };
        group.InitWithContainerGroup(screen.Canvas);
        var bar = group.GetContentAndSetActive(1, shareInstance: true)!;
        Assert.Equal(("Bar_1", "a"), (bar.Name, bar.Parent!.Name));
        Assert.Equal(bar, group.GetContent(2, autoInstantiate: true, shareInstance: true));
        Assert.Equal("b", bar.Parent.Name);
        Assert.Null(group.GetContent(1, autoInstantiate: false, shareInstance: false));
        screen.Game.Lines.Clear();
        Assert.Null(group.GetContainer(3));
        Assert.Contains(screen.Game.Lines, static line => line.Text.Contains("out of range"));
        screen.Game.Lines.Clear();
    }

    [Fact]
    public void TaskNewsDimTheLayerTheyLieOn()
    {
        using var screen = new TestScreen();
        var layer = screen.Box("layer", 0, 0);
        var mask = layer.Add<Image>(static mask => mask.Color = new(0, 0, 0, 0.8f));
        layer.Add<ZyrelHighlightLayer>(dim => dim.uiBlockLayerImage = screen.Box("block", 0, 0).Add<Image>());
        PopupBox.InstantiatePopup(new("hud/task-popup"), layer, static popup => ((PopupTaskBox)popup).SetTaskInfo("Get the lantern.", StageTaskStatus.InProgress));
        screen.Game.RunSeconds(1);
        Assert.True(mask.Enabled);
        Assert.Equal(0.4f, mask.Color.A, 0.01f);
        screen.Game.RunSeconds(2.7);
        Assert.False(mask.Enabled);
        Assert.Null(Scenes.Find<PopupBox>());
    }
}
