namespace Zyrel.Tests;

public class WalkingTests
{
    /// <summary>A room of 8 by 2.4 with a crate in its middle, and somebody at its left.</summary>
    private static (Character Korrin, BoxCollider Crate) MakeRoom(TestGame game)
    {
        game.Make("floor").Add<WalkableArea>(area => area.Outline = [new(-4, -0.8f), new(4, -0.8f), new(4, 1.6f), new(-4, 1.6f)]);
        var crate = game.Make("crate").Add<BoxCollider>(c => (c.Size, c.BlocksWay) = (Vector3.One, true));
        var korrin = game.Make("korrin");
        korrin.Transform.Position = new(-2, 0, 0);
        return (korrin.Add<Character>(c => c.IsPlayer = true), crate);
    }

    private static void Hold(TestGame game, Key key, double seconds)
    {
        game.Input = InputFrame.Empty with { Held = default(KeySet).With(key) };
        game.RunSeconds(seconds);
        game.Input = InputFrame.Empty;
        game.RunSeconds(0.3);
    }

    [Fact]
    public void KeysWalkRoundTheCrate()
    {
        using var game = new TestGame();
        var (korrin, crate) = MakeRoom(game);
        var place = korrin.Transform;
        Hold(game, Key.D, 3);
        Assert.InRange(place.Position.X, -0.76f, -0.74f);
        Hold(game, Key.W, 3);
        Assert.InRange(place.Position.Z, 1.34f, 1.36f);
        Hold(game, Key.Right, 1.5);
        Assert.True(place.Position.X > 1);
        Hold(game, Key.Down, 0.5);
        Assert.Equal(-1, MathF.Round(korrin.LookDirection.Z));

        crate.Object.Destroy();
        place.Position = new(-2, 0, 0);
        Hold(game, Key.D, 2);
        Assert.True(place.Position.X > 1);
    }

    [Fact]
    public void AClickWalksRoundTheCrateUnlessSomethingElseUsesIt()
    {
        using var game = new TestGame();
        var (korrin, _) = MakeRoom(game);
        var camera = game.Make("camera").Add<Camera>();
        camera.Transform.Position = HomeView.Eye;
        void Click(Vector3 place)
        {
            var point = camera.View.ToScreen(place);
            var mouse = new MouseState { IsPresent = true, Position = new(point.X, point.Y) };
            game.Input = InputFrame.Empty with { Mouse = mouse with { Released = MouseButtons.Left } };
            game.Run();
            game.Input = InputFrame.Empty;
        }

        Click(new(2, 0, 0.2f));
        game.RunSeconds(5);
        Assert.True(Vector3.Distance(new(2, 0, 0.2f), korrin.Transform.Position) < 0.02f);

        // A point on the wall means the floor before it.
        Click(new(-1, 2, Floor.Farthest));
        game.RunSeconds(5);
        Assert.True(Vector3.Distance(new(-1, 0, 1.35f), korrin.Transform.Position) < 0.02f);

        Click(new(2, 0, 0));
        PlayerInput.ResetClick();
        game.RunSeconds(1);
        Assert.Equal(-1, korrin.Transform.Position.X, 0.02f);

        Click(new(2, 0, 0));
        korrin.MoveToPoint(new(-3, 0, 0));
        game.RunSeconds(5);
        Assert.Equal(-3, korrin.Transform.Position.X, 0.02f);
    }

