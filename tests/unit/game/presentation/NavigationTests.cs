namespace Zyrel.Tests;

public class NavigationTests
{
    private static readonly InputFrame Right = TestScreen.Keys(Key.Right), Left = TestScreen.Keys(Key.Left);
    private static readonly InputFrame Up = TestScreen.Keys(Key.Up), Down = TestScreen.Keys(Key.Down);

    [Fact]
    public void AnOpenPromptLeadsAndThenGivesTheSelectionBack()
    {
        using var screen = new TestScreen();
        var (play, quit, yes) = (screen.Button("play"), screen.Button("quit", 200), screen.Button("yes"));
        var menu = screen.Group(0, play, quit);
        screen.Press(Right);
        screen.Press(Right);
        Assert.Equal(quit.Object, UIEvents.Selected);

        var prompt = screen.Group(30, yes);
        screen.Hold(InputFrame.Empty);
        Assert.True(prompt.IsActiveGroup && !menu.IsActiveGroup);
        Assert.Null(UIEvents.Selected);
        screen.Press(Right);
        menu.Cancel();
        Assert.Equal(yes.Object, UIEvents.Selected);

        menu.Select(quit);
        Assert.Equal(yes.Object, UIEvents.Selected);
        prompt.Object.Destroy();
        screen.Hold(InputFrame.Empty);
        screen.Hold(InputFrame.Empty);
        Assert.True(menu.IsActiveGroup);
        Assert.Equal(quit.Object, UIEvents.Selected);
    }

    [Fact]
    public void AmongEqualsTheOneThatCameLaterLeads()
    {
        using var screen = new TestScreen();
        var (first, second) = (screen.Group(20), screen.Group(20));
        first.SetActive(false);
        first.SetActive(true);
        screen.Hold(InputFrame.Empty);
        Assert.True(second.IsActiveGroup);
        second.SetActive(false);
        first.SetActive(false);
        screen.Hold(InputFrame.Empty);
        Assert.True(second.IsActiveGroup);
    }

    [Fact]
    public void APressIsOneStepHoweverLongItLasts()
    {
        using var screen = new TestScreen();
        Selectable[] row = [screen.Button("a"), screen.Button("b", 100), screen.Button("c", 200)];
        var group = screen.Group(0, row);
        screen.Press(Right);
        Assert.Equal(row[0], group.LocalSelected);
        for (var i = 0; i < 5; i++) screen.Hold(Right);
        screen.Hold(TestScreen.Keys(Key.Right, Key.Up));
        Assert.Equal(row[1], group.LocalSelected);
        Assert.True(group.HasNoValidNaviMoveOnFrame || ZyrelUINaviHandler.Instance.GetNaviInput() == Vector2.Zero);
        screen.Hold(InputFrame.Empty);
        screen.Press(Right);
        screen.Press(Right);
        Assert.Equal(row[2], group.LocalSelected);
        // Whoever flicks a stick from one side to the other rests in between, if only between two frames.
        screen.Hold(Left);
        screen.Hold(Right);
        screen.Press(Left);
        Assert.Equal(row[1], group.LocalSelected);
    }

    [Theory]
    [InlineData(ZyrelUINaviGroup.FirstFrom.ListIndex, "low")]
    [InlineData(ZyrelUINaviGroup.FirstFrom.Left, "left")]
    [InlineData(ZyrelUINaviGroup.FirstFrom.Right, "right")]
    [InlineData(ZyrelUINaviGroup.FirstFrom.Up, "left")]
    [InlineData(ZyrelUINaviGroup.FirstFrom.Down, "low")]
    public void WhereNothingIsSelectedAnyDirectionSelectsSomething(ZyrelUINaviGroup.FirstFrom from, string expected)
    {
        using var screen = new TestScreen();
        var locked = screen.Button("locked", -900, -400);
        locked.Interactable = false;
        var group = screen.Group(0, locked, screen.Button("low", 0, -300), screen.Button("left", -200, 10), screen.Button("right", 200, 10));
        group.firstFrom = from;
        screen.Press(Up);
        Assert.Equal(expected, group.LocalSelected?.Object.Name);

        // What is selected may be locked or taken away meanwhile: there is still a way on.
        group.LocalSelected!.Object.Destroy();
        screen.Press(Up);
        Assert.NotNull(group.LocalSelected);

        // While all of them rest, an arrow does not lose the place.
        foreach (var each in group.selectables) each.Interactable = false;
        screen.Press(Up);
        Assert.NotNull(group.LocalSelected);
    }

    [Fact]
    public void AListGoesRoundAndStepsOverWhatIsLocked()
    {
        using var screen = new TestScreen();
        var (a, b, c, locked) = (screen.Button("a"), screen.Button("b"), screen.Button("c"), screen.Button("locked"));
        locked.Interactable = false;
        var group = screen.Group(0, a, locked, b, c);
        group.naviRule = ZyrelUINaviGroup.NaviRule.ListIndex;
        Assert.Equal(b, group.FindSelectable(a, 1, 0));
        Assert.Equal(c, group.FindSelectable(a, -1, 0));
        Assert.Equal(b, group.FindSelectable(a, 0, 1));
        group.InvertNaviListIndexY = true;
        Assert.Equal(b, group.FindSelectable(a, 0, -1));
        group.SetCandidates([a, locked]);
        Assert.Null(group.FindSelectable(a, 1, 0));
    }

