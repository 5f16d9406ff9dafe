namespace Zyrel.Tests;

public class HotspotUseTests
{
    private static readonly InventoryItem oar = new() { Id = 1, Label = "oar" };

    [Fact]
    public void TheMouseFindsWhatCanBeUsedNow()
    {
        using var stage = new TestStage();
        var hook = stage.Put("hook", 0);
        void Expect(Hotspot? found, string why)
        {
            stage.Point(hook);
            Assert.True(Hotspot.Active == found, why);
        }
        Expect(hook, "in plain sight");

        var wall = stage.Game.Make("wall").Add<BoxCollider>();
        wall.Transform.Position = new(0, 1.6f, 0.5f);
        Expect(null, "behind a wall");
        wall.IsTrigger = true;
        Expect(hook, "behind a volume that one can walk into");

        hook.TurnOff();
        Expect(null, "switched off");
        hook.TurnOn();

        hook.Boundary = stage.Game.Make("bay").Add<BoxCollider>(bay => (bay.IsTrigger, bay.Center) = (true, new(9, 1, 0)));
        Expect(null, "the player stands outside of its boundary");
        hook.Boundary = null;

        stage.System.GetHotspotFilter(autoCreate: true)!.SetFilter("+", ZyrelHotspotFilter.FilterMode.Allowlist);
        Expect(null, "a talk allows nothing");
        stage.System.GetHotspotFilter(autoCreate: true)!.SetFilter("", ZyrelHotspotFilter.FilterMode.Denylist);

        StateHandler.BeginCutscene(this);
        Expect(null, "a cutscene runs");
        StateHandler.EndCutscene(this);
        stage.Game.Run();
        Expect(hook, "play goes on");
    }

    [Fact]
    public void AClickCountsOnlyWhereItBegan()
    {
        using var stage = new TestStage();
        var (hook, chart) = (stage.Put("hook", -1), stage.Put("chart", 1));
        stage.Click(hook);
        Assert.Equal(["use hook"], stage.Take());
        stage.Press(hook);
        stage.Point(chart);
        stage.Release(chart);
        Assert.Empty(stage.Take());
    }

    [Fact]
    public void KeysUseTheNearestThingInReach()
    {
        using var stage = new TestStage();
        var hook = stage.Put("hook", 1.5f);
        stage.Put("chart", -1);
        var barrel = stage.Put("barrel", 3);
        stage.Hit(Key.Space);
        Assert.Equal(["use chart"], stage.Take());
        // Who has clicked on the floor means what that led to, whatever the camera brings below the mouse meanwhile.
        hook.Object.Active = false;
        stage.Tip(hook);
        hook.Object.Active = true;
        stage.Game.Run(2);
        Assert.Null(Hotspot.Active);
        stage.Play(stage.Game.Input with { Pressed = TestScreen.Keys(Key.Space).Pressed });
        Assert.Equal(["use chart"], stage.Take());
        // A scene may do without a HUD.
        StageUI.Current!.Object.Destroy();
        stage.Game.Run();
        stage.Hit(Key.Space);
        Assert.Equal(["use chart"], stage.Take());
        stage.Korrin.Transform.Position = new(-3.5f, 0, 0);
        stage.Game.Run(2);
        stage.Hit(Key.Space);
        Assert.Empty(stage.Take());
        // Outside of the window the mouse is on nothing.
        stage.Point(barrel);
        stage.Play(new() { Mouse = stage.Game.Input.Mouse with { IsPresent = false }, Pressed = TestScreen.Keys(Key.Space).Pressed });
        Assert.Empty(stage.Take());
        // What the mouse has lit is meant, however near something else is.
        stage.Point(hook);
        stage.Point(barrel);
        stage.Play(stage.Game.Input with { Pressed = TestScreen.Keys(Key.Space).Pressed });
        Assert.Equal(["use barrel"], stage.Take());
        // So is what it has clicked, though the camera has brought something else below it.
        stage.Tip(barrel);
        stage.Game.Run(2);
        stage.Take();
        (hook.Transform.Position, barrel.Transform.Position) = (barrel.Transform.Position, hook.Transform.Position);
        stage.Game.Run(2);
        stage.Play(stage.Game.Input with { Pressed = TestScreen.Keys(Key.Space).Pressed });
        Assert.Equal(["use barrel"], stage.Take());
    }

    /// <summary>Such as for whoever has just missed it.</summary>
    [Fact]
    public void AMouseThatMovesALittleAfterAClickPointsAtTheThingThere()
    {
        using var stage = new TestStage();
        var hook = stage.Put("hook", 0);
        hook.Object.Active = false;
        stage.Tip(hook);
        hook.Object.Active = true;
        var mouse = stage.Game.Input.Mouse;
        stage.Play(new() { Mouse = mouse with { Position = mouse.Position + new Vector2(10, 0) } });
        Assert.Equal(hook, Hotspot.Active);
    }