    [Fact]
    public void EveryWalkEndsWhereItShould()
    {
        using var game = new TestGame();
        var (korrin, crate) = MakeRoom(game);
        (string Why, Action Begin, Vector3 End)[] walks =
        [
            ("a free way", () => korrin.MoveToPoint(new(2, 0, 0.3f)), new(2, 0, 0.3f)),
            ("into the crate", () => korrin.MoveToPoint(new(0.4f, 0, 0)), new(0.75f, 0, 0)),
            ("through the crate", () => korrin.MoveToPoint(new(-2, 0, 0), run: true, findPath: false), new(-2, 0, 0)),
            ("out of the room", () => korrin.MoveToPoint(new(-9, 0, 5)), new(-3.75f, 0, 1.35f)),
            ("already there", () => korrin.MoveToPoint(korrin.Transform.Position), new(-3.75f, 0, 1.35f)),
            ("along points", () => korrin.MoveAlongPoints([new(-3, 0, 1), new(-3, 0, 0)]), new(-3, 0, 0)),
            ("nowhere", () => korrin.MoveAlongPoints([]), new(-3, 0, 0)),
            ("with a crate pushed in the way", () =>
            {
                korrin.MoveToPoint(new(3, 0, 0));
                game.RunSeconds(0.5);
                crate.Transform.Position = korrin.Transform.Position + new Vector3(1, 0, 0.1f);
                while (korrin.IsMovingAlongPath)
                {
                    game.Run();
                    var way = korrin.Transform.Position - crate.Transform.Position;
                    Assert.True(MathF.Max(MathF.Abs(way.X), MathF.Abs(way.Z)) >= 0.5f, "nobody walks through a crate");
                }
            }, new(3, 0, 0)),
        ];
        foreach (var (why, begin, end) in walks)
        {
            begin();
            game.RunSeconds(10);
            Assert.False(korrin.IsMovingAlongPath);
            Assert.True(Vector3.Distance(end, korrin.Transform.Position) < 0.02f, $"{why}: {korrin.Transform.Position}");
        }
    }

    [Fact]
    public void NothingIsAllocatedWhileNobodyMoves()
    {
        using var game = new TestGame();
        var (korrin, _) = MakeRoom(game);
        korrin.Object.Add<CapsuleCollider>(c => (c.Center, c.IsMover) = (Vector3.UnitY, true));
        game.Make("porch").Add<BoxCollider>(c => (c.Size, c.IsTrigger) = (new(9), true)).Object.Add<Trigger>();
        game.Make("rail").Add<FollowCamera>();
        game.Make("camera").Add<Camera>().Object.Add<MainCamera>();
        game.Run(50);
        Garbage.ExpectNone(() => game.Run(50));
    }

    [Fact]
    public void AWalkThatGetsNowhereRunsOutOfTime()
    {
        using var game = new TestGame();
        var (korrin, _) = MakeRoom(game);
        korrin.MoveToPoint(new(3, 0, 0));
        korrin.WalkSpeedScale = 0.001f;
        game.RunSeconds(20);
        Assert.False(korrin.IsMovingAlongPath);
        var last = korrin.MoveToPoint(new(3, 0, 0));
        korrin.Object.Destroy();
        game.Run();
        Assert.Equal(WalkEnd.Interrupted, last.End);
    }

    [Fact]
    public void StepsAreEvenAndSoftAtBothEnds()
    {
        using var game = new TestGame();
        var (korrin, _) = MakeRoom(game);
        korrin.MoveToPoint(new(-2, 0, 1.3f));
        game.RunSeconds(5);
        korrin.MoveToPoint(new(3.2f, 0, -0.5f));
        var speeds = new List<float>();
        while (korrin.IsMovingAlongPath)
        {
            var before = korrin.Transform.Position;
            game.Run();
            speeds.Add(Vector3.Distance(before, korrin.Transform.Position) / (float)TestGame.Step);
        }
        // The very last step is as short as what is left of the way.
        Assert.All(speeds.SkipLast(1).Zip(speeds.Skip(1).SkipLast(1)), pair => Assert.InRange(MathF.Abs(pair.First - pair.Second), 0, 0.4f));
        Assert.True(speeds.Count(speed => MathF.Abs(speed - korrin.WalkSpeed) < 0.02f) > speeds.Count * 0.8);
    }

