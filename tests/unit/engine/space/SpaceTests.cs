namespace Zyrel.Tests;

public class SpaceTests
{
    /// <summary>Writes down what it meets.</summary>
    private sealed class Guest : Component
    {
        public List<string> Lines = [];
        public Action? Entered;

        protected override void OnTriggerEnter(Collider other)
        {
            Lines.Add($"enter {other.Object.Name}");
            Entered?.Invoke();
        }

        protected override void OnTriggerStay(Collider other) => Lines.Add("stay");
        protected override void OnTriggerExit(Collider other) => Lines.Add($"exit {other.Object.Name}");
        protected override void OnContactEnter(Collider other) => Lines.Add($"bump {other.Object.Name}");
        protected override void OnContactExit(Collider other) => Lines.Add($"part {other.Object.Name}");

        public List<string> Take()
        {
            List<string> taken = [.. Lines.Where(line => line != "stay")];
            Lines.Clear();
            return taken;
        }
    }

    private static readonly Ray Right = new(default, Vector3.UnitX);

    private static T Put<T>(TestGame game, string name, Vector3 place, Action<T>? configure = null) where T : Collider, new()
    {
        var thing = game.Make(name);
        thing.Transform.Position = place;
        return thing.Add(configure);
    }

    private static Guest PutGuest(TestGame game, Vector3 place) =>
        Put<CapsuleCollider>(game, "guest", place, c => (c.Center, c.IsMover) = (new(0, 1, 0), true)).Object.Add<Guest>();

    [Fact]
    public void EveryShapeAnswersNearAndRay()
    {
        using var game = new TestGame();
        Put<BoxCollider>(game, "box", new(0, 0, 0), c => c.Size = new(2, 1, 1));
        Put<SphereCollider>(game, "ball", new(4, 0, 0), c => c.Radius = 1);
        Put<CapsuleCollider>(game, "post", new(8, 0, 0), c => c.Radius = 1);
        // An L: the corner at 13,1 is open.
        Put<PolygonCollider>(game, "bay", new(12, -1, 0),
            c => c.Outline = [new(0, 0), new(2, 0), new(2, 0.5f), new(0.5f, 0.5f), new(0.5f, 2), new(0, 2)]);

        foreach (var (name, x, reach) in new[] { ("box", -1.5f, 0.5f), ("ball", 2.5f, 0.5f), ("post", 6.5f, 0.5f), ("bay", 11f, 1f) })
        {
            var from = new Vector3(x, 0, 0.25f);
            Assert.Empty(Space.Near(from, reach * 0.9f));
            Assert.Equal(name, Assert.Single(Space.Near(from, reach * 1.2f)).Object.Name);
            var hit = Space.Hit(new(from, Vector3.UnitX), 2)!.Value;
            Assert.Equal(name, hit.Collider.Object.Name);
            Assert.InRange(hit.Distance, reach - 0.001f, reach + 0.1f);
            Assert.True(hit.Normal.X < -0.9f);
        }
        Assert.Empty(Space.Near(new(13.5f, 0, 1.5f), 0.9f));
        var inside = new Vector3(0.3f, 0.2f, 0.1f);
        Assert.Equal(inside, Space.All[0].ClosestPoint(inside));
        Assert.True(Vector3.Distance(new(1, 0.2f, 0.1f), Space.All[0].ClosestPoint(new(7, 0.2f, 0.1f))) < 1e-4);
    }

    /// <summary>Else a press and its release would be for two things.</summary>
    [Theory]
    [InlineData(1.2f, 1, "helm")]
    [InlineData(1.38f, 0.35f, "helm")]
    [InlineData(1, 1, "horn")]
    public void OfTwoThingsInOnePlaneTheSmallerIsMetHoweverTheyRock(float width, float height, string met)
    {
        using var game = new TestGame();
        var boat = game.Make("boat");
        var (horn, helm) = (Put<BoxCollider>(game, "horn", new(0.3f, 0.4f, 0), box => box.Size = new(width, height, 1)), Put<BoxCollider>(game, "helm", new(-0.2f, 0.1f, 0)));
        foreach (var thing in (BoxCollider[])[horn, helm]) thing.Object.SetParent(boat);
        for (var time = 0; time < 200; time++)
        {
            boat.Transform.LocalAngles = new(0, 0, 4 * MathF.Sin(time * 0.1f));
            boat.Transform.Position = new(0, 0.1f * MathF.Cos(time * 0.13f), 0);
            game.Run();
            Assert.Equal(met, Space.Hit(new(new(0.07f, 0.2f, -6.25f), Vector3.Normalize(new(0.01f, 0.02f, 1))))?.Collider.Object.Name);
        }
    }

    [Fact]
    public void QuestionsRespectBuffersLayersLengthAndExceptions()
    {
        using var game = new TestGame();
        var near = Put<SphereCollider>(game, "near", new(2, 0, 0));
        var far = Put<SphereCollider>(game, "far", new(4, 0, 0), c => c.IsTrigger = true);
        far.Object.Layer = "People";

        Assert.Same(near, Space.Hit(Right)?.Collider);
        Assert.Same(far, Space.Hit(Right, layers: Layers.Mask("People"))?.Collider);
        Assert.Same(far, Space.Hit(Right, takes: static c => c.Object.Name != "near")?.Collider);
        Assert.Null(Space.Hit(Right, length: 1.4f));
        Assert.Equal(2, Space.Hits(Right, 10, new RayHit[4]));
        Assert.Equal(1, Space.Hits(Right, 10, new RayHit[1]));
        Assert.Equal(1, Space.Near(default, 10, new Collider[1]));

        near.Object.Active = false;
        far.Object.Destroy();
        Assert.Empty(Space.Near(default, 10));
    }

    [Fact]
    public void AVolumeTellsWhoComesAndGoes()
    {
        using var game = new TestGame();
        var volume = Put<BoxCollider>(game, "porch", default, c => c.IsTrigger = true);
        Put<BoxCollider>(game, "floor", default);
        var guest = PutGuest(game, new(-5, 0, 0));
        var place = guest.Transform;
        game.Run(2);
        Assert.Empty(guest.Take());

        place.Position = default;
        game.Run(3);
        Assert.Contains("stay", guest.Lines);
        Assert.Equal(["enter porch", "bump floor"], guest.Take());

        volume.Enabled = false;
        game.Run(2);
        Assert.Equal(["exit porch"], guest.Take());
        volume.Enabled = true;
        game.Run(2);
        volume.IsTrigger = false;
        game.Run(2);
        Assert.Equal(["enter porch", "exit porch", "bump porch"], guest.Take());

        volume.Object.Destroy();
        game.Run(2);
        Assert.Equal(["part porch"], guest.Take());
        place.Position = new(50, 0, 0);
        game.Run(2);
        Assert.Equal(["part floor"], guest.Take());
    }

    [Fact]
    public void WhatIsSwitchedOffByTheFirstMeetingIsNeverMet()
    {
        using var game = new TestGame();
        var trap = Put<BoxCollider>(game, "trap", default, c => c.IsTrigger = true);
        var bait = Put<BoxCollider>(game, "bait", default, c => c.IsTrigger = true);
        var guest = PutGuest(game, default);
        guest.Entered = () => (trap.Object.Active, bait.Object.Active) = (false, false);
        game.Run(3);
        Assert.Equal(["enter trap", "exit trap"], guest.Take());
        Assert.Empty(game.Errors);
    }
}
