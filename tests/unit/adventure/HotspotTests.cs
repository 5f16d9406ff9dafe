namespace Zyrel.Tests;

public class HotspotTests
{
    private sealed class Note(List<string> diary, string text) : ListAction
    {
        public override float Run()
        {
            diary.Add(ParentList!.Invoker is { } hotspot ? $"{text} {hotspot.Object.Name}" : text);
            return Done;
        }
    }

    private readonly List<string> diary = [];

    private ActionList Write(TestGame game, string text) =>
        game.Make(text).Add<ActionList>(list => list.Actions.Add(new Note(diary, text)));

    private static Character MakePlayer(TestGame game) => game.Make("korrin").Add<Character>(c => c.IsPlayer = true);

    [Theory]
    [InlineData(3, 0.85f)]
    [InlineData(0.6f, 0.6f)]
    [InlineData(0.1f, 0.85f)]
    [InlineData(-0.1f, -0.85f)]
    public void NobodyStandsBeforeWhatIsUsed(float from, float to)
    {
        using var game = new TestGame();
        var korrin = MakePlayer(game);
        korrin.Transform.Position = new(from, 0, 0);
        Assert.Equal(to, game.Make("hook").Add<Hotspot>().PlaceFor(korrin).X, 0.001f);
    }

    [Fact]
    public void UsingWalksThereFirstAndAnotherUseTakesOver()
    {
        using var game = new TestGame();
        var korrin = MakePlayer(game);
        var oar = new InventoryItem { Id = 1 };
        Hotspot Put(string name, float x) => game.Make(name).Add<Hotspot>(hotspot =>
        {
            hotspot.Transform.Position = new(x, 0, 0);
            hotspot.Uses = [new() { Icon = new() { Id = 3 }, List = Write(game, "look") }, new() { Icon = new() { Id = 5 }, PlayerAction = PlayerAction.Nothing, List = Write(game, "shout") }];
            hotspot.ItemUses = [new() { Item = oar, PlayerAction = PlayerAction.TurnToFace, List = Write(game, "hang up") }];
        });
        var (hook, rack) = (Put("hook", 2), Put("rack", -2));
        void Begin() => diary.Add("sets out");
        void End() => diary.Add("is through");
        Hotspot.ApproachBegins += Begin;
        Hotspot.ApproachEnds += End;

        hook.RunUse();
        game.RunSeconds(0.5);
        rack.RunUse();
        game.RunSeconds(5);
        Assert.Equal(["sets out", "sets out", "look rack", "is through"], diary);
        Assert.Equal(-1.15f, korrin.Transform.Position.X, 0.01f);

        diary.Clear();
        hook.RunUse(5);
        hook.RunInventory(oar);
        Assert.Equal(["shout hook", "hang up hook"], diary);
        Assert.Equal(1, korrin.LookDirection.X);

        diary.Clear();
        hook.RunUse();
        game.RunSeconds(0.2);
        Hotspot.StopApproach();
        game.RunSeconds(5);
        Assert.Equal(["sets out", "is through"], diary);
        Hotspot.ApproachBegins -= Begin;
        Hotspot.ApproachEnds -= End;
    }

    [Fact]
    public void WhatCannotBeUsedAnyMoreOnArrivalIsLeftAlone()
    {
        using var game = new TestGame();
        MakePlayer(game);
        foreach (var change in (Action<Hotspot>[])[static hook => hook.TurnOff(), static hook => hook.Object.Active = false, StateHandler.BeginCutscene])
        {
            var hook = game.Make("hook").Add<Hotspot>(hotspot => hotspot.Uses = [new() { List = Write(game, "look") }]);
            hook.Transform.Position = new(Player.Current!.Transform.Position.X + 3, 0, 0);
            hook.RunUse();
            game.RunSeconds(0.5);
            change(hook);
            game.RunSeconds(3);
            Assert.Empty(diary);
        }
    }

    [Fact]
    public void ASwitchedOffHotspotCannotBeHitAndABoundaryKeepsOthersOut()
    {
        using var game = new TestGame();
        var korrin = MakePlayer(game);
        var ray = new Ray(new(0, 1, -5), Vector3.UnitZ);
        var wall = game.Make("wall").Add<BoxCollider>();
        wall.Transform.Position = new(0, 1, 3);
        var hook = game.Make("hook").Add<Hotspot>();
        hook.Object.Add<BoxCollider>(c => c.Center = Vector3.UnitY);
        Assert.Same(hook, Space.Hit(ray, takes: Hotspot.CanBeHit)?.Collider.Get<Hotspot>());
        hook.TurnOff();
        Assert.Same(wall, Space.Hit(ray, takes: Hotspot.CanBeHit)?.Collider);

        hook.Boundary = game.Make("bay").Add<PolygonCollider>(c => c.Outline = [new(1, -1), new(4, -1), new(4, 1), new(1, 1)]);
        Assert.False(hook.IsPlayerInside);
        korrin.Transform.Position = new(2, 0, 0);
        Assert.True(hook.IsPlayerInside);
    }

    [Fact]
    public void ATriggerRunsItsListsForThePlayerOnly()
    {
        using var game = new TestGame();
        var trigger = game.Make("porch").Add<Trigger>(t => (t.OnEnter, t.OnExit) = (Write(game, "come"), Write(game, "go")));
        trigger.Object.Add<BoxCollider>(c => c.IsTrigger = true);
        var plimm = game.Make("plimm").Add<CapsuleCollider>(c => c.IsMover = true);
        game.Run(3);
        Assert.Empty(diary);
        Player.Current = plimm.Object.Add<Character>();
        plimm.Transform.Position = new(5, 0, 0);
        game.Run(3);
        plimm.Transform.Position = default;
        game.Run(3);
        trigger.TurnOff();
        plimm.Transform.Position = new(5, 0, 0);
        game.Run(3);
        Assert.Equal(["go", "come"], diary);
    }

    [Fact]
    public void AnAnswerRunsItsListWithoutPlayInBetween()
    {
        using var game = new TestGame();
        var states = new List<GameState>();
        StateHandler.Entered += states.Add;
        var talk = game.Make("plimm_ask").Add<Conversation>(c => c.Options =
        [
            new() { Id = 1, CanShow = false, List = Write(game, "no") },
            new() { Id = 2, List = Write(game, "take it") },
            new() { Id = 3, List = Write(game, "not yet") },
        ]);
        talk.Object.Add<ActionList>(list => list.Actions.AddRange([new ActionConversation { Conversation = talk }, new Note(diary, "after")])).Run();
        game.Run(3);
        Assert.Same(talk, Conversation.Current);
        talk.RunOption(7);
        talk.RunOption(1);
        talk.RunOption(0);
        game.Run(3);
        Assert.Equal(["not yet", "after"], diary);
        Assert.Equal([GameState.Cutscene, GameState.DialogOptions, GameState.Cutscene, GameState.Normal], states);
        StateHandler.Entered -= states.Add;
    }
}
