namespace Zyrel.Tests;

public sealed class VolumeTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly Character korrin;

    public VolumeTests() => korrin = game.Make("korrin").Add<Character>(korrin => korrin.IsPlayer = true);

    public void Dispose()
    {
        Assert.Empty(game.Errors);
        game.Dispose();
    }

    private void Stand(float x)
    {
        korrin.Teleport(new(x, 0, 0));
        game.Run(4);
    }

    private SceneObject PutVolume(string name, float x)
    {
        var volume = game.Make(name);
        volume.Transform.Position = new(x, 1, 0);
        volume.Add<BoxCollider>(box => box.IsTrigger = true);
        return volume;
    }

    private ActionList MakeList(float seconds) => game.Make("list").Add<ActionList>(list =>
        (list.InBackground, list.Actions, list.Parameters) = (true, [new ActionWait { Seconds = seconds }], [new()]));

    [Fact]
    public void AListRunsOnceWhileItRunsAndEndsOnTheWayOut()
    {
        var list = MakeList(100);
        var volume = PutVolume("porch", 3).Add<TriggerFrameworkActionList>(volume =>
            (volume.actionList, volume.stopActionListWhenLeavingTrigger, volume.writeFirstActionParam) = (list, true, true));
        Stand(3);
        Assert.True(list.IsRunning);
        Assert.Same(volume.Object, list.Parameters[0].Object);
        volume.TriggerActionList();
        Assert.Equal(1, volume.triggeredTime);
        Stand(0);
        Assert.False(list.IsRunning);

        volume.triggerOnlyOnce = true;
        Stand(3);
        Assert.False(list.IsRunning);
    }

    [Theory]
    [InlineData(TriggerFrameworkActionList.TriggerReaction.OnlyDuringGameplay, true, false)]
    [InlineData(TriggerFrameworkActionList.TriggerReaction.OnlyDuringCutscenes, false, true)]
    [InlineData(TriggerFrameworkActionList.TriggerReaction.Both, true, true)]
    public void AVolumeKnowsWhenItIsMeant(TriggerFrameworkActionList.TriggerReaction reaction, bool inPlay, bool inCutscene)
    {
        var list = MakeList(0);
        var volume = PutVolume("porch", 3).Add<TriggerFrameworkActionList>(volume => (volume.actionList, volume.triggerReacts) = (list, reaction));
        Stand(3);
        Assert.Equal(inPlay ? 1 : 0, volume.triggeredTime);
        Stand(0);
        StateHandler.BeginCutscene(this);
        Stand(3);
        StateHandler.EndCutscene(this);
        Assert.Equal((inPlay ? 1 : 0) + (inCutscene ? 1 : 0), volume.triggeredTime);
    }

    [Fact]
    public void WhoWasNearStaysSoUntilWellAway()
    {
        using var papers = new Papers().Write("art/animators/sleeper.json", """{ "parameters": { "sleep": false }, "states": { "lie": {} } }""");
        var near = game.Make("lamp").Add<TriggerAnimatorInRange>(lamp => (lamp.aniBoolInRange, lamp.refreshTimeInterval) = ("sleep", 0.1f));
        var animator = korrin.Object.Add<Animator>(animator => animator.Machine = Assets.Get<StateMachine>("sleeper"));
        foreach (var (distance, expected) in ((float, bool)[])[(2.5f, false), (1.9f, true), (2.5f, true), (4, false), (1, true)])
        {
            korrin.Teleport(new(distance, 0, 0));
            game.RunSeconds(0.3);
            Assert.Equal(expected, animator.GetBool("sleep"));
        }
        near.DisableTrigger();
        Assert.False(animator.GetBool("sleep"));
    }

    [Fact]
    public void ACrateThatIsRunIntoSlidesAwayAndComesToRest()
    {
        game.Make("floor").Add<WalkableArea>(area => area.Outline = [new(-4, -1), new(4, -1), new(4, 1), new(-4, 1)]);
        var crate = game.Make("crate");
        crate.Transform.Position = new(1, 0, 0);
        var box = crate.Add<BoxCollider>(box => (box.IsTrigger, box.IsMover) = (true, true));
        var body = crate.Add<LooseBody>();
        var bumps = 0;
        crate.Add<ColliderTriggerEngineEvent>(relay =>
        {
            (relay.pushTriggerRigidbody, relay.pushForce) = (true, 3);
            relay.onCollisionEnterEvent.Add(() => bumps++);
        });
        game.Run(3);
        Assert.True(body.IsAsleep || body.Velocity == Vector3.Zero);
        korrin.Teleport(new(0.4f, 0, 0));
        game.Run(4);
        Assert.Equal(1, bumps);
        Assert.False(box.IsTrigger);
        Assert.False(body.IsAsleep);
        game.RunSeconds(10);
        Assert.True(body.IsAsleep);
        Assert.True(box.IsTrigger);
        Assert.InRange(crate.Transform.Position.X, 1.5f, 3.8f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AVolumeNoticesWhatIsPushedIntoIt(bool hasCollider)
    {
        var volume = PutVolume("slip", 3).Add<TriggerFrameworkActionList>(volume =>
            (volume.actionList, volume.filterTarget) = (MakeList(0), TriggerFrameworkActionList.TriggerFilter.AnySceneObject));
        var barrel = game.Make("barrel");
        barrel.Transform.Position = new(1, 1, 0);
        if (hasCollider) barrel.Add<BoxCollider>();
        var body = barrel.Add<LooseBody>();
        game.Run(3);
        Assert.Equal(0, volume.triggeredTime);
        body.Velocity = new(4, 0, 0);
        game.RunSeconds(1);
        Assert.Equal(1, volume.triggeredTime);
    }

    [Fact]
    public void WhatDriftsOutComesBack()
    {
        var buoy = game.Make("buoy");
        buoy.Add<SphereCollider>();
        buoy.Add<LooseBody>(body => (body.Floats, body.Drag) = (true, 0));
        buoy.Add<AutoMoveObject>(drift => drift.moveSpeed = new(2, 0, 0));
        PutVolume("border", 5).Add<SceneBorder>();
        game.RunSeconds(1);
        Assert.InRange(buoy.Transform.Position.X, 1.8f, 2.2f);
        game.RunSeconds(1.8);
        Assert.InRange(buoy.Transform.Position.X, 0, 2);

        var leaf = game.Make("leaf").Add<AutoMoveObject>(drift => (drift.moveSpeed, drift.resetTimeInterval) = (new(1, 0, 0), 2));
        game.RunSeconds(1.9);
        Assert.InRange(leaf.Transform.Position.X, 1.8f, 2);
        game.RunSeconds(0.3);
        Assert.InRange(leaf.Transform.Position.X, 0, 0.3f);
    }

    [Fact]
    public void AFrightenedHenRunsAndStaysOnTheFloor()
    {
        game.Make("floor").Add<WalkableArea>(area => area.Outline = [new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)]);
        var hen = game.Make("hen");
        hen.Transform.Position = new(0.5f, 0, 0.5f);
        hen.Add<SphereCollider>(ball => ball.IsTrigger = true);
        var runner = hen.Add<Runner>();
        hen.Add<ColliderTriggerEngineEvent>(relay =>
        {
            relay.fleeViaNavMeshAgent = true;
            relay.onCollisionEnterEvent.Add(static () => { });
        });
        game.Run(3);
        korrin.Teleport(new(0.5f, 0, 0.4f));
        game.Run(3);
        Assert.True(runner.IsRunning);
        game.RunSeconds(3);
        Assert.False(runner.IsRunning);
        Assert.True(Vector3.Distance(hen.Transform.Position, new(0.5f, 0, 0.5f)) > 0.1f);
        Assert.InRange(hen.Transform.Position.X, -1, 1);
        Assert.InRange(hen.Transform.Position.Z, -1, 1);
    }

    /// <summary>Nobody can leave one that stands still.</summary>
    [Fact]
    public void AFilmBeginsAnewWheneverItIsShown()
    {
        var film = game.Make("film");
        var player = film.Add<VideoPlayer>();
        film.Add<VideoPlayerTrigger>(trigger => trigger.player = player);
        player.Stop();
        film.Active = false;
        Assert.True(PlayerCursor.IsShown);
        film.Active = true;
        Assert.True(player.IsPlaying);
    }
}
