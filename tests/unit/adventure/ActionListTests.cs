namespace Zyrel.Tests;

public class ActionListTests
{
    /// <summary>Gives the answers it was told to, and writes down when it was asked.</summary>
    private sealed class Scripted(string name, List<string> diary, params float[] answers) : ListAction
    {
        private int asked;

        public override float Run()
        {
            if (!IsRunning) asked = 0;
            diary.Add(IsRunning ? name : $"{name} begins");
            IsRunning = true;
            return asked < answers.Length ? answers[asked++] : Done;
        }
    }

    private sealed class Question(bool answer) : ConditionAction
    {
        protected override bool Check() => answer;
    }

    private sealed class Choice(int answer) : BranchAction
    {
        protected override int Choose() => answer;
    }

    private sealed class Bad : ListAction
    {
        public override float Run() => throw new InvalidOperationException("no oil");
    }

    private sealed class AboutObject : ListAction
    {
        public int Parameter = -1;
        public int ConstantId;
        public SceneObject? Authored;
        [Runtime] public SceneObject? Found;

        public override void AssignParameters(ActionList list) => Found = list.Resolve(Parameter, ConstantId, Authored);
        public override float Run() => Done;
    }

    private readonly List<string> diary = [];

    private Scripted Do(string name, params float[] answers) => new(name, diary, answers) { Name = name };

    private static ActionList Make(TestGame game, params ListAction[] actions) =>
        game.Make("list").Add<ActionList>(list => list.Actions.AddRange(actions));

    private List<string> Take()
    {
        List<string> taken = [.. diary];
        diary.Clear();
        return taken;
    }

    [Fact]
    public void ActionsArePolledUntilTheyAreDone()
    {
        using var game = new TestGame();
        var list = Make(game, Do("a"), Do("b", -1, -1), Do("c", 0.5f), Do("d"));
        list.Run();
        Assert.Equal(["a begins", "b begins"], Take());
        Assert.Equal(GameState.Cutscene, StateHandler.State);
        game.Run();
        Assert.Equal(["b"], Take());
        game.Run();
        Assert.Equal(["b", "c begins"], Take());
        game.RunSeconds(0.4);
        Assert.Empty(Take());
        game.RunSeconds(0.2);
        Assert.Equal(["c", "d begins"], Take());
        Assert.False(list.IsRunning);
        game.Run();
        Assert.True(StateHandler.InGameplay);

        // The flag is cleared again, whatever the last run left behind.
        list.Run();
        Assert.Equal(["a begins", "b begins"], Take());
        list.Kill();
        game.Run(5);
        Assert.Empty(Take());
        Assert.True(StateHandler.InGameplay);
    }

    [Fact]
    public void SkippingDoesTheRestAtOnce()
    {
        using var game = new TestGame();
        var list = Make(game, Do("a", 5), Do("b", -1, -1, -1), new ActionWait { Seconds = 9 }, new Question(false) { No = new() { GoTo = "d" } }, Do("c"), Do("d", 7));
        list.Run();
        list.Skip();
        Assert.Equal(["a begins", "a", "b begins", "d begins"], Take());
        Assert.False(list.IsRunning);
        game.RunSeconds(10);
        Assert.Empty(Take());

        // What earlier runs left behind does not count as begun.
        list.Run();
        Take();
        list.Skip();
        Assert.Equal(["a", "b begins", "d begins"], Take());

        var first = Make(game, new ActionWait { Seconds = 9 }, new Question(true) { Yes = new() { Runs = list } });
        first.Run();
        first.Skip();
        Assert.True(first.GoesOn);
        first.End();
        Assert.False(list.IsRunning);
    }

    [Fact]
    public void WhoeverWaitsForAListWaitsForThoseThatTakeOver()
    {
        using var game = new TestGame();
        var last = Make(game, Do("last", 0.5f));
        var middle = Make(game, new Question(true) { Yes = new() { Runs = last } });
        var first = Make(game, new Question(true) { Yes = new() { Runs = middle } });
        Make(game, new ActionRunList { List = first }, Do("next")).Run();
        game.RunSeconds(0.4);
        Assert.Equal(["last begins"], Take());
        game.RunSeconds(0.3);
        Assert.Equal(["last", "next begins"], Take());
        first.Run();
        game.Run(3);
        first.End();
        Assert.Empty(ActionList.Running);
        Take();

        var question = game.Make("ask").Add<Conversation>(ask => ask.Options = [new() { List = first }]);
        Make(game, new ActionConversation { Conversation = question }, Do("next")).Run();
        question.RunOption(0);
        game.RunSeconds(0.4);
        Assert.Equal(["last begins"], Take());
        game.RunSeconds(0.3);
        Assert.Equal(["last", "next begins"], Take());
    }

