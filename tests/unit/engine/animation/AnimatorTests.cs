using System.Collections;

namespace Zyrel.Tests;

public class AnimatorTests
{
    private const string Door = """
        {
          "parameters": { "open": false, "knock": "trigger", "wind": 0 },
          "clips": {
            "Rest": { "loops": true, "keys": [ { "at": 0, "Lamp.oil": 0 }, { "at": 1, "Lamp.oil": 1, "ease": "linear" }, { "at": 2, "Lamp.oil": 0, "ease": "linear" } ] },
            "Swing": { "ease": "linear", "keys": [
              { "at": 0, "Leaf.place.angle": 0, "Bell.active": false, "Leaf.Lamp.flame": [0, 0, 0] },
              { "at": 0.5, "call": "#Leaf.Light" },
              { "at": 1, "Leaf.place.angle": 90, "Bell.active": true, "Leaf.Lamp.flame": [0, 2, 0] } ] },
          },
          "states": {
            "Rest": { "to": [ { "state": "Open", "when": "open, wind < 5" }, { "state": "Shake", "when": "knock" } ] },
            "Open": { "clip": "Swing", "to": [ { "state": "Close", "when": "!open" } ] },
            "Close": { "clip": "Swing", "speed": -2, "to": [ { "state": "Rest", "after": 1 } ], "behaviours": [ { "Tally": {} } ] },
            "Shake": { "to": [ { "state": "Rest" } ] },
          },
        }
        """;

    private static Animator MakeDoor(TestGame game, string machine)
    {
        var door = game.Make("Door");
        door.Add<Lamp>();
        new SceneObject("Leaf", door).Add<Lamp>();
        _ = new SceneObject("Bell", door);
        return door.Add<Animator>(animator => animator.Machine = Assets.Get<StateMachine>(machine));
    }

    [Fact]
    public void StatesFollowParametersAndClipsMoveWhatTheyName()
    {
        using var papers = new Papers().Write("art/animators/barn-door.json", Door);
        using var game = new TestGame();
        var animator = MakeDoor(game, "barn-door");
        var (leaf, bell) = (animator.Object.Find("Leaf")!, animator.Object.Find("Bell")!);
        Assert.Empty(game.Errors);
        game.RunSeconds(0.5);
        Assert.Equal(0.5f, animator.Get<Lamp>()!.Oil, 0.03f);

        animator.SetBool("open", true);
        animator.SetFloat("wind", 7);
        game.Run();
        Assert.Equal("Rest", animator.State);
        animator.SetFloat("wind", 0);
        game.Run();
        Assert.Equal(("Open", 1f), (animator.State, animator.Length));
        Assert.False(bell.Active);
        game.RunSeconds(0.4);
        Assert.False(leaf.Get<Lamp>()!.Lit);
        game.RunSeconds(0.7);
        Assert.Equal((90f, 2f, true, true), (leaf.Transform.Angle, leaf.Get<Lamp>()!.Flame.Y, leaf.Get<Lamp>()!.Lit, bell.Active));

        leaf.Transform.Angle = 45;
        game.Run(3);
        Assert.Equal(45, leaf.Transform.Angle);

        Tally.Told.Clear();
        animator.SetBool("open", false);
        game.RunSeconds(0.25);
        Assert.Equal("Close", animator.State);
        Assert.InRange(leaf.Transform.Angle, 30, 60);
        game.RunSeconds(0.4);
        Assert.Equal(("Rest", 0f), (animator.State, leaf.Transform.Angle));
        Assert.Equal(["in", "on", "out"], Tally.Told.Distinct());
    }

    [Fact]
    public void ATriggerIsUsedOnceAndWorksInTheFrameOfWaking()
    {
        using var papers = new Papers().Write("art/animators/bell.json", Door);
        using var game = new TestGame();
        var animator = MakeDoor(game, "bell");
        animator.Object.Active = false;
        game.Run();
        animator.Object.Active = true;
        animator.SetTrigger("knock");
        game.Run();
        Assert.Equal("Shake", animator.State);
        game.Run(3);
        Assert.Equal("Rest", animator.State);
    }

