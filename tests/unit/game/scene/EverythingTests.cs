using System.Reflection;

namespace Zyrel.Tests;

/// <summary>Whoever uses everything in a stage, again and again, is never stuck, and nobody's words hang on afterwards.</summary>
public sealed class EverythingTests : IDisposable
{
    /// <summary>Nothing takes more presses than the last talk with the credits.</summary>
    private const int Patience = 1200;

    private readonly TestPlayer player = TestPlayer.InTheStory();

    public void Dispose() => player.Dispose();

    [Theory]
    [MemberData(nameof(TestPlayer.Hours), MemberType = typeof(TestPlayer))]
    public void EverythingCanBeUsedAgainAndAgain(string stage)
    {
        Open(stage);
        var things = Scenes.FindAll<Hotspot>().Where(static thing => thing.FirstUse?.List is not null).Select(static thing => thing.Object.Name).Distinct().ToArray();
        Assert.NotEmpty(things);
        foreach (var name in things)
            for (var time = 1; time <= 3; time++)
            {
                // Some things are gone, or no longer of use, after the first time.
                if (Scenes.FindAll<Hotspot>().FirstOrDefault(thing => thing.Object.Name == name) is not { IsOn: true, Object.ActiveInTree: true } thing) break;
                thing.FirstUse!.List!.Run(thing);
                if (!WaitUntilIdle(stage, name)) Open(stage);
                Assert.Empty(player.Game.Errors);
                Assert.True(Scenes.FindAll<DialogueTextBubble>().All(static bubble => bubble.IsClosing || bubble.isBackground || !bubble.Object.ActiveInTree), $"{name}: words hang on");
            }
        Scenes.CloseEverything();
        Assert.Empty(GoneListeners());
    }

    /// <summary>Whoever still listens after their scene has closed would answer beside those of the next one.</summary>
    private static IEnumerable<string> GoneListeners() =>
        from type in ((Type[])[typeof(Frame), typeof(Hotspot), typeof(StageUI)]).SelectMany(static floor => floor.Assembly.GetTypes())
        where !type.ContainsGenericParameters
        from news in type.GetFields(BindingFlags.NonPublic | BindingFlags.Static | (type == typeof(ZyrelEventManager) ? BindingFlags.Instance : 0))
        where news.FieldType.IsAssignableTo(typeof(Delegate))
        from listener in ((Delegate?)news.GetValue(ZyrelEventManager.Instance))?.GetInvocationList() ?? []
        where listener.Target is Component { IsGone: true }
        select $"{type.Name}.{news.Name}: {listener.Method.DeclaringType}.{listener.Method.Name}";

    private void Open(string stage)
    {
        ZyrelDataManager.Instance.LoadSceneByName(stage);
        player.Game.RunSeconds(1);
        WaitUntilIdle(stage, "the opening");
    }

    /// <summary>Reads on, and always gives the first answer. False when the stage is over.</summary>
    private bool WaitUntilIdle(string stage, string what)
    {
        for (var left = Patience; left > 0; left--)
        {
            if (Scenes.Active.Name != stage || ZData.Runtime.stageSession.IsOver) return false;
            if (!StateHandler.InGameplay || !StateHandler.InteractionIsOn)
            {
                if (StateHandler.State == GameState.DialogOptions) player.Game.RunSeconds(1);
                Press(StateHandler.State == GameState.DialogOptions ? Key.D1 : IsLookingClosely && left % 10 > 0 ? Key.Escape : Key.Space);
                continue;
            }
            // What was put away needs a moment to be gone.
            player.Game.RunSeconds(0.7);
            if (StateHandler.InGameplay) return true;
        }
        Assert.Fail($"{what}: still {StateHandler.State} after {Patience} presses");
        return false;
    }

    /// <summary>At something that is put away again, or at a minigame. Some of these are only left once they are played.</summary>
    private static bool IsLookingClosely => Scenes.Find<ItemDetailPopup>() is not null || FrameworkEventHandler.Instance?.InteractionSystem is { isInMinigame: true };

    private void Press(Key key)
    {
        player.Game.Input = InputFrame.Empty with { Pressed = default(KeySet).With(key) };
        player.Game.Run();
        player.Game.Input = InputFrame.Empty;
        player.Game.Run(4);
    }
}