    [Fact]
    public void AFingerFirstWalksToWhatIsFarOff()
    {
        using var stage = new TestStage();
        var barrel = stage.Put("barrel", 3);
        stage.Tap(barrel);
        stage.Game.RunSeconds(0.5);
        stage.Tap(barrel);
        Assert.Empty(stage.Take());
        stage.Game.RunSeconds(3);
        Assert.InRange(stage.Korrin.Transform.Position.X, 2, 3);
        stage.Tap(barrel);
        Assert.Equal(["use barrel"], stage.Take());
    }

    [Fact]
    public void AFingerOnTheNameMeansTheThing()
    {
        using var stage = new TestStage();
        var hook = stage.Put("hook", 0);
        stage.Tap(hook);
        stage.Take();
        stage.Game.RunSeconds(1);
        stage.Tap(Scenes.Find<HotspotSensorUI>()!.nameSlip.ScreenArea.Center);
        Assert.Equal(["use hook"], stage.Take());
    }

    [Fact]
    public void ThePressThatEndsATalkUsesNothing()
    {
        using var stage = new TestStage();
        stage.Put("chart", 0);
        var hook = stage.Put("hook", 1.5f);
        ZyrelRuntimeTranscript.RunActionListWithTranscript(">>korrin/end\nSorry.");
        stage.Game.RunSeconds(2);
        Assert.False(StateHandler.InGameplay);
        stage.Hit(Key.Space);
        stage.Game.RunSeconds(1);
        Assert.True(StateHandler.InGameplay);
        Assert.Empty(stage.Take());

        ZyrelRuntimeTranscript.RunActionListWithTranscript(">>korrin/end\nSorry.");
        stage.Game.RunSeconds(2);
        stage.Click(hook);
        stage.Game.RunSeconds(1);
        Assert.True(StateHandler.InGameplay);
        Assert.Empty(stage.Take());
        // The mouse has lit it since, and the next key is for that.
        stage.Play(stage.Game.Input with { Pressed = TestScreen.Keys(Key.Space).Pressed });
        Assert.Equal(["use hook"], stage.Take());
    }

    [Fact]
    public void AnItemIsUsedWhereItBelongsAndElsewhereRefused()
    {
        using var stage = new TestStage();
        var (rack, hook) = (stage.Put("rack", -1, takes: oar), stage.Put("hook", 1));
        Inventory.Add(oar);
        Inventory.Select(oar.Id);
        stage.Click(hook);
        Assert.Empty(stage.Take());
        Assert.Null(Inventory.Selected);
        stage.Game.RunSeconds(3);
        Assert.True(TestStage.Says("I don't think those two know each other."));
        stage.Hit(Key.Space);
        stage.Game.RunSeconds(1);

        Inventory.Select(oar.Id);
        stage.Click(rack);
        Assert.Equal(["oar on rack"], stage.Take());
        Assert.Null(Inventory.Selected);
        // The first key is for what the mouse has lit.
        stage.Game.Run(2);
        Inventory.Select(oar.Id);
        stage.Play(stage.Game.Input with { Pressed = TestScreen.Keys(Key.Space).Pressed });
        Assert.Equal(["oar on rack"], stage.Take());
    }

    [Fact]
    public void AClickOnTheFloorPutsAnItemAway()
    {
        using var stage = new TestStage();
        var rack = stage.Put("rack", -1, takes: oar);
        Inventory.Add(oar);
        Inventory.Select(oar.Id);
        stage.Game.Run(2);
        Assert.True(stage.System.GetHotspotSensor(rack).IsVisible, "what it may be for is marked");
        void Pull(float from, float to)
        {
            MouseState At(float x) => new() { IsPresent = true, Position = new(Screen.Width * x, Screen.Height * 0.1f) };
            stage.Play(new() { Mouse = At(from) with { Pressed = MouseButtons.Left, Held = MouseButtons.Left } });
            stage.Play(new() { Mouse = At(to) with { Released = MouseButtons.Left } });
        }
        Pull(0.7f, 0.7f);
        stage.Game.RunSeconds(2);
        Assert.True(stage.Korrin.Transform.Position.X > 0.5f, "a click on the floor leads there");
        Assert.Null(Inventory.Selected);
        Inventory.Select(oar.Id);
        var place = stage.Korrin.Transform.Position;
        Pull(0.7f, 0.9f);
        stage.Game.RunSeconds(2);
        Assert.Null(Inventory.Selected);
        Assert.Equal(place, stage.Korrin.Transform.Position);

        Inventory.Select(oar.Id);
        stage.Tip(rack);
        Assert.Equal(["oar on rack"], stage.Take());
    }

