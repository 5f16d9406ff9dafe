namespace Zyrel.Tests;

public class CompanionTests
{
    /// <summary>Quarl uses something in a room of 8, and Dunvey keeps out of its way.</summary>
    [Theory]
    [InlineData(-3, 1, -0.9f)] // He comes from the left, and so does she.
    [InlineData(3, 1, 2.9f)]
    [InlineData(-1, -3.9f, -2)]
    [InlineData(-3.6f, -2.8f, -2.6f)] // No room behind him.
    public void ACompanionKeepsBehindWhereverThereIsRoom(float quarlAt, float thingAt, float dunveyEnds)
    {
        using var game = new TestGame();
        game.Make("floor").Add<WalkableArea>(area => area.Outline = [new(-4, -0.8f), new(4, -0.8f), new(4, 1.6f), new(-4, 1.6f)]);
        var quarl = game.Make("quarl");
        quarl.Transform.Position = new(quarlAt, 0, 0);
        quarl.Add<Character>(c => c.IsPlayer = true);
        var dunvey = game.Make("dunvey").Add<Character>();
        dunvey.Object.Add<Companion>();
        var thing = game.Make("cabinet").Add<Hotspot>(hotspot => hotspot.Uses = [new()]);
        thing.Transform.Position = new(thingAt, 0, 0);
        game.RunSeconds(2);

        thing.RunUse();
        game.RunSeconds(5);
        Assert.Equal(dunveyEnds, dunvey.Transform.Position.X, 0.5f);
    }
}
