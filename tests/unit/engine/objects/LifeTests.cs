namespace Zyrel.Tests;

public class LifeTests
{
    /// <summary>Writes down every callback it gets.</summary>
    private sealed class Diary : Component
    {
        public List<string> Lines = [];
        public string Who = "";
        public Action? Created;
        public Action? Updated;

        protected override void OnCreate() { Note("create"); Created?.Invoke(); }
        protected override void OnEnable() => Note("enable");
        protected override void OnStart() => Note("start");
        protected override void OnUpdate() { Note("update"); Updated?.Invoke(); }
        protected override void OnLateUpdate() => Note("late");
        protected override void OnDisable() => Note("disable");
        protected override void OnDestroy() => Note("destroy");

        private void Note(string what) => Lines.Add($"{Who}{what}");
    }

    [Fact]
    public void CallbacksComeInOrder()
    {
        using var game = new TestGame();
        var diary = game.Make("thing").Add<Diary>();
        Assert.Equal(["create", "enable"], diary.Lines);
        game.Run();
        diary.Object.Destroy();
        Assert.Null(diary.Alive());
        Assert.Equal("late", diary.Lines[^1]);
        game.Run();
        Assert.Equal(["create", "enable", "start", "update", "late", "disable", "destroy"], diary.Lines);
    }

    [Fact]
    public void AnInactiveObjectSleepsAndParentsWakeFirst()
    {
        using var game = new TestGame();
        var lines = new List<string>();
        var room = new SceneObject("room") { Active = false };
        room.Add<Diary>(d => (d.Lines, d.Who) = (lines, "room "));
        new SceneObject("mug", room).Add<Diary>(d => (d.Lines, d.Who) = (lines, "mug "));
        room.SetScene(game.Scene);
        game.Run();
        Assert.Empty(lines);
        room.Active = true;
        Assert.Equal(["room create", "room enable", "mug create", "mug enable"], lines);
    }

    [Fact]
    public void AParentMaySwitchItsChildrenOffWhileItWakes()
    {
        using var game = new TestGame();
        var room = new SceneObject("room");
        var mug = new SceneObject("mug", room);
        var diary = mug.Add<Diary>();
        room.Add<Diary>(d => d.Created = () => mug.Active = false);
        room.SetScene(game.Scene);
        game.Run();
        Assert.Empty(diary.Lines);
    }

    [Fact]
    public void WhatWakesDuringTheUpdatesIsUpdatedInTheNextFrame()
    {
        using var game = new TestGame();
        Diary? late = null;
        game.Make("maker").Add<Diary>(d => d.Updated = () => late ??= game.Make("made").Add<Diary>());
        game.Run();
        Assert.Equal(["create", "enable", "start"], late!.Lines);
        game.Run();
        Assert.Equal(["update", "late"], late.Lines[3..]);
    }

    [Fact]
    public void AnErrorEndsTheCallbackNotTheGame()
    {
        using var game = new TestGame();
        var diary = game.Make("clumsy").Add<Diary>(d => d.Updated = () => throw new InvalidOperationException("dropped it"));
        game.Run(2);
        Assert.Equal(2, diary.Lines.Count(line => line == "late"));
        Assert.All(game.Errors, text => Assert.Contains("clumsy:Diary", text));
    }

    [Fact]
    public void ADestroyedObjectKeepsItsPlaceUntilTheEndOfTheFrameButIsNotFound()
    {
        using var game = new TestGame();
        var (a, b) = (game.Make("a"), game.Make("b"));
        var diary = a.Add<Diary>();
        a.Destroy();
        Assert.Equal(1, b.SiblingIndex);
        Assert.Null(Scenes.Find<Diary>());
        Assert.Null(Scenes.Find("a"));
        a.SetParent(b);
        a.Active = false;
        a.Add<Diary>();
        game.Run();
        Assert.Equal(0, b.SiblingIndex);
        Assert.Equal(["create", "enable", "disable", "destroy"], diary.Lines);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void ClosingASceneEndsItsObjectsButNotLastingOnes()
    {
        using var game = new TestGame();
        var local = game.Make("local").Add<Diary>();
        var lasting = game.Make("lasting").Add<Diary>();
        Scenes.Keep(lasting.Object);
        Scenes.Load("next");
        Assert.False(local.IsGone);
        game.Run();
        Assert.Equal("destroy", local.Lines[^1]);
        Assert.False(lasting.IsGone);
        Assert.Same(lasting, Scenes.Find<Diary>());
    }

    [Fact]
    public void ReparentingKeepsTheLocalPlaceUnlessAsked()
    {
        using var game = new TestGame();
        var (table, mug) = (game.Make("table"), game.Make("mug"));
        table.Transform.LocalPosition = new(10, 0, 0);
        table.Transform.LocalAngles = new(0, 0, 90);
        mug.Transform.LocalPosition = new(1, 2, 3);
        mug.SetParent(table, keepWorld: true);
        Assert.True(Vector3.Distance(new(1, 2, 3), mug.Transform.Position) < 1e-4);
        mug.SetParent(null);
        mug.Transform.LocalPosition = new(1, 0, 0);
        mug.SetParent(table);
        Assert.True(Vector3.Distance(new(10, 1, 0), mug.Transform.Position) < 1e-4);
    }

    [Fact]
    public void WhatHoldsWhileAComponentIsOnEndsWithIt()
    {
        using var game = new TestGame();
        var listeners = 0;
        var ear = game.Make("ear").Add<Diary>();
        ear.WhileEnabled(() => listeners++, () => listeners--);
        Assert.Equal(1, listeners);
        ear.Object.Active = false;
        Assert.Equal(0, listeners);
        ear.Object.Active = true;
        ear.Enabled = false;
        ear.Enabled = true;
        Assert.Equal(1, listeners);
        ear.Object.Destroy();
        game.Run();
        Assert.Equal(0, listeners);
    }
}
