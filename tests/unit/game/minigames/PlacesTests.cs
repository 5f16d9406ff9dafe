namespace Zyrel.Tests;

public sealed class PlacesTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly List<string> told = [];
    private SceneObject screen;
    private MouseButtons heldBefore;

    public void Dispose() => stage.Dispose();

    private void Open(string name, bool rewrite = false) =>
        screen = stage.OpenMinigame(name, rewrite, (changed, result) => told.Add($"{changed} {result?.name}"));

    private MinigameUIElement Piece(string name) => screen.GetAllBelow<MinigameUIElement>(withInactive: true).Single(piece => piece.Object.Name == name);

    private void Press(params string[] names)
    {
        foreach (var name in names)
        {
            Piece(name).ForceClick();
            stage.Game.RunSeconds(0.3);
        }
    }

    private void Hit(params Key[] keys)
    {
        foreach (var key in keys)
        {
            stage.Hit(key);
            stage.Game.Run(2);
        }
    }

    private void Mouse(Vector2 place, MouseButtons held, params ReadOnlySpan<Key> keys)
    {
        stage.Play(TestScreen.Keys(keys) with { Mouse = new() { IsPresent = true, Position = place, Held = held, Pressed = held & ~heldBefore, Released = heldBefore & ~held } });
        heldBefore = held;
    }

    private static string? Kept(string name) => ZData.Runtime.stageSession.GetMinigameSave(name)?.data;

    [Theory]
    [InlineData("d/c/b/a", true)]
    [InlineData("d/c/b", false)]
    [InlineData("d/c/b/a/a", false)]
    [InlineData("d/c/b/b", false)]
    [InlineData("d/c/b/x", false)]
    [InlineData("d/c/b/", false)]
    public void AStateThatDoesNotNameEachPieceOnceChangesNothing(string left, bool isTaken)
    {
        ZData.Runtime.stageSession.SetMinigameSave("timetable", left);
        Open("timetable");
        Assert.Equal(isTaken, Piece("d").GetAnchoredPosition().Y > Piece("a").GetAnchoredPosition().Y);
        Assert.Equal(!isTaken, stage.Game.Lines.Any(line => line.Text == $"Check MinigameUI data format: {left}"));
    }

    [Fact]
    public void APieceArrivesInItsPlace_WhateverHappensOnTheWay()
    {
        Open("timetable");
        var (top, bottom) = (Piece("a").GetAnchoredPosition(), Piece("d").GetAnchoredPosition());
        foreach (var name in (string[])["a", "d", "a", "c", "a", "d", "d", "d", "a", "b"])
        {
            Piece(name).ForceClick();
            stage.Game.Run(3);
        }
        stage.Game.RunSeconds(1);
        var order = Kept("timetable")!.Split('/');
        Assert.Equal(4, order.Distinct().Count());
        Assert.True(Vector2.Distance(top, Piece(order[0]).GetAnchoredPosition()) < 0.01f);
        Assert.True(Vector2.Distance(bottom, Piece(order[3]).GetAnchoredPosition()) < 0.01f);
    }

    [Fact]
    public void WhatIsPulledGoesAlongWithTheHand_AndStaysWhereItIsLetGo()
    {
        Open("timetable");
        stage.Game.RunSeconds(1);
        var (from, to) = (Piece("a").rectTransform.ScreenArea.Center, Piece("d").rectTransform.ScreenArea.Center);
        stage.Play(new() { HasTouchScreen = true, Touches = [new(3, from, TouchPhase.Began)] });
        foreach (var phase in (TouchPhase[])[TouchPhase.Moved, TouchPhase.Resting, TouchPhase.Ended])
        {
            stage.Play(new() { HasTouchScreen = true, Touches = [new(3, to, phase)] });
            Assert.Equal(to.Y, Seen().Y, 1f);
        }
        stage.Game.Input = new() { HasTouchScreen = true };
        for (var frame = 0; frame < 30; frame++)
        {
            stage.Game.Run(1);
            Assert.Equal(to.Y, Seen().Y, 1f);
        }
        Assert.Equal("d/b/c/a", Kept("timetable"));
        Assert.Equal(to.X, Seen().X, 1f);

        Vector2 Seen() => Piece("a").Object.Find("Face")!.Rect!.ScreenArea.Center;
    }

    /// <summary>With a mouse in one hand and the keys under the other.</summary>
    [Theory]
    [InlineData(true, null)]
    [InlineData(false, "c/b/a/d")]
    public void KeysEndAPull_AndConfirmWhatTheMouseHasLit(bool pulls, string? expected)
    {
        Open("timetable");
        stage.Game.RunSeconds(1);
        var (from, to) = (Piece("a").rectTransform.ScreenArea.Center, Piece("c").rectTransform.ScreenArea.Center);
        Mouse(from, MouseButtons.Left);
        if (!pulls) Mouse(from, MouseButtons.None);
        Mouse(to, heldBefore);
        Mouse(to, heldBefore, pulls ? Key.Down : Key.Space);
        stage.Game.Input = new() { Mouse = new() { IsPresent = true, Position = to, Held = heldBefore } };
        stage.Game.RunSeconds(0.4);
        Assert.Equal(pulls ? from.Y : to.Y, Piece("a").Object.Find("Face")!.Rect!.ScreenArea.Center.Y, 1f);
        Mouse(to, MouseButtons.None);
        Assert.Equal(expected, Kept("timetable"));
    }

    [Fact]
    public void AKeyThatWasDownAllTheWhileEndsNoPull()
    {
        Open("timetable");
        var (from, to) = (Piece("a").rectTransform.ScreenArea.Center, Piece("c").rectTransform.ScreenArea.Center);
        Mouse(from, MouseButtons.None, Key.Right);
        Mouse(from, MouseButtons.Left, Key.Right);
        Mouse(to, MouseButtons.Left, Key.Right);
        Mouse(to, MouseButtons.None, Key.Right);
        Assert.Equal("c/b/a/d", Kept("timetable"));
    }

    /// <summary>The knob says no as long as a capsule is in hand.</summary>
    [Fact]
    public void KeysWalkOnWithWhatTheMouseHasPicked()
    {
        Open("gashapon");
        stage.Game.RunSeconds(1);
        Press("a");
        var knob = screen.GetAllBelow<Button>().Single(static button => button.Object.Name == "Knob").Object.Rect!.ScreenArea.Center;
        Mouse(knob, MouseButtons.None);
        Mouse(knob, MouseButtons.None, Key.Space);
        Hit(Key.Right);
        Assert.Equal("b/a/c/d", Kept("gashapon"));
    }

    /// <summary>It was chosen already while the mouse was in hand, and lights nothing then.</summary>
    [Fact]
    public void TheFirstKeyLightsWhatCanBeDoneWithAPiece()
    {
        Open("barbecue");
        stage.Game.RunSeconds(1);
        Press("slat");
        var other = Piece("leg").rectTransform.ScreenArea.Center;
        Mouse(other, MouseButtons.None);
        Mouse(other, MouseButtons.None, Key.Space);
        Assert.Equal(ControlState.Selected, Piece("Let it fall").State);
    }

    /// <summary>Whoever takes up another device has not put the piece down.</summary>
    [Theory]
    [InlineData(Key.Space, "b/c/a/d")]
    [InlineData(Key.Enter, "b/c/a/d")]
    [InlineData(Key.Escape, "a/b/c/d")]
    [InlineData(null, "a/b/c/d")]
    public void APieceThatWalksIsPutDownOrGoesHome(Key? end, string expected)
    {
        Open("timetable");
        Hit(Key.Down);
        screen.Get<ZyrelUINaviGroup>()!.Select(Piece("a"));
        Hit(Key.Space, Key.Down, Key.Down);
        Assert.Equal("b/c/a/d", Kept("timetable"));
        if (end is { } key) Hit(key);
        else ZyrelUI.ZyrelInputMethod = ZyrelInputMethod.Touch;
        stage.Game.RunSeconds(0.4);
        Hit(Key.Up);
        Assert.Equal(expected, Kept("timetable"));
        Assert.NotNull(screen.Alive());
    }

    [Fact]
    public void OnlyWhatLiesBesideTheGapSlidesIntoIt()
    {
        Open("trolley");
        Press("c", "h", "space");
        Assert.Null(Kept("trolley"));
        Press("b", "e");
        Assert.Equal("b/a/e/c/d/space/f/g/h", Kept("trolley"));
        screen.Get<Layer>()!.GoBack();
        stage.Game.RunSeconds(0.4);
        Assert.Equal(["True trolley"], told);
    }

    [Fact]
    public void TheMachineSellsWhatItsLitTapeStandsFor()
    {
        Open("dispenser", rewrite: true);
        // Across the corner is too far.
        Press("c");
        Assert.Null(Kept("dispenser"));
        Press("a");
        Assert.Equal("a/o/b/c", Kept("dispenser"));
        screen.Get<IMinigameScreen>()!.CloseInRewriteMode();
        stage.Game.RunSeconds(0.4);
        Assert.Equal(["True dispenser"], told);

        Open("dispenser");
        Assert.Equal(["soup"], screen.GetAllBelow<MinigameUIElement>().Where(static button => button.IsInteractable).Select(static button => button.Object.Name));
        foreach (var name in (string[])["tea", "soup", "soup"]) Piece(name).ForceClick();
        stage.Game.Run(3);
        // It takes no more presses, and does not look as if it had refused this one.
        Assert.Equal((false, ControlState.Normal), (Piece("soup").IsInteractable, Piece("soup").State));
        stage.Game.RunSeconds(0.4);
        Assert.Equal(["Run cutscene: cs_dispenser_1"], stage.Game.Lines.Select(static line => line.Text).Where(static text => text.StartsWith("Run cutscene")));
    }

    /// <summary>A finger looks at nothing, so it is told which drink is lit.</summary>
    [Fact]
    public void AFingerIsToldWhatIsLit()
    {
        stage.Play(new() { HasTouchScreen = true, Touches = [new(3, default, TouchPhase.Began)] });
        Open("dispenser", rewrite: true);
        Assert.True(TestStage.Says("Cocoa"));
        Press("a");
        Piece("a").NotifyHover(true);
        Piece("a").NotifyHover(false);
        Assert.True(TestStage.Says("Soup"));
    }

    [Fact]
    public void WhatHasSaidNoLeavesTheWordsToWhatIsLookedAtNow()
    {
        Open("dispenser", rewrite: true);
        Press("c");
        Piece("a").NotifyHover(true);
        stage.Game.RunSeconds(0.5);
        Assert.True(TestStage.Says("Soup"));
    }

    [Fact]
    public void AFingerSeesWhatSaysNo()
    {
        Open("trolley");
        stage.Game.RunSeconds(1);
        foreach (var phase in (TouchPhase[])[TouchPhase.Began, TouchPhase.Ended])
            stage.Play(new() { HasTouchScreen = true, Touches = [new(3, Piece("e").rectTransform.ScreenArea.Center, phase)] });
        stage.Game.Input = new() { HasTouchScreen = true };
        foreach (var isShown in (bool[])[true, false])
        {
            stage.Game.RunSeconds(0.3);
            Assert.Equal(isShown, Piece("e").focusImage!.Enabled);
        }
    }

    /// <summary>The second half of a double press neither leaves nor takes the card down.</summary>
    [Fact]
    public void TheKeyThatHasSolvedItLeadsOn()
    {
        Open("worksheet");
        Hit(Key.Down);
        screen.Get<ZyrelUINaviGroup>()!.Select(Piece("a"));
        Hit(Key.Space, Key.Space);
        stage.Game.RunSeconds(0.7);
        Assert.Equal("a", Kept("worksheet"));
        Assert.Empty(told);
        Hit(Key.Space);
        stage.Game.RunSeconds(0.4);
        Assert.Equal(["True a"], told);
    }

    [Theory, InlineData("swap", "a b"), InlineData("timetable", "a d")]
    public void WhatTheMouseHasSolvedTheFirstKeyLeadsOnFrom(string name, string presses)
    {
        Open(name);
        Press(presses.Split(' '));
        stage.Game.RunSeconds(1.5);
        Hit(Key.Space);
        stage.Game.RunSeconds(0.4);
        Assert.True(screen.IsGone);
    }

    [Fact]
    public void OneCardHangsBesideTheBowl_AndTheOthersAreAtHome()
    {
        Open("worksheet");
        Piece("c").NotifyHover(true);
        Assert.True(TestStage.Says("Quarl can fetch it."));
        var home = Piece("a").GetAnchoredPosition();
        Press("a");
        Assert.Equal("a", Kept("worksheet"));
        Press("c", "bowl");
        Assert.Equal("c", Kept("worksheet"));
        Assert.True(Vector2.Distance(home, Piece("a").GetAnchoredPosition()) < 0.01f);
        // The second half of a double click does not take it back.
        Piece("b").ForceClick();
        Piece("b").ForceClick();
        Assert.Equal("b", Kept("worksheet"));
        stage.Game.RunSeconds(0.3);
        Press("b");
        Assert.Equal("o", Kept("worksheet"));
    }
}