    [Fact]
    public void KeysChooseWhatAnItemIsFor()
    {
        using var stage = new TestStage();
        stage.Put("rack", -1, takes: oar);
        stage.Put("hook", 2);
        Inventory.Add(oar);
        Inventory.Select(oar.Id);
        stage.System.SetNaviGroupMode(ZyrelInteractionSystem.NaviGroupMode.UseItem, cancelInvBarFocusIfNone: false);
        stage.Hit(Key.Space);
        Assert.Equal(oar, Inventory.Selected);
        stage.Hit(Key.Left);
        stage.Game.RunSeconds(0.5);
        Assert.True(IsAnyLit());
        // Whoever is asked something meanwhile still sees it afterwards.
        UINavigator.ShowTopConfirm("Leave?", static () => { }, static () => { }, xl: false, textCenter: false);
        stage.Game.RunSeconds(1);
        Assert.False(IsAnyLit());
        stage.Hit(Key.Escape);
        stage.Game.RunSeconds(0.5);
        Assert.True(IsAnyLit());
        stage.Hit(Key.Space);
        Assert.Equal(["oar on rack"], stage.Take());

        stage.Game.Run(2);
        Inventory.Select(oar.Id);
        stage.System.SetNaviGroupMode(ZyrelInteractionSystem.NaviGroupMode.UseItem, cancelInvBarFocusIfNone: false);
        stage.Hit(Key.Escape);
        Assert.Null(Inventory.Selected);

        static bool IsAnyLit() => Scenes.FindAll<HotspotSensorUI>().Any(static marker => marker.inventoryTargetIndicator.Object.Active);
    }

    [Fact]
    public void KeysLetGoOfWhatCanNoLongerBeUsed()
    {
        using var stage = new TestStage();
        var rack = stage.Put("rack", -1, takes: oar);
        Inventory.Add(oar);
        Inventory.Select(oar.Id);
        stage.System.SetNaviGroupMode(ZyrelInteractionSystem.NaviGroupMode.UseItem, cancelInvBarFocusIfNone: false);
        stage.Hit(Key.Left);
        stage.Game.Run(2);
        Assert.Equal(rack, Hotspot.Active);
        rack.TurnOff();
        ExpectNothing();
        rack.TurnOn();
        rack.Boundary = stage.Game.Make("bay").Add<BoxCollider>(static bay => (bay.IsTrigger, bay.Center) = (true, new(9, 1, 0)));
        ExpectNothing();

        void ExpectNothing()
        {
            stage.Game.Run(2);
            stage.Hit(Key.Space);
            Assert.Empty(stage.Take());
            Assert.Equal(oar, Inventory.Selected);
        }
    }

    /// <summary>A list that holds nobody up can tell something at any time.</summary>
    [Fact]
    public void KeysPutNewsAwayBeforeTheyUseWhatIsInHand()
    {
        using var stage = new TestStage();
        ZData.Runtime.SetStageSessionIDP(new(1, 1), ZyrelRuntimeData.CheckpointIDNull);
        var letter = new InventoryItem { Id = 8, Label = "letter", Examine = Assets.Get<Template>("lists/letter") };
        stage.Put("rack", -1, takes: letter);
        Inventory.Add(letter);
        Inventory.Select(letter.Id);
        stage.System.SetNaviGroupMode(ZyrelInteractionSystem.NaviGroupMode.UseItem, cancelInvBarFocusIfNone: false);
        ZData.Save.storylinesSave.SetStageStoryEventActive(1, 1, 1, 0, null, NewEventPopup.CallbackPhase.Disappear);
        stage.Game.RunSeconds(1.5);
        stage.Hit(Key.R);
        stage.Hit(Key.Space);
        stage.Game.RunSeconds(1);
        Assert.Empty(stage.Take());
        Assert.Null(Scenes.Find<NewEventPopup>());
        stage.Hit(Key.Space);
        Assert.Equal(["letter on rack"], stage.Take());
    }

    [Fact]
    public void WhatOneSteppedAsideFromStaysLitAndIsOfferedTheNextItemFirst()
    {
        using var stage = new TestStage();
        // One steps aside from the rack right before the hook.
        stage.Put("hook", 0.65f, takes: oar);
        stage.Put("rack", -0.2f, takes: oar, action: PlayerAction.WalkThere);
        ZyrelUI.ZyrelInputMethod = ZyrelInputMethod.Controller;
        for (var i = 0; i < 2; i++)
        {
            Inventory.Add(oar);
            Inventory.Select(oar.Id);
            stage.System.SetNaviGroupMode(ZyrelInteractionSystem.NaviGroupMode.UseItem, cancelInvBarFocusIfNone: false);
            stage.Game.Run(2);
            stage.Hit(Key.Space);
            stage.Game.RunSeconds(2);
            Assert.Equal(["oar on rack"], stage.Take());
            Assert.Equal(0.65f, stage.Korrin.Transform.Position.X, 0.01f);
        }
        // Where one stands already, it is used in the same picture.
        stage.Hit(Key.Space);
        Assert.Equal(["use rack"], stage.Take());
    }

