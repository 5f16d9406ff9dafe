using System.Text.Json;

namespace Zyrel.Engine;

/// <summary>Makes scenes from content/scenes/NAME.json: a list of objects.</summary>
public sealed class SceneFiles : ISceneSource
{
    private readonly List<Prepared> prepared = [];
    private Prepared? expected;

    /// <summary>Reads a scene that will be asked for soon. What it shows is loaded once it is, for that may depend on the window.</summary>
    public void Expect(string name)
    {
        var scene = expected = new Prepared(name);
        scene.Reading = Task.Run(scene.Read);
    }

    public void LoadAhead(string name)
    {
        expected?.Forget();
        expected = new(name);
        expected.BeginLoading();
    }

    /// <summary>Reads the file and loads all that it names, beside the running game.</summary>
    public IPending? Prepare(string name)
    {
        var scene = expected?.Name == name ? expected : new(name);
        if (scene != expected) expected?.Forget();
        expected = null;
        prepared.Add(scene);
        scene.BeginLoading();
        return scene;
    }

    public void Build(Scene scene)
    {
        if (prepared.Find(known => known.Name == scene.Name) is not { } ready) return;
        prepared.Remove(ready);
        SceneObject.Enter(scene, ready.Objects);
        scene.Ended += ready.Assets.Release;
    }

    /// <summary>Makes the unborn objects of a scene, and finds out which assets they need.</summary>
    internal static (List<SceneObject> Objects, IEnumerable<Asset> Assets) Read(string name)
    {
        lock (ContentFile.Reading)
        {
            if (ContentFile.Open($"scenes/{name}.json") is not { } file) return ([], []);
            if (file.Root.Kind != JsonValueKind.Array) file.Report(file.Root, "expected a list of objects in [ ]");
            var reader = new Reader(file);
            return (reader.ReadObjects(file.Root.Kind == JsonValueKind.Array ? file.Root.Items : []), reader.Assets);
        }
    }

    private sealed class Prepared(string name) : IPending
    {
        private Task? loading;

        public string Name => name;
        public Task? Reading { get; set; }
        public bool IsDone => loading is { IsCompleted: true };
        public List<SceneObject> Objects { get; private set; } = [];
        public AssetGroup Assets { get; private set; } = new([]);

        public void Read()
        {
            (Objects, var named) = SceneFiles.Read(name);
            Assets = new(named);
        }

        public void BeginLoading() => loading ??= Background.Run(Load, static _ => { });

        /// <summary>The player went elsewhere: what was loaded for nothing is let go as soon as it is there.</summary>
        public void Forget()
        {
            if (loading is { } begun) Background.Run(() => begun.Wait(Timeout.Infinite), _ => Assets.Release());
        }

        private bool Load()
        {
            if (Reading is null) Read();
            else Reading.GetAwaiter().GetResult();
            Assets.Take();
            return true;
        }
    }
}
