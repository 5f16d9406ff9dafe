namespace Zyrel.Tests;

/// <summary>A running game without window or devices. One at a time: the game's services are the process's own.</summary>
public sealed class TestGame : IDisposable
{
    public const double Step = 1 / 50.0;

    public TestGame()
    {
        Startup.SetOrders();
        Clock.Scale = 1;
        Clock.FixedStep = Step;
        // A figure that scratches its ear now and then must not do it in one run of the tests only.
        Chance.Seed(7);
        Log.Written += Keep;
        Scenes.Source = source;
        OpenScene("test");
        // A press soon after would be the second half of the last one in the test before.
        RunSeconds(0.6);
    }

    private readonly EmptyScenes source = new();

    public List<LogLine> Lines { get; } = [];
    public IEnumerable<string> Errors => Lines.Where(line => line.Level == LogLevel.Error).Select(line => line.Text);
    public Scene Scene => Scenes.Active;

    /// <summary>What the devices say in the coming frames.</summary>
    public InputFrame Input { get; set; } = InputFrame.Empty;

    public SceneObject Make(string name) => Scene.Make(name);

    public void OpenScene(string name)
    {
        Scenes.Load(name);
        Run();
    }

    public void Run(int frames = 1)
    {
        while (frames-- > 0) Frame.Run(Step, Input);
    }

    public void RunSeconds(double seconds) => Run((int)Math.Round(seconds / Step));

    public void Dispose()
    {
        Scenes.CloseEverything();
        // A frame waits for all that is still being loaded: it would look for its file in the folder of the next test.
        Run();
        Log.Written -= Keep;
    }

    private void Keep(LogLine line)
    {
        lock (Lines) Lines.Add(line);
    }

    private sealed class EmptyScenes : ISceneSource
    {
        public IPending? Prepare(string name) => null;
        public void Build(Scene scene) { }
    }
}