    [Fact]
    public void NobodyStopsForAThingWhereTheyHideSomebody()
    {
        using var stage = new TestStage();
        var barrel = stage.Put("barrel", -2);
        Assert.Equal(-1.15f, barrel.PlaceFor(stage.Korrin).X, 0.01f);
        var plimm = stage.Game.Make("plimm").Add<Character>();
        plimm.Transform.Position = new(-1.2f, 0, 1);
        Assert.Equal(-2.85f, barrel.PlaceFor(stage.Korrin).X, 0.01f);
    }

    [Fact]
    public void NobodyComesToRestBehindSomebody()
    {
        using var stage = new TestStage();
        var plimm = stage.Game.Make("plimm").Add<Character>();
        plimm.Transform.Position = new(2, 0, 1);
        var behind = CameraCache.main!.View.ToScreen(new(2.1f, 0, 1.5f));
        MouseState Mouse(MouseButtons pressed, MouseButtons released) =>
            new() { IsPresent = true, Position = new(behind.X, behind.Y), Pressed = pressed, Held = pressed, Released = released };
        stage.Play(new() { Mouse = Mouse(MouseButtons.Left, 0) });
        stage.Play(new() { Mouse = Mouse(0, MouseButtons.Left) });
        stage.Game.RunSeconds(3);
        Assert.InRange(stage.Korrin.Transform.Position.X, 1, 1.3f);
    }

    [Fact]
    public void WhoHasNoHandFreeSaysSo()
    {
        using var stage = new TestStage();
        var hook = stage.Put("hook", 0);
        stage.System.isInteractionRestricted = true;
        stage.Click(hook);
        Assert.Empty(stage.Take());
        stage.Game.RunSeconds(3);
        Assert.True(TestStage.Says("Sorry, not now. Sorry."));
    }

    [Fact]
    public void TheFirstClickAfterTheKeysCounts()
    {
        using var stage = new TestStage();
        var hook = stage.Put("hook", 0);
        stage.Point(hook);
        stage.Hit(Key.Left);
        stage.Press(hook);
        stage.Release(hook);
        Assert.Equal(["use hook"], stage.Take());
    }

    [Fact]
    public void TheKeyThatPutsAnItemBackDoesNothingElse()
    {
        using var stage = new TestStage();
        stage.Put("hook", 0);
        Inventory.Add(oar);
        Inventory.Select(oar.Id);
        stage.Hit(Key.Space);
        Assert.Null(Inventory.Selected);
        Assert.Empty(stage.Take());
        stage.Hit(Key.Space);
        Assert.Equal(["use hook"], stage.Take());
    }

    [Fact]
    public void OnlyWhatIsHeldIsPutIntoThePast()
    {
        using var stage = new TestStage();
        var (hook, chart) = (stage.Put("hook", -1), stage.Put("chart", 3.5f));
        var held = new List<Hotspot?>();
        stage.System.selectRewriteTargetDelegate = held.Add;
        stage.System.SetRewriteMode(true);
        stage.Point(hook);
        // Nobody can walk there now.
        chart.Boundary = stage.Game.Make("bay").Add<BoxCollider>(static bay => (bay.IsTrigger, bay.Center) = (true, new(9, 1, 0)));
        stage.Game.Run();
        Assert.True(stage.System.GetHotspotSensor(chart).IsVisible);
        stage.Press(hook);
        Assert.Equal(hook, held[^1]);
        stage.Point(chart);
        Assert.Null(held[^1]);
        stage.Release(chart);

        // A tap on a touchpad is over before the next frame.
        stage.Tip(chart);
        stage.Game.Run(3);
        Assert.Null(held[^1]);

        // A pad goes on from what the mouse is on, however far off that is, and may be unplugged while its button is held.
        stage.Korrin.Transform.Position = new(-3.5f, 0, 0);
        var pad = new PadState("pad", PadButtons.South, PadButtons.South, default, default, default);
        stage.Play(stage.Game.Input with { Pads = [pad] });
        Assert.Equal(chart, held[^1]);
        stage.Game.Run(3);
        Assert.Null(held[^1]);
        stage.System.SetRewriteMode(false);
    }
}
