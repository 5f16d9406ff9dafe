namespace Zyrel.Tests;

public class CameraTests
{
    [Fact]
    public void TheCameraSlidesAfterThePlayerWithinItsRail()
    {
        using var game = new TestGame();
        var korrin = game.Make("korrin").Add<Character>(c => c.IsPlayer = true);
        korrin.Transform.Position = new(1, 0, 0);
        var rail = game.Make("rail").Add<FollowCamera>(c => (c.Left, c.Right, c.Leeway) = (-2, 3, 0.5f));
        rail.Transform.Position = HomeView.Eye;
        var main = game.Make("main").Add<MainCamera>();
        game.Run();
        Assert.Equal(HomeView.Eye with { X = 0.5f }, main.Transform.Position);

        korrin.Transform.Position = new(8, 0, 1);
        var last = 0.5f;
        for (var i = 0; i < 200; i++)
        {
            game.Run();
            Assert.InRange(main.Transform.Position.X, last, Math.Min(3, last + 0.2f));
            last = main.Transform.Position.X;
        }
        Assert.Equal(HomeView.Eye with { X = 3 }, main.Transform.Position);

        // The pause panel moves the camera by hand.
        StateHandler.CameraIsOn = false;
        main.Transform.Position = new(9, 9, 9);
        game.Run(5);
        Assert.Equal(new(9, 9, 9), main.Transform.Position);
    }

    [Fact]
    public void ASwitchBlendsAndAShakeEnds()
    {
        using var game = new TestGame();
        var near = game.Make("near").Add<GameCamera>();
        var far = game.Make("far").Add<GameCamera>();
        far.Transform.Position = new(4, 0, 0);
        var main = game.Make("main").Add<MainCamera>(m => m.Attached = near);
        game.Run();
        StateHandler.BeginCutscene(game);
        main.SwitchTo(far, 1);
        game.RunSeconds(0.5);
        Assert.Equal(2, main.Transform.Position.X, 0.1f);
        game.RunSeconds(0.6);
        Assert.Equal(4, main.Transform.Position.X);
        Assert.Same(near, main.LastGameplayCamera);

        main.Shake(0.2f, 1, alsoTurns: true);
        game.RunSeconds(0.3);
        Assert.NotEqual(4, main.Transform.Position.X);
        Assert.NotEqual(0, main.Transform.LocalAngles.Z);
        game.RunSeconds(0.8);
        Assert.Equal((new Vector3(4, 0, 0), Vector3.Zero), (main.Transform.Position, main.Transform.LocalAngles));
    }

    [Fact]
    public void ACameraThatMovesAlongAClipBeginsItWhenItIsLookedThrough()
    {
        using var papers = new Papers().Write("art/animators/flight.json", """
            { "clips": { "Fly": { "ease": "linear", "keys": [ { "at": 0, "place.position": [0, 0, 0] }, { "at": 1, "place.position": [8, 0, 0] } ] } }, "states": { "Fly": {} } }
            """);
        using var game = new TestGame();
        var home = game.Make("home").Add<GameCamera>();
        var gull = game.Make("gull").Add<GameCamera>();
        gull.Object.Add<Animator>(static way => way.Machine = Assets.Get<StateMachine>("flight"));
        var main = game.Make("main").Add<MainCamera>(main => main.Attached = home);
        game.RunSeconds(2);
        main.SwitchTo(gull);
        game.RunSeconds(0.5);
        Assert.Equal(4, main.Transform.Position.X, 0.3f);
    }
}
