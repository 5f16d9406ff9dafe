namespace Zyrel.Tests;

public class ParticleTests
{
    private static Particles Make(TestGame game, Action<Particles> configure) => game.Make("Rain").Add<Particles>(particles =>
    {
        particles.Sprite = Assets.Get<Sprite>("specks/drop");
        (particles.Rate, particles.Life, particles.Speed) = (50, new(1, 1), new(2, 2));
        (particles.Direction, particles.Spread, particles.PointsAhead) = (270, 0, true);
        configure(particles);
    });

    [Fact]
    public void TheyComeFallAndGo()
    {
        using var game = new TestGame();
        var rain = Make(game, static rain => (rain.Burst, rain.Area) = (3, new(4, 0)));
        Assert.Equal(3, rain.Count);
        game.RunSeconds(3);
        Assert.InRange(rain.Count, 48, 52);

        rain.Sprite!.Finish();
        var corners = rain.Mesh.Vertices.ToArray();
        Assert.InRange(corners.Min(corner => corner.Position.Y), -2.2f, -1.8f);
        Assert.InRange(corners.Max(corner => corner.Position.X), 1.2f, 2.1f);
        rain.Pause();
        game.RunSeconds(2);
        Assert.Equal(corners[0].Position, rain.Mesh.Vertices[0].Position);
        rain.Play();
        Assert.InRange(rain.Count, 48, 52);
        rain.Stop();
        game.RunSeconds(0.5);
        Assert.InRange(rain.Count, 20, 30);
        game.RunSeconds(0.6);
        Assert.Equal(0, rain.Count);
        rain.Play();
        Assert.Equal(3, rain.Count);
    }

    [Fact]
    public void PrewarmedRainFallsAtOnceAndAllocatesNothing()
    {
        using var game = new TestGame();
        var rain = Make(game, static rain => rain.IsPrewarmed = true);
        Assert.InRange(rain.Count, 45, 52);
        rain.Sprite!.Finish();
        void Go(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                game.Run();
                _ = rain.Mesh;
            }
        }
        Go(100);
        Garbage.ExpectNone(() => Go(100));
    }
}