    [Fact]
    public void APathDrawnByHandIsFollowedUpAndDown()
    {
        using var game = new TestGame();
        var (korrin, _) = MakeRoom(game);
        var path = game.Make("stairs").Add<WalkPath>(p => (p.Points, p.AffectsHeight) = ([new(0, 0, 0), new(1, 1, 0)], true));
        path.Transform.Position = new(-1, 0, 1);
        korrin.SetPath(path);
        game.Run(5);
        Assert.Same(path, korrin.ActivePath);
        game.RunSeconds(5);
        Assert.Null(korrin.ActivePath);
        Assert.Equal(new(0, 1, 1), korrin.Transform.Position);
    }

    [Fact]
    public void TheTagFollowsTheRoleAndOnlyThePlayedOneListens()
    {
        using var game = new TestGame();
        var (korrin, _) = MakeRoom(game);
        var plimm = game.Make("plimm").Add<Character>();
        Player.Current = plimm;
        Assert.Equal(("", Player.Tag), (korrin.Object.Tag, plimm.Object.Tag));
        StateHandler.BeginCutscene(game);
        Hold(game, Key.A, 1);
        Assert.Equal(0, plimm.Transform.Position.X);
        StateHandler.EndCutscene(game);
        Hold(game, Key.A, 1);
        Assert.Equal(-2, korrin.Transform.Position.X);
        Assert.True(plimm.Transform.Position.X < -1);
        // Whoever steps out for a moment does not take the part back.
        korrin.Object.Active = false;
        korrin.Object.Active = true;
        Assert.Same(plimm, Player.Current);
        plimm.Object.Destroy();
        Assert.Null(Player.Current);
    }

    [Fact]
    public void AClickInTheLoftMeansTheFloorOfTheLoft()
    {
        using var game = new TestGame();
        var (korrin, _) = MakeRoom(game);
        var loft = game.Make("loft");
        loft.Transform.Position = new(0, 4, 0);
        loft.Add<WalkableArea>(area => area.Outline = [new(-4, -0.8f), new(4, -0.8f), new(4, 1.6f), new(-4, 1.6f)]);
        var kite = game.Make("kite");
        kite.Transform.Position = new(1, 4, 0.5f);
        Assert.Equal(new(1, 4, 0.5f), kite.Add<Hotspot>().Place);

        var camera = game.Make("camera").Add<Camera>();
        foreach (var height in (ReadOnlySpan<float>)[4, 0])
        {
            camera.Transform.Position = HomeView.Eye + new Vector3(0, height, 0);
            foreach (var (seen, meant) in ((Vector3, Vector3)[])[(new(2, height, 0), new(2, height, 0)), (new(-1, height + 1, 1.6f), new(-1, height, 1.6f))])
            {
                var pixel = camera.View.ToScreen(seen);
                Assert.True(Vector3.Distance(meant, Floor.At(new(pixel.X, pixel.Y))!.Value) < 0.01f);
            }
        }
    }

    [Fact]
    public void VolumesNoticeWhoeverWalksAndThePointerDoesNot()
    {
        using var game = new TestGame();
        var (korrin, _) = MakeRoom(game);
        var door = game.Make("door");
        door.Transform.Position = new(-1, 1, 1);
        var entered = game.Make("entered").Add<ActionList>();
        entered.Actions = [new ActionWait { Seconds = 100 }];
        door.Add<BoxCollider>(box => box.IsTrigger = true);
        door.Add<Trigger>(trigger => trigger.OnEnter = entered);
        game.Run(3);
        Assert.False(entered.IsRunning);
        korrin.MoveToPoint(new(-1, 0, 1));
        game.RunSeconds(2);
        Assert.True(entered.IsRunning);
        Assert.False(Hotspot.CanBeHit(korrin.Get<Collider>()!));

        // Whoever becomes the player can no longer be talked to, and whoever was, can.
        var plimm = game.Make("plimm").Add<Character>();
        foreach (var person in (Character[])[korrin, plimm]) person.Object.Add<Hotspot>();
        game.Run();
        Player.Current = plimm;
        Assert.False(Hotspot.CanBeHit(plimm.Get<Collider>()!));
        Assert.True(Hotspot.CanBeHit(korrin.Get<Collider>()!));
    }
}