    [Fact]
    public void TheNearestInTheDirectionIsNextUnlessAnAuthorLinkedAnother()
    {
        using var screen = new TestScreen();
        var (from, near, far, above) = (screen.Button("from"), screen.Button("near", 100, 400), screen.Button("far", 300), screen.Button("above", 0, 90));
        var group = screen.Group(0, from, far, near, above);
        Assert.Equal(far, group.FindSelectable(from, 1, 0));
        group.naviDimension = ZyrelUINaviGroup.NaviDimension.X;
        Assert.Equal(near, group.FindSelectable(from, 1, 0));
        Assert.Null(group.FindSelectable(from, 0, 1));

        // The link leads over a locked one, and from there round in a circle.
        foreach (var each in new[] { from, near, far }) each.Navigation = Navigation.Linked;
        (from.Right, near.Right, far.Right) = (near, far, near);
        near.Interactable = false;
        Assert.Equal(far, group.FindSelectable(from, 1, 0));
        far.Interactable = false;
        Assert.Null(group.FindSelectable(from, 1, 0));
    }

    [Fact]
    public void WhileSomethingPlaysNobodyMovesTheSelection()
    {
        using var screen = new TestScreen();
        var group = screen.Group(0, screen.Button("a"));
        screen.Press(Right);
        ZyrelUINaviHandler.Instance.SetBlock(true);
        Assert.True(group.IsNothingSelected && UIEvents.Selected is null && !group.IsActiveGroup);
        screen.Press(Down);
        Assert.True(group.IsNothingSelected);
        ZyrelUINaviHandler.Instance.ResetBlockOnZyrelSceneLoad();
        screen.Press(Left);
        Assert.False(group.IsNothingSelected);
    }

    [Fact]
    public void ANewSceneIsFreeThoughTheOldOneBlockedAllToItsEnd()
    {
        using var player = new TestPlayer();
        ZyrelDataManager.Instance.LoadMainScene(forceReload: true);
        ZyrelUINaviHandler.Instance.SetBlock(true);
        ZyrelUINaviHandler.Instance.HasCanvasBlackout = true;
        player.Game.Run();
        Assert.True(ZyrelUINaviHandler.Instance is { IsBlocked: false, HasCanvasBlackout: false });
    }

    [Fact]
    public void AMouseTakesTheSelectionAwayAndKeysFindItAgain()
    {
        using var screen = new TestScreen();
        // It leads the selection before a press is sent there.
        screen.Game.Make("Bridge").Add<FrameworkEventHandler>();
        var (a, b) = (screen.Button("a"), screen.Button("b", 200));
        var group = screen.Group(0, a, b);
        group.alwaysSelects = true;
        screen.Hold(InputFrame.Empty);
        Assert.True(group.IsNothingSelected);
        screen.Press(Right);
        screen.Press(Right);
        Assert.Equal(b.Object, UIEvents.Selected);

        // Also what only lies behind a question meanwhile.
        var question = screen.Group(ZyrelUINaviGroup.Priority_Prompt);
        screen.Hold(InputFrame.Empty);
        var mouse = new InputFrame { Mouse = new() { IsPresent = true, Position = new(40, 40) } };
        screen.Hold(mouse);
        question.SetActive(false);
        screen.Hold(mouse);
        Assert.Null(UIEvents.Selected);
        var clicked = "";
        a.OnClick.Add(() => clicked += "a");
        b.OnClick.Add(() => clicked += "b");
        screen.Press(TestScreen.Keys(Key.Space));
        screen.Press(TestScreen.Keys(Key.Space));
        Assert.Equal("b", clicked);
    }

    /// <summary>Such as the corner of a page. Only that first press is for it.</summary>
    [Fact]
    public void TheFirstKeyUsesWhatTheMouseHasLit_AlsoWhereKeysCannotChooseIt()
    {
        using var screen = new TestScreen();
        screen.Game.Make("Bridge").Add<FrameworkEventHandler>();
        var (page, corner) = (screen.Button("page"), screen.Button("corner", 200));
        corner.Object.Add<StateLooks>(looks => looks.Face = corner.Object.Add<HitArea>());
        screen.Group(0, page).alwaysSelects = true;
        var clicked = "";
        page.OnClick.Add(() => clicked += "page ");
        corner.OnClick.Add(() => clicked += "corner ");
        var mouse = new InputFrame { Mouse = new() { IsPresent = true, Position = corner.Object.Rect!.ScreenArea.Center } };
        for (var i = 0; i < 2; i++) screen.Hold(mouse);
        for (var i = 0; i < 2; i++)
        {
            screen.Hold(TestScreen.Keys(Key.Space) with { Mouse = mouse.Mouse });
            screen.Hold(mouse);
        }
        Assert.Equal("corner page ", clicked);
    }

    [Fact]
    public void AQuestionLeavesTheSelectionBehindItAlone()
    {
        using var screen = new TestScreen();
        var card = screen.Button("card");
        var page = screen.Group(0, card);
        screen.Hold(InputFrame.Empty);
        page.Select(card);
        ZyrelUI.ZyrelInputMethod = ZyrelInputMethod.PC;
        page.Select(card);
        var question = screen.Group(ZyrelUINaviGroup.Priority_Prompt);
        screen.Hold(InputFrame.Empty);
        question.SetActive(false);
        screen.Hold(InputFrame.Empty);
        Assert.Equal(card, page.LocalSelected);
    }
}
