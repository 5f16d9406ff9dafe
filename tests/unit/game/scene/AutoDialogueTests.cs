namespace Zyrel.Tests;

public class AutoDialogueTests
{
    [Fact]
    public void PeopleTalkAmongThemselvesWhileTheyAreOverheard()
    {
        using var stage = new TestStage();
        var porch = stage.Game.Make("porch");
        porch.Transform.Position = new(3, 0, 0);
        porch.Add<ActionList>(list => list.Actions = [new ActionZyrelTranscript { transcript = "<<auto\n>>korrin\nForty-one gulls.\n>>korrin\n[wait:9]Forty-two." }]);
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
}
