namespace Zyrel.Tests;

public class WalkMapTests
{
    private const float Radius = 0.25f;

    private readonly List<Vector3> path = [];

    private static WalkMap Map => WalkMap.For(Radius)!;

    private static void DrawRoom(TestGame game, float left = 0, float right = 8) => game.Make("floor").Add<WalkableArea>(area =>
    {
        area.Outline = [new(left, -2), new(right, -2), new(right, 2), new(left, 2)];
        area.Holes = [[new(left + 1, -0.25f), new(left + 1, 0.25f), new(left + 1.5f, 0.25f), new(left + 1.5f, -0.25f)]];
    });

    private static BoxCollider PutCrate(TestGame game, Vector3 place, Vector3 size)
    {
        var crate = game.Make("crate");
        crate.Transform.Position = place;
        return crate.Add<BoxCollider>(c => (c.Size, c.BlocksWay) = (size, true));
    }

    private static float LengthOf(Vector3 from, List<Vector3> path) =>
        path.Zip(path.Prepend(from), Vector3.Distance).Sum();

    [Fact]
    public void TheWayRoundACrateIsTheShortestOneAndFollowsTheCrate()
    {
        using var game = new TestGame();
        DrawRoom(game);
        var crate = PutCrate(game, new(4, 0, 0.5f), Vector3.One);
        var (from, to) = (new Vector3(2.5f, 0, 0.2f), new Vector3(5.5f, 0, 0.2f));

        Assert.True(Map.FindPath(from, to, path));
        Assert.Equal(to, path[^1]);
        Assert.All(path, point => Assert.True(point.Z <= 0.21f));
        Assert.InRange(LengthOf(from, path), 3.05f, 3.35f);

        crate.Transform.Position = new(4, 0, -0.2f);
        Assert.True(Map.FindPath(from, to, path));
        Assert.All(path, point => Assert.True(point.Z >= 0.19f));

        crate.Enabled = false;
        Assert.True(Map.FindPath(from, to, path));
        Assert.Single(path);
    }

    [Fact]
    public void AWallEndsTheWayAsNearAsOneCanGetAndASillOpensIt()
    {
        using var game = new TestGame();
        DrawRoom(game);
        DrawRoom(game, 9, 12);
        var (from, to) = (new Vector3(3, 0, 0), new Vector3(11, 0, 0.1f));
        Assert.False(Map.FindPath(from, to, path));
        Assert.True(Vector3.Distance(new(8 - Radius, 0, 0.1f), path[^1]) < 0.001);

        var sill = game.Make("sill").Add<WalkableArea>(area => area.Outline = [new(7.5f, -0.5f), new(9.5f, -0.5f), new(9.5f, 0.5f), new(7.5f, 0.5f)]);
        Assert.True(Map.FindPath(from, to, path));
        sill.Object.Active = false;
        Assert.False(Map.FindPath(from, to, path));
    }

    [Fact]
    public void WhoeverIsWiderThanABoatKeepsToItsMiddle()
    {
        using var game = new TestGame();
        DrawRoom(game);
        game.Make("boat").Add<WalkableArea>(area => area.Outline = [new(20, -0.1f), new(22, -0.1f), new(22, 0.1f), new(20, 0.1f)]);
        var place = Map.Slide(new(21, 0, 0), new(5, 0, 5));
        Assert.InRange(place.X, 21.8f, 22);
        Assert.InRange(place.Z, -0.1f, 0.1f);
        Assert.False(Map.FindPath(place, new(4, 0, 1), path));
        Assert.InRange(path[^1].X, 20, 20.2f);
    }

    [Fact]
    public void WhatStandsUpstairsIsInNobodysWayBelow()
    {
        using var game = new TestGame();
        DrawRoom(game);
        DrawRoom(game);
        game.Scene.Roots[^1].Transform.Position = new(0, 3, 0);
        PutCrate(game, new(4, 3.5f, 0), new(1, 1, 9));
        var (from, to) = (new Vector3(3, 0, 0), new Vector3(5, 0, 0));
        Assert.True(Map.FindPath(from, to, path));
        Assert.Single(path);

        var up = new Vector3(0, 3, 0);
        Assert.False(Map.FindPath(from + up, to + up, path));
        Assert.All(path, corner => Assert.Equal(3, corner.Y));
        Assert.False(Map.FindPath(from, from + up, path));
    }

    [Fact]
    public void StepsSlideAlongWallsAndNeverEnterAnything()
    {
        using var game = new TestGame();
        DrawRoom(game);
        var crate = PutCrate(game, new(4, 0, 0), new(1, 1, 1));
        var place = new Vector3(3, 0, -1.9f);
        place = Map.Slide(place, new(0.5f, 0, -1));
        Assert.True(Vector3.Distance(new(3.5f, 0, -2 + Radius), place) < 0.01);

        // Straight at the crate, even with a step as long as a hurried frame makes it.
        Assert.True(Map.Slide(new(3, 0, 0), new(2, 0, 0)).X < 3.3f);

        var random = new Random(5);
        for (var i = 0; i < 2000; i++)
        {
            place = Map.Slide(place, new Vector3(random.NextSingle() - 0.5f, 0, random.NextSingle() - 0.5f));
            Assert.InRange(place.X, Radius - 0.01f, 8 - Radius + 0.01f);
            Assert.True(Vector3.Distance(crate.ClosestPoint(place), place) > Radius - 0.02f);
        }
    }

    [Fact]
    public void FromAnywhereToAnywhereAWayKeepsClearOfEverything()
    {
        using var game = new TestGame();
        DrawRoom(game);
        var crate = PutCrate(game, new(4, 0, 0.5f), new(1, 1, 1));
        crate.Transform.LocalAngles = new(0, 30, 0);
        var post = game.Make("post").Add<CapsuleCollider>(c => c.BlocksWay = true);
        post.Transform.Position = new(6, 0, -1);
        var random = new Random(3);
        for (var i = 0; i < 300; i++)
        {
            Vector3 Anywhere() => Map.Nearest(new(random.NextSingle() * 10 - 1, 0, random.NextSingle() * 6 - 3));
            var here = Anywhere();
            Assert.True(Map.FindPath(here, Anywhere(), path));
            foreach (var corner in path)
            {
                for (var part = 0f; part <= 1; part += 0.1f)
                {
                    var point = Vector3.Lerp(here, corner, part);
                    Assert.True(Vector3.Distance(crate.ClosestPoint(point), point) > Radius - 0.02f);
                    Assert.True(Vector3.Distance(post.ClosestPoint(point), point) > Radius - 0.02f);
                }
                here = corner;
            }
        }
    }
}
