namespace Zyrel.Engine;

public sealed partial class SceneObject
{
    private readonly List<SceneObject> children = [];

    public SceneObject? Parent { get; private set; }

    /// <summary>The living children, back to front.</summary>
    public ChildList Children => new(children);

    /// <summary>Place among the siblings; later ones are drawn in front.</summary>
    [Runtime]
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (IsGone || Siblings is not { } siblings) return;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Parent?.Rect?.MarkStale();
        }
    }

    private List<SceneObject>? Siblings => Parent?.children ?? Scene?.RootList;

    public void MoveToFront() => SiblingIndex = int.MaxValue;
    public void MoveToBack() => SiblingIndex = 0;

    /// <summary>Hangs the object under another one, or among the scene's roots. Its local placement stays unless the world pose is kept.</summary>
    public void SetParent(SceneObject? parent, bool keepWorld = false)
    {
        if (IsGone || parent == Parent) return;
        if (parent is { IsGone: true })
        {
            Log.Warning($"{this}: cannot hang under {parent}, which is gone", this);
            return;
        }
        if (parent?.IsWithin(this) ?? false)
        {
            Log.Error($"{this}: cannot hang under its own child {parent}", this);
            return;
        }
        var pose = keepWorld ? Transform.Pose : default;
        var scene = parent is null ? Scene : parent.Scene;
        Detach();
        Parent = parent;
        (parent?.children ?? scene?.RootList)?.Add(this);
        Transform.MarkStale();
        if (keepWorld) Transform.Pose = pose;
        Enter(scene);
        TellParentChanged();
    }

    /// <summary>Puts a pattern, or an object of another scene, among the roots of a scene.</summary>
    public void SetScene(Scene scene)
    {
        if (IsGone) return;
        Detach();
        Parent = null;
        scene.RootList.Add(this);
        Transform.MarkStale();
        Enter(scene);
    }

    /// <summary>Whether this is the other object or hangs somewhere below it.</summary>
    public bool IsWithin(SceneObject other)
    {
        for (var place = this; place is not null; place = place.Parent)
            if (place == other) return true;
        return false;
    }

    /// <summary>Brings patterns into a scene together: they can all find one another when the first one wakes.</summary>
    internal static void Enter(Scene scene, List<SceneObject> patterns)
    {
        foreach (var pattern in patterns)
        {
            scene.RootList.Add(pattern);
            pattern.ChangeScene(scene);
        }
        foreach (var pattern in patterns) pattern.RefreshActivity();
    }

    /// <summary>Finds a descendant by its path of names, "Panel/List/Title".</summary>
    public SceneObject? Find(string path)
    {
        var cut = path.IndexOf('/');
        var name = cut < 0 ? path : path[..cut];
        foreach (var child in Children)
            if (child.Name == name && (cut < 0 ? child : child.Find(path[(cut + 1)..])) is { } found)
                return found;
        return null;
    }

    private void Detach()
    {
        Siblings?.Remove(this);
        Parent?.Rect?.MarkStale();
    }

    private void TellParentChanged()
    {
        for (var i = 0; i < components.Count; i++) components[i].TellParentChanged();
        for (var i = 0; i < children.Count; i++) children[i].TellParentChanged();
    }

    private void Enter(Scene? scene)
    {
        if (scene != Scene) ChangeScene(scene);
        RefreshActivity();
    }

    private void ChangeScene(Scene? scene)
    {
        foreach (var component in components) Scene?.Index.Remove(component);
        Scene = scene;
        foreach (var component in components) Scene?.Index.Add(component);
        foreach (var child in children) child.ChangeScene(scene);
    }
}

/// <summary>The living children of an object; walking them allocates nothing.</summary>
public readonly struct ChildList(List<SceneObject> all)
{
    public int Count
    {
        get
        {
            var count = 0;
            foreach (var child in all)
                if (!child.IsGone) count++;
            return count;
        }
    }

    public SceneObject this[int index]
    {
        get
        {
            foreach (var child in all)
                if (!child.IsGone && index-- == 0) return child;
            throw new ArgumentOutOfRangeException(nameof(index));
        }
    }

    public Enumerator GetEnumerator() => new(all);

    /// <summary>Walks by index, so that children may come and go meanwhile.</summary>
    public struct Enumerator(List<SceneObject> all)
    {
        private int next;

        public SceneObject Current { get; private set; } = null!;

        public bool MoveNext()
        {
            while (next < all.Count)
            {
                Current = all[next++];
                if (!Current.IsGone) return true;
            }
            return false;
        }
    }
}
