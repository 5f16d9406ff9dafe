namespace Zyrel.Tests;

public class FigureTests
{
    private static Figure Stand(TestGame game, string who = "korrin") =>
        game.Make(who).Add<Figure>(figure => figure.Art = Assets.Get<FigureArt>(who));

    [Theory]
    [InlineData("korrin", 1.6f)]
    [InlineData("korrin", 0.5f)]
    [InlineData("dunvey", 1.6f)]
    public void FeetOnTheGroundDoNotSlide(string who, float speed)
    {
        using var game = new TestGame();
        var figure = Stand(game, who);
        figure.Puppet.Play("walk", blend: 0);
        var foot = figure.Puppet.Skeleton.FindBone("near foot")!;
        var (height, steps, held) = (foot.Place.Y, 0, float.NaN);
        for (var i = 0; i < 200; i++)
        {
            figure.Transform.LocalPosition += new Vector3(speed * (float)TestGame.Step, 0, 0);
            game.Run();
            // Flat on the ground is where it must stay.
            if (foot.Place.Y - height > 0.01f || MathF.Abs(foot.WorldAngle) > 0.01f) held = float.NaN;
            else if (float.IsNaN(held)) (held, steps) = (figure.PlaceOf(foot).X, steps + 1);
            else Assert.Equal(held, figure.PlaceOf(foot).X, 0.01);
        }
        Assert.InRange(steps, 1, 12);
    }

    [Fact]
    public void PosesAreHeldTwelveASecond()
    {
        using var game = new TestGame();
        var figure = Stand(game);
        var head = figure.Puppet.Skeleton.FindBone("head")!;
        var poses = new HashSet<float>();
        for (var i = 0; i < 50; i++)
        {
            game.Run();
            poses.Add(head.Angle);
        }
        Assert.InRange(poses.Count, 11, 13);
    }

    [Fact]
    public void GesturesPlayOverTheWalkAndGiveTheBodyBack()
    {
        using var game = new TestGame();
        var puppet = Stand(game).Puppet;
        var passed = new List<string>();
        puppet.Passed += passed.Add;
        puppet.Play("walk");
        puppet.Play("take");
        puppet.Queue("put");
        var arm = puppet.Skeleton.FindBone("near arm")!;
        game.RunSeconds(0.62);
        Assert.InRange(arm.Angle, 60, 81);
        Assert.Equal(("walk", "take"), (puppet.TrackAt(0).Clip!.Name, puppet.TrackAt(1).Clip!.Name));

        game.RunSeconds(2.5);
        Assert.Equal(["step", "take", "put"], passed);
        Assert.Null(puppet.TrackAt(1).Clip);
        Assert.True(arm.Angle < 0, "the arm hangs again as it does in a walk");
    }

    [Fact]
    public void ThePoseAfterAGestureDoesNotJump()
    {
        using var game = new TestGame();
        var puppet = Stand(game).Puppet;
        var arm = puppet.Skeleton.FindBone("far arm")!;
        game.Run();
        var atRest = arm.Angle;
        puppet.Play("react");
        while (puppet.TrackAt(1).Clip is not null) game.Run();
        Assert.True(arm.Angle > atRest + 15, "it is still on its way down");
        game.RunSeconds(0.3);
        Assert.Equal(atRest, arm.Angle, 3f);
    }

    [Fact]
    public void AFigureTurnsOverItsEdge()
    {
        using var game = new TestGame();
        var figure = Stand(game);
        var hand = figure.Puppet.Skeleton.FindBone("far hand")!;
        game.Run();
        var before = figure.PlaceOf(hand).X;
        figure.Puppet.Side = -1;
        game.RunSeconds(0.08);
        Assert.InRange(MathF.Abs(figure.Puppet.Width), 0.02f, 0.3f);
        game.RunSeconds(0.1);
        Assert.Equal(-before, figure.PlaceOf(hand).X, 0.05);
    }

    [Fact]
    public void HeadsMayBeTurnedAfterTheClipAndFollowersGoAlong()
    {
        using var game = new TestGame();
        var figure = Stand(game);
        figure.PosesItself = false;
        Assert.True(figure.Object.Copy().Get<Figure>()!.PosesItself, "nobody asks for the poses of a copy");
        var light = game.Make("Light").Add<BoneFollower>(follower => (follower.Figure, follower.Bone) = (figure, "far brow"));
        game.Run();
        var before = light.Transform.Position;
        var gaze = figure.Puppet.Skeleton.FindBone("gaze")!;
        gaze.Angle = 80;
        light.Refresh();
        Assert.True(light.Transform.Position.Y > before.Y + 0.02f, "a head that looks up lifts its brow");
        Assert.Equal(16, gaze.WorldAngle, 2f);
    }

    [Fact]
    public void SkinsLieOverOneAnother()
    {
        using var game = new TestGame();
        var skeleton = Stand(game).Puppet.Skeleton;
        var hatless = new Skin("hatless");
        hatless.Set("cap", null);
        var amazed = new Skin("amazed");
        amazed.Set("eyes", "eyes-wide");
        var (mesh, all) = (new Mesh(), 0);
        skeleton.Build(mesh, Vector2.One);
        all = mesh.Count;

        var combined = new Skin("combined");
        combined.Append(hatless);
        combined.Append(amazed);
        skeleton.Skin = combined;
        mesh.Clear();
        skeleton.Build(mesh, Vector2.One);
        Assert.Equal(all - 4, mesh.Count);
        var wide = skeleton.Art.FindPart("eyes-wide")!.Picture.Min;
        Assert.Contains(mesh.Vertices.ToArray(), corner => corner.UV == wide);
    }

    [Fact]
    public void WhoSleepsKeepsNoOtherHabits()
    {
        using var game = new TestGame();
        var hen = Stand(game, "admiral").Puppet;
        hen.Play("sleep");
        for (var minutes = 0; minutes < 4; minutes++)
        {
            game.RunSeconds(60);
            Assert.Equal("sleep", hen.TrackAt(1).Clip!.Name);
        }
    }

    [Fact]
    public void NothingIsAllocatedWhilePlaying()
    {
        using var game = new TestGame();
        var figure = Stand(game);
        figure.Puppet.Play("walk");
        figure.Puppet.Play("talk");
        void Go(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                figure.Transform.LocalPosition += new Vector3(0.02f, 0, 0);
                figure.Puppet.Update(0.02f, 0.02f);
                _ = figure.Mesh;
            }
        }
        Go(500);
        Garbage.ExpectNone(() => Go(500));
    }

    [Fact]
    public void MistakesAreNamedWithTheirLine()
    {
        using var papers = new Papers()
            .Write("art/figures/odd.svg", """<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9" viewBox="0 0 9 9"><g id="leaf" transform="translate(4 4)" data-box="0 0 9 9"/></svg>""")
            .Write("art/figures/odd.json", """
            {
              "bones": { "stem": {}, "leaf": { "on": "stalk" } },
              "slots": { "leaf": {}, "thorn": { "on": "stem" } },
              "clips": { "sway": { "poses": [
                { "twig": 3 },
                { "leaf": "bud" } ] } },
            }
            """);
        using var game = new TestGame();
        _ = Stand(game, "odd").Puppet;
        Assert.Collection(game.Errors.Order(),
            line => Assert.Contains("odd.json(2)", line),
            line => Assert.Contains("odd.json(3)", line),
            line => Assert.Contains("odd.json(5)", line),
            line => Assert.Contains("odd.json(6)", line));
    }
}
