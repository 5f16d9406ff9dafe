namespace Zyrel.Tests;

public class ChaseTests
{
    [Fact]
    public void NobodyIsCaughtDuringATalk()
    {
        using var stage = new TestStage();
        var goat = stage.Game.Make("goat").Add<Character>();
        goat.Transform.Position = new(-3, 0, 0);
        var chase = stage.Game.Make("chase").Add<ActionList>(list => (list.InBackground, list.Actions) = (true, [new ActionChase { pursuer = goat }]));
        float Gap() => Vector3.Distance(goat.Transform.Position, stage.Korrin.Transform.Position);

        chase.Run();
        stage.Game.RunSeconds(0.3);
        StateHandler.BeginCutscene(this);
        stage.Game.RunSeconds(3);
        Assert.True(Gap() > 1.5f);
        var walk = goat.MoveToPoint(new(-4, 0, 0));
        stage.Game.RunSeconds(3);
        Assert.Equal(WalkEnd.Arrived, walk.End);
        StateHandler.EndCutscene(this);
        stage.Game.RunSeconds(3);
        Assert.False(chase.IsRunning);
        Assert.InRange(Gap(), 0.8f, 1);
    }

    [Fact]
    public void WhoeverRunsAwayIsNotCaughtFromAfar()
    {
        using var stage = new TestStage();
        var goat = stage.Game.Make("goat").Add<Character>(static goat => goat.WalkSpeed = 2.5f);
        goat.Transform.Position = new(-2.8f, 0, 0);
        var chase = stage.Game.Make("chase").Add<ActionList>(list => (list.InBackground, list.Actions) = (true, [new ActionChase { pursuer = goat }]));
        chase.Run();
        stage.Game.Input = new() { Held = default(KeySet).With(Key.D) };
        for (var frames = 0; chase.IsRunning && frames < 500; frames++) stage.Game.Run();
        Assert.InRange(Vector3.Distance(goat.Transform.Position, stage.Korrin.Transform.Position), 0.8f, 1);
    }
}
