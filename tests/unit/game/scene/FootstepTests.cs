namespace Zyrel.Tests;

public sealed class FootstepTests : IDisposable
{
    private readonly TestPlayer player = new();
    private readonly FootprintCaster feet;

    public FootstepTests()
    {
        PutGround(0, "sand");
        feet = Game.Make("korrin").Add<FootprintCaster>(caster => caster.feetTransform = caster.Transform);
        feet.Transform.Position = new(0, 0.1f, 0);
        Game.Run();
    }

    private TestGame Game => player.Game;

    public void Dispose() => player.Dispose();

    private void PutGround(float x, string print)
    {
        var ground = Game.Make("ground");
        ground.Layer = "Ground";
        ground.Transform.Position = new(x, -0.5f, 0);
        ground.Add<BoxCollider>();
        ground.Add<FootstepTerrainTag>(tag => (tag.terrainTag, tag.footprintTag) = ("garden", print));
    }

    private SceneObject[] Prints => [.. FootprintPooler.Instance.Object.Children];

    [Fact]
    public void PrintsLieToTheRightAndToTheLeftOfTheWayInTurn()
    {
        feet.Transform.LocalAngles = new(0, 90, 0);
        feet.Footstep();
        feet.Footstep();
        // Whoever walks to the right has the right foot nearer to the viewer.
        Assert.Equal([-0.07f, 0.07f], Prints.Select(static print => MathF.Round(print.Transform.Position.Z, 3)));
        Assert.All(Prints, static print => Assert.Equal(0, print.Transform.Position.Y, 0.001));
    }

    [Fact]
    public void AFadedPrintIsUsedAgainAndNoOtherOne()
    {
        feet.Footstep();
        Game.RunSeconds(6);
        Assert.Equal(0.5f, Prints[0].GetBelow<Sheet>()!.Color.A, 0.02);
        feet.Footstep();
        Game.RunSeconds(6.2);
        Assert.Equal([false, true], Prints.Select(static print => print.Active));
        feet.Footstep();
        Assert.Equal(2, Prints.Length);
        Assert.Equal(1, Prints[0].GetBelow<Sheet>()!.Color.A);
    }

    [Fact]
    public void UnknownGroundGetsTheUsualPrintAndNoGroundNone()
    {
        feet.Transform.Position = new(20, 0.1f, 0);
        feet.Footstep();
        Assert.Empty(Prints);
        PutGround(20, "moon");
        feet.Footstep();
        Assert.Equal("wet", Assert.Single(Prints).Name);
        Assert.Empty(Game.Errors);
    }
}
