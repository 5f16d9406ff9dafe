namespace Zyrel.Engine;

/// <summary>A set of objects that come and go together.</summary>
public sealed class Scene(string name)
{
    public string Name { get; } = name;
    public ChildList Roots => new(RootList);

    internal List<SceneObject> RootList { get; } = [];
    internal ComponentIndex Index { get; } = new();

    /// <summary>Makes a new object, with nothing on it yet, among the roots.</summary>
    public SceneObject Make(string name)
    {
        var thing = new SceneObject(name);
        thing.SetScene(this);
        return thing;
    }

    public SceneObject? Find(string path)
    {
        var cut = path.IndexOf('/');
        var name = cut < 0 ? path : path[..cut];
        foreach (var root in Roots)
            if (root.Name == name && (cut < 0 ? root : root.Find(path[(cut + 1)..])) is { } found) return found;
        return null;
    }

    internal event Action? Ended;

    internal void End()
    {
        foreach (var root in Roots) root.Destroy();
        Ended?.Invoke();
    }
}
