namespace Zyrel.Tests;

public sealed class RideTests : IDisposable
{
    private readonly TestPlayer player = new();

    private TestGame Game => player.Game;

    public void Dispose()
    {
        Assert.Empty(Game.Errors);
        player.Dispose();
    }

    private ZyrelBoatSceneController Make(Action<ZyrelBoatSceneController> configure) =>
        Game.Make("ride").Add<ZyrelBoatSceneController>(ride =>
        {
            (ride.moveVector, ride.speedMultiplier) = (new(-10, 0, 0), 1);
            configure(ride);
        });

    private ZyrelBoatSceneController.SpawnGroup Rocks(string name = "rock", float speed = 4) =>
        new() { template = Game.Make(name), speed = new(-speed, 0, 0), spawnLocalPosition = new(10, 0, 0), intervalDist = 20, recycleDist = 40 };

    private static SceneObject[] All(string name)
    {
        SceneObject[] all = [.. Scenes.Active.Roots];
        return [.. all.Where(thing => thing.Name == name)];
    }

    private static float[] PlacesOf(string name) => [.. All(name).Where(static thing => thing.ActiveInTree).Select(static thing => thing.Transform.Position.X)];

    [Fact]
    public void SceneryCoversTheSameWaterForEver()
    {
        Make(ride => ride.moveGroups = [new() { templateObject = Game.Make("wave") }]);
        Game.Run();
        for (var i = 0; i < 500; i++)
        {
            var places = PlacesOf("wave").Order().ToArray();
            Assert.Equal([10, 10], places.Zip(places[1..], static (one, next) => MathF.Round(next - one, 2)));
            Assert.InRange(places[1], -10.3f, 10.3f);
            Game.Run();
        }
    }

    [Fact]
    public void RocksComeAtEvenDistancesAndAreUsedAgain()
    {
        var ride = Make(ride => ride.rocks = [Rocks()]);
        Game.Run();
        Assert.Empty(PlacesOf("rock"));
        ride.StartSpawningRocks();
        ride.StartSpawningRocks();
        Game.RunSeconds(31);
        var places = PlacesOf("rock");
        Assert.Equal(20, places.Max() - places.Min(), 0.3);
        Assert.InRange(All("rock").Length, 3, 5);

        ride.StopSpawningRocks();
        Game.RunSeconds(11);
        Assert.Empty(PlacesOf("rock"));
    }

    [Fact]
    public void OneLighthouseIsInViewAtOnceAndAllChangeTheirLight()
    {
        var group = Rocks("lighthouse");
        _ = (new SceneObject("dark", group.template), new SceneObject("lit", group.template));
        var ride = Make(ride => ride.lighthouses = [group]);
        Game.Run();
        ride.StartSpawningLighthouses();
        Assert.Equal(-5, Assert.Single(PlacesOf("lighthouse")));
        ride.SetLighthouseBright();
        Game.RunSeconds(5.1);
        Assert.All(All("lighthouse"),
            static lighthouse => Assert.Equal((false, true), (lighthouse.Children[0].Active, lighthouse.Children[1].Active)));
    }

    [Fact]
    public void ABoatThatHitsItsRockFallsBehindAsFarAsTheBorder()
    {
        var boat = Game.Make("boat").Transform;
        var ride = Make(ride =>
        {
            ride.npcTrails = [new() { boatTransform = boat, yOffsetAmp = 0.1f, yOffsetFreq = 3 }];
            ride.triggerRocks = [Rocks()];
            (ride.rockCollisionDistance, ride.crashBoatDeceleratedSpeed) = (2, new(-7, 0, 0));
        });
        Game.Run();
        ride.DelayedTriggerRockCrashPlimm();
        ride.DelayedTriggerRockCrashKorrin();
        Game.RunSeconds(1.9);
        Assert.DoesNotContain(Game.Lines, static line => line.Text.Contains("Rock collision"));
        Game.RunSeconds(0.3);
        Assert.Single(Game.Lines, static line => line.Text.Contains("Rock collision"));

        ride.DecelerateKorrin();
        Game.RunSeconds(0.5);
        Assert.InRange(boat.LocalPosition.X, -4, -3);
        Game.RunSeconds(1);
        Assert.Equal(-7, boat.LocalPosition.X);
    }

    [Fact]
    public void WhatDoesNotMoveIsNeverSpawned()
    {
        var ride = Make(ride => (ride.rocks, ride.triggerRocks) = ([Rocks(speed: 0)], [null]));
        Game.Run();
        ride.StartSpawningRocks();
        ride.DelayedTriggerRockCrashKorrin();
        Game.Run(5);
        Assert.Empty(PlacesOf("rock"));
    }
}
