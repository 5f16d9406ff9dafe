namespace Zyrel.Tests;

/// <summary>A room with Korrin, Plimm and a lantern, in which people can talk.</summary>
public sealed class Talk : IDisposable
{
    private readonly TestPlayer player = new();
    private int words;

    public Talk()
    {
        ZyrelDataManager.Instance.SetLocaleKey("en-us");
        Game.Make("Bridge").Add<FrameworkEventHandler>();
        var keys = new List<SceneObjectKV>();
        foreach (var name in new[] { "korrin", "plimm", "dunvey", "lantern" }) keys.Add(new() { key = name, value = Game.Make(name) });
        keys[0].value!.Add<Character>(korrin => korrin.IsPlayer = true);
        Game.Make("Keys").Add<SceneObjectDictionary>(dictionary => dictionary.sceneObjectDict = keys);
        Screen = Assets.Get<Template>("dialogue").Make<DialogueUIZyrel>();
        Game.Run();
        Game.Lines.Clear();
    }

    public TestGame Game => player.Game;
    public DialogueUIZyrel Screen { get; }

    /// <summary>What stands in open bubbles, latest last.</summary>
    public string[] Bubbles => [.. Scenes.FindAll<DialogueTextBubble>()
        .Where(bubble => !bubble.IsClosing && bubble.speechText.Words != "").OrderBy(bubble => bubble.Object.SiblingIndex).Select(bubble => bubble.speechText.Words)];

    /// <summary>Gives everybody a place in the picture, so that their bubbles do not lie on each other.</summary>
    public void StandApart()
    {
        Game.Make("Camera").Add<Camera>(static camera => camera.Transform.Position = new(0, 1.6f, -6.25f)).Object.Add<MainCamera>();
        foreach (var (i, person) in SceneObjectDictionary.Instance!.sceneObjectDict.Index()) person.value!.Transform.Position = new(2 * i - 3, 0, 0);
    }

    public DialogueTextBubble Bubble(string text) => Scenes.FindAll<DialogueTextBubble>().First(bubble => bubble.speechText.Words == text);

    public ActionList Play(string transcript, bool inBackground = false) => Play([new ActionZyrelTranscript { transcript = transcript }], inBackground);

    public ActionList Play(List<ListAction> actions, bool inBackground = false)
    {
        var list = Game.Make($"talk {words++}").Add<ActionList>(list => (list.Actions, list.InBackground) = (actions, inBackground));
        list.Run();
        Game.Run(2);
        return list;
    }

    /// <summary>Presses a key for one frame, and looks what has come of it in the next ones.</summary>
    public void Press(Key key = Key.Space)
    {
        Game.Input = InputFrame.Empty with { Pressed = default(KeySet).With(key) };
        Game.Run();
        Game.Input = InputFrame.Empty;
        Game.Run(3);
    }

    public void Dispose() => player.Dispose();
}
