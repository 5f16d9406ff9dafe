namespace Zyrel.Tests;

public class ChaseTests
{
    /// <summary>A goat to the left of Korrin, and the list that lets it give chase.</summary>
    private static (Character Goat, ActionList Chase) MakeGoat(TestStage stage, float x)
    {
        var goat = stage.Game.Make("goat");
        goat.Transform.Position = new(x, 0, 0);
        var character = goat.Add<Character>(static goat => goat.WalkSpeed = 2.5f);
        return (character, stage.Game.Make("chase").Add<ActionList>(list =>
        {
            list.InBackground = true;
            list.Actions.Add(new ActionChase { pursuer = character });
        }));
    }

    private static float Gap(Character goat, TestStage stage) => Vector3.Distance(goat.Transform.Position, stage.Korrin.Transform.Position);

    [Fact]
    public void WhoeverRunsAwayIsCaughtInTheEnd()
    {
        using var stage = new TestStage();
        var (goat, chase) = MakeGoat(stage, -4);
        chase.Run();
        stage.Korrin.MoveToPoint(new(5, 0, 0));
        stage.Game.RunSeconds(1.5);
        Assert.True(chase.IsRunning);
        stage.Game.RunSeconds(10);
        Assert.False(chase.IsRunning);
        Assert.False(goat.IsMovingAlongPath);
        Assert.InRange(Gap(goat, stage), 0.8f, 1);
    }

    [Fact]
    public void NobodyIsCaughtDuringATalk()
    {
        using var stage = new TestStage();
        var (goat, chase) = MakeGoat(stage, -3);
        chase.Run();
        stage.Game.RunSeconds(0.3);
        StateHandler.BeginCutscene(this);
        stage.Game.RunSeconds(3);
        Assert.True(Gap(goat, stage) > 1.5f);
        StateHandler.EndCutscene(this);
        stage.Game.RunSeconds(3);
        Assert.False(chase.IsRunning);
        Assert.InRange(Gap(goat, stage), 0.8f, 1);
    }

    [Fact]
    public void WhoeverIsNearEnoughDoesNotMove()
    {
        using var stage = new TestStage();
        var (goat, chase) = MakeGoat(stage, -0.9f);
        chase.Run();
        stage.Game.Run(3);
        Assert.False(chase.IsRunning);
        Assert.Equal(-0.9f, goat.Transform.Position.X);
    }
}