    [Fact]
    public void WhoeverStopsTheListThatLedToThemGoesOn()
    {
        using var game = new TestGame();
        var stop = new ActionStopList();
        var late = Make(game, stop, Do("late", 1));
        stop.List = Make(game, new Question(true) { Yes = new() { Runs = late } });
        stop.List.Run();
        game.Run(3);
        Assert.Equal(["late begins"], Take());

        // Begun by somebody else, it has nothing to do with that list any more.
        late.Run();
        game.Run(3);
        Assert.False(stop.List.GoesOn);
        stop.List.End();
        Assert.True(late.IsRunning);
    }

    [Fact]
    public void EndingsChooseTheWay()
    {
        using var game = new TestGame();
        var other = Make(game, Do("other"));
        (string Why, ListAction Asks, string[] Then)[] ways =
        [
            ("yes goes on", new Question(true) { No = new() { Stops = true } }, ["next begins", "last begins"]),
            ("no stops", new Question(false) { No = new() { Stops = true } }, []),
            ("a jump", new Question(true) { Yes = new() { GoTo = "last" } }, ["last begins"]),
            ("another list", new Choice(1) { Endings = [new(), new() { Runs = other }] }, ["other begins"]),
            ("no such ending", new Choice(5), ["next begins", "last begins"]),
        ];
        foreach (var (why, asks, then) in ways)
        {
            Make(game, asks, Do("next"), Do("last")).Run();
            Assert.True(then.SequenceEqual(Take()), why);
        }
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void ACircleLetsTheGameGoOnAndAFailureEndsTheAction()
    {
        using var game = new TestGame();
        var circle = Make(game, Do("a"), new Question(true) { Yes = new() { GoTo = "a" } });
        circle.Run();
        game.Run(3);
        Assert.Equal(4, Take().Count);
        circle.Kill();

        var again = new ActionRunList();
        again.List = Make(game, Do("a"), again);
        again.List.Run();
        game.Run(3);
        again.List.Skip();
        Assert.NotEmpty(Take());
        again.List.Kill();

        Make(game, new Bad(), Do("after")).Run();
        Assert.Equal(["after begins"], Take());
        Assert.Contains("no oil", Assert.Single(game.Errors));
    }

    [Fact]
    public void ParametersComeBeforeConstantIdsBeforeWhatWasAuthored()
    {
        using var game = new TestGame();
        var (given, marked, authored) = (game.Make("given"), game.Make("marked"), game.Make("authored"));
        marked.Add<ConstantId>(mark => mark.Id = 7);
        marked.Active = false;
        (AboutObject Action, SceneObject? Expected)[] cases =
        [
            (new() { Parameter = 2, ConstantId = 7, Authored = authored }, given),
            (new() { Parameter = 9, ConstantId = 7, Authored = authored }, marked),
            (new() { ConstantId = 8, Authored = authored }, authored),
            (new(), null),
        ];
        var list = Make(game, [.. cases.Select(entry => entry.Action)]);
        list.Parameters.Add(new() { Id = 2, Kind = ParameterKind.SceneObject, Object = given });
        list.Run();
        Assert.All(cases, entry => Assert.Same(entry.Expected, entry.Action.Found));
    }

    [Fact]
    public void AListOutlivesBeingSwitchedOffButNotItsScene()
    {
        using var papers = new Papers().Write("templates/read-aloud.json", """{ "name": "letter", "ActionList": ["wait 60"] }""");
        using var game = new TestGame();
        ActionList.Of(Assets.Get<Template>("read-aloud")).Run();
        var list = Make(game, new ActionWait { Seconds = 0.5f }, Do("end", -1, -1, 60));
        list.Run();
        list.Object.Active = false;
        game.RunSeconds(0.6);
        Assert.NotEmpty(Take());
        game.OpenScene("next");
        game.Run();
        Assert.True(StateHandler.InGameplay);
        Assert.Empty(ActionList.Running);
    }
}
