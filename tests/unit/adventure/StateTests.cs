namespace Zyrel.Tests;

public class StateTests
{
    [Fact]
    public void CutscenesNestAndPlayGoesOnInTheNextFrame()
    {
        using var game = new TestGame();
        var changes = new List<string>();
        void Enter(GameState state) => changes.Add($"in {state}");
        void Leave(GameState state) => changes.Add($"out {state}");
        StateHandler.Entered += Enter;
        StateHandler.Left += Leave;

        var (list, tip) = (new object(), new object());
        StateHandler.BeginCutscene(list);
        StateHandler.BeginCutscene(tip);
        StateHandler.ShowsOptions = true;
        Assert.Equal(GameState.DialogOptions, StateHandler.State);
        StateHandler.ShowsOptions = false;
        StateHandler.EndCutscene(tip);
        StateHandler.EndCutscene(tip);
        Assert.Equal(GameState.Cutscene, StateHandler.State);
        StateHandler.EndCutscene(list);
        Assert.False(StateHandler.InGameplay);
        game.Run();
        Assert.True(StateHandler.InGameplay);
        Assert.Equal(
            ["out Normal", "in Cutscene", "out Cutscene", "in DialogOptions", "out DialogOptions", "in Cutscene", "out Cutscene", "in Normal"],
            changes);

        // One cutscene right after another is no return to play.
        changes.Clear();
        StateHandler.BeginCutscene(list);
        StateHandler.EndCutscene(list);
        StateHandler.BeginCutscene(tip);
        game.Run();
        Assert.Equal(["out Normal", "in Cutscene"], changes);

        StateHandler.Stop(list);
        StateHandler.Stop(tip);
        StateHandler.Resume(tip);
        Assert.False(StateHandler.MovementIsOn);
        game.OpenScene("next");
        game.Run();
        Assert.True(StateHandler.InGameplay && StateHandler.MovementIsOn);
        StateHandler.Entered -= Enter;
        StateHandler.Left -= Leave;
    }
}
