namespace Zyrel.Tests;

public class BridgeTests
{
    [Fact]
    public void AnExplanationHoldsACutsceneUntilItWasRead()
    {
        using var stage = new TestStage();
        var hook = stage.Put("hook", 0);
        ActionList Explain(bool inBackground) => stage.Game.Make("list").Add<ActionList>(list =>
            (list.InBackground, list.Actions) = (inBackground, [new ActionShowObjectInfoTip { targetObject = hook.Object, infoTip = "It is for emergencies." }]));

        var list = Explain(inBackground: false);
        list.Run();
        stage.Hit(Key.Space);
        stage.Game.RunSeconds(5);
        Assert.True(TestStage.Says("It is for emergencies.") && list.IsRunning);
        hook.Transform.Position = new(9, 0, 1);
        stage.Game.Run();
        Assert.True(Scenes.Find<SceneObjectInfoTip>()!.Object.Rect!.ScreenArea.Max.X < Screen.Width, "it can be read wherever the thing is");
        stage.Hit(Key.Space);
        stage.Game.RunSeconds(1);
        Assert.False(TestStage.Says("It is for emergencies.") || list.IsRunning);
        Assert.True(StateHandler.InGameplay);
        Assert.Empty(stage.Take());

        list = Explain(inBackground: false);
        list.Run();
        stage.Game.RunSeconds(1);
        list.Kill();
        stage.Game.RunSeconds(1);
        Assert.False(TestStage.Says("It is for emergencies."));

        list = Explain(inBackground: true);
        list.Run();
        stage.Game.RunSeconds(2);
        Assert.True(TestStage.Says("It is for emergencies.") && !list.IsRunning && StateHandler.InGameplay);
        stage.Game.RunSeconds(2);
        Assert.False(TestStage.Says("It is for emergencies."));
    }

    [Fact]
    public void ASceneKnowsWhenSomebodySetsOutToUseSomething()
    {
        using var stage = new TestStage();
        var bridge = FrameworkEventHandler.Instance!;
        var barrel = stage.Put("barrel", 3, action: PlayerAction.WalkThere);
        stage.Click(barrel);
        Assert.True(bridge.hotspotHandler.IsPreHotspotInteract);
        stage.Game.RunSeconds(4);
        Assert.False(bridge.hotspotHandler.IsPreHotspotInteract);
        Assert.Equal(["use barrel"], stage.Take());

        stage.Korrin.Teleport(default);
        stage.Click(barrel);
        bridge.Enabled = false;
        bridge.Enabled = true;
        Assert.False(bridge.hotspotHandler.IsPreHotspotInteract);

        // In a cutscene somebody may set out for a door.
        StateHandler.BeginCutscene(this);
        bridge.hotspotHandler.MarkPreHotspotInteract();
        StateHandler.EndCutscene(this);
        stage.Game.Run();
        Assert.False(bridge.hotspotHandler.IsPreHotspotInteract);
    }

    [Fact]
    public void FastForwardEndsWithPlayAndSystemsStopTogether()
    {
        using var stage = new TestStage();
        StateHandler.BeginCutscene(this);
        ZyrelTimeCenter.SetRuntimeFFAvailable(true, refreshIndicator: false);
        FrameworkEventHandler.SetFrameworkSystem(false);
        Assert.True(FrameworkEventHandler.IsFrameworkSystemPaused && !StateHandler.PlayerIsOn);
        StateHandler.EndCutscene(this);
        stage.Game.Run();
        Assert.False(ZyrelTimeCenter.IsRuntimeFFAvailable());
        var hook = stage.Put("hook", 0);
        stage.Click(hook);
        Assert.Empty(stage.Take());
        FrameworkEventHandler.SetFrameworkSystem(true);
        stage.Click(hook);
        Assert.Equal(["use hook"], stage.Take());
    }
}