    [Fact]
    public void WhatWakesInTheMiddleOfAFrameIsPosedBeforeItIsSeen()
    {
        using var papers = new Papers().Write("art/animators/driftwood.json", """{ "clips": { "come": { "keys": [{ "at": 0, "Mast.place.angle": 30 }] } }, "states": { "come": {} } }""");
        using var game = new TestGame();
        var wood = game.Make("Wood");
        wood.Active = false;
        var mast = new SceneObject("Mast", wood);
        mast.Add<Painted>();
        wood.Add<Animator>(animator => animator.Machine = Assets.Get<StateMachine>("driftwood"));
        game.Make("Sea").Add<Lamp>().Start(Bring());
        game.Run();
        Assert.Equal((true, 30f), (wood.Active, mast.Transform.Angle));

        IEnumerator Bring()
        {
            yield return null;
            wood.Active = true;
        }
    }

    [Fact]
    public void PosedByHandItGoesEitherWayAndCallsWhatItPasses()
    {
        using var papers = new Papers().Write("art/animators/lid.json", Door);
        using var game = new TestGame();
        var animator = MakeDoor(game, "lid");
        var leaf = animator.Object.Find("Leaf")!;
        animator.Speed = 0;
        animator.SetBool("open", true);
        animator.Play("Open", 0.4f);
        Assert.Equal(36, leaf.Transform.Angle, 0.01f);
        Assert.False(leaf.Get<Lamp>()!.Lit);
        animator.Play("Open", 0.6f);
        Assert.True(leaf.Get<Lamp>()!.Lit);
        leaf.Get<Lamp>()!.Lit = false;
        animator.Play("Open", 0.2f);
        Assert.Equal((18f, true), (MathF.Round(leaf.Transform.Angle, 3), leaf.Get<Lamp>()!.Lit));
        game.RunSeconds(1);
        Assert.Equal(0.2f, animator.Time, 0.001f);

        animator.Speed = 1;
        game.RunSeconds(2);
        Assert.Equal(90, leaf.Transform.Angle);
        animator.Speed = -1;
        game.RunSeconds(0.5);
        Assert.Equal(45, leaf.Transform.Angle, 2f);
        game.RunSeconds(1);
        Assert.Equal(0, leaf.Transform.Angle);
    }

    [Fact]
    public void AStateMayLetAFigurePlay()
    {
        using var papers = new Papers()
            .Write("art/figures/reed.svg", """<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9" viewBox="0 0 9 9"/>""")
            .Write("art/figures/reed.json", """{ "bones": { "stalk": {} }, "clips": { "bow": { "poses": [ { "at": 3, "stalk": -30 } ] } } }""")
            .Write("art/animators/reed.json", """{ "parameters": { "wind": false }, "states": { "Calm": { "to": [ { "state": "Bow", "when": "wind" } ] }, "Bow": { "figure": "bow" } } }""");
        using var game = new TestGame();
        var reed = game.Make("Reed");
        var figure = reed.Add<Figure>(figure => figure.Art = Assets.Get<FigureArt>("reed"));
        var animator = reed.Add<Animator>(animator => animator.Machine = Assets.Get<StateMachine>("reed"));
        game.Run();
        animator.SetBool("wind", true);
        game.RunSeconds(0.5);
        Assert.Equal(-30, figure.Puppet.Skeleton.FindBone("stalk")!.Angle, 0.01f);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void WhatIsMissingIsSaidOnceAndHarmless()
    {
        using var papers = new Papers().Write("art/animators/old.json", Door.Replace("Bell.active", "Gong.active"));
        using var game = new TestGame();
        var animator = MakeDoor(game, "old");
        for (var i = 0; i < 3; i++)
        {
            animator.SetTrigger("sneeze");
            animator.Play("Fly");
            animator.Play("Open", 0.5f);
        }
        game.Make("Plain").Add<Animator>().SetBool("open", true);
        Assert.Equal(3, game.Errors.Count());
    }

    [Fact]
    public void NothingIsAllocatedWhilePlaying()
    {
        using var papers = new Papers().Write("art/animators/calm.json", Door);
        using var game = new TestGame();
        MakeDoor(game, "calm");
        game.Run(200);
        Garbage.ExpectNone(() => game.Run(200));
    }
}

/// <summary>Puts itself where it was drawn, as a sheet does.</summary>
public sealed class Painted : Component
{
    protected override void OnCreate() => Transform.Angle = 5;
}

/// <summary>Writes down what happens to the state it belongs to.</summary>
public sealed class Tally : StateBehaviour
{
    public static readonly List<string> Told = [];

    public override void OnEnter(Animator animator) => Told.Add("in");
    public override void OnUpdate(Animator animator) => Told.Add("on");
    public override void OnExit(Animator animator) => Told.Add("out");
}
