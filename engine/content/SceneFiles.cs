using System.Text.Json;

namespace Zyrel.Engine;

/// <summary>Makes scenes from content/scenes/NAME.json: a list of objects.</summary>
public sealed class SceneFiles : ISceneSource
{
    private readonly List<Prepared> prepared = [];

    /// <summary>Reads the file and loads all that it names, beside the running game.</summary>
    public IPending? Prepare(string name)
    {
        var scene = new Prepared(name);
        prepared.Add(scene);
        Background.Run(scene.Read, _ => scene.IsDone = true);
        return scene;
    }

    public void Build(Scene scene)
    {
        if (prepared.Find(known => known.Name == scene.Name) is not { } ready) return;
        prepared.Remove(ready);
        SceneObject.Enter(scene, ready.Objects);
        if (ready.Assets is { } assets) scene.Ended += assets.Release;
    }

    private sealed class Prepared(string name) : IPending
    {
        public string Name => name;
        public bool IsDone { get; set; }
        public List<SceneObject> Objects { get; private set; } = [];
        public AssetGroup? Assets { get; private set; }

        public bool Read()
        {
            Reader reader;
            lock (ContentFile.Reading)
            {
                if (ContentFile.Open($"scenes/{name}.json") is not { } file) return false;
                reader = new(file);
                if (file.Root.Kind == JsonValueKind.Array) Objects = reader.ReadObjects(file.Root.Items);
                else file.Report(file.Root, "expected a list of objects in [ ]");
            }
            Assets = new(reader.Assets);
            Assets.Take();
            return true;
        }
    }
}
