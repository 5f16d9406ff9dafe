namespace Zyrel.Tests;

public class AutoDialogueTests
{
    [Theory, InlineData(false), InlineData(true)]
    public void PeopleTalkAmongThemselvesWhileTheyAreOverheard(bool inAnotherList)
    {
        using var stage = new TestStage();
        var porch = stage.Game.Make("porch");
        porch.Transform.Position = new(3, 0, 0);
        var talk = new ActionZyrelTranscript { transcript = "<<auto\n>>korrin\nForty-one gulls.\n>>korrin\n[wait:9]Forty-two." };
        var other = stage.Game.Make("other").Add<ActionList>(list => (list.InBackground, list.Actions) = (true, [talk]));
        porch.Add<ActionList>(list => list.Actions = [inAnotherList ? new ActionCheckExecuteCount { Endings = [new() { Runs = other }] } : talk]);
        porch.Add<ZActionListTag>();
        porch.Add<BoxCollider>(area => area.IsTrigger = true);
        var area = porch.Add<TriggerAutoDialogue>();
        void Stand(float x)
        {
            stage.Korrin.Teleport(new(x, 0, 0));
            stage.Game.RunSeconds(0.5);
        }

        Stand(3);
        Assert.True(TestStage.Says("Forty-one gulls."));
        Assert.True(StateHandler.InGameplay);
        Stand(0);
        Assert.False(TestStage.Says("Forty-one gulls."));

        Stand(3);
        Assert.True(TestStage.Says("Forty-one gulls."));
        StateHandler.BeginCutscene(this);
        stage.Game.RunSeconds(0.5);
        Assert.False(TestStage.Says("Forty-one gulls."));
        Assert.Empty(ActionList.Running);
        StateHandler.EndCutscene(this);
        stage.Game.Run();

        Stand(0);
        area.DisableTrigger();
        Stand(3);
        Assert.False(TestStage.Says("Forty-one gulls."));
    }

    [Fact]
    public void ACutsceneThatComesOfItGoesOn()
    {
        using var stage = new TestStage();
        var scene = stage.Game.Make("scene").Add<ActionList>(list => list.Actions = [new ActionWait { Seconds = 9 }]);
        var porch = stage.Game.Make("porch").Add<ActionList>(list =>
            (list.InBackground, list.Actions) = (true, [new ActionCheckExecuteCount { Endings = [new() { Runs = scene }] }]));
        porch.Object.Add<ZActionListTag>();
        porch.Run();
        stage.Game.RunSeconds(0.5);
        Assert.True(scene.IsRunning);
    }
}
