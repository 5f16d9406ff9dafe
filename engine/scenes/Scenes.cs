namespace Zyrel.Engine;

/// <summary>Opens and closes scenes. Requests are carried out at the start of the next frame.</summary>
public static class Scenes
{
    private static readonly List<Scene> open = [];
    private static readonly List<SceneRequest> requests = [];

    /// <summary>Makes the objects of a named scene.</summary>
    public static ISceneSource Source { get; set; } = new SceneFiles();

    /// <summary>Objects that outlive every change of scene.</summary>
    public static Scene Lasting { get; } = new("Lasting");
    public static Scene Active { get; private set; } = new("");

    /// <summary>All scenes that are open and not about to close.</summary>
    public static IReadOnlyList<Scene> Open => open;
    public static bool IsLoading => requests.Count > 0;

    /// <summary>Whether what is open has been covered up. It is not replaced before, for something bright would be gone in one frame.</summary>
    public static bool IsCovered { get; set; } = true;

    /// <summary>Whether what is open now is about to be replaced.</summary>
    public static bool IsChanging => requests.Exists(static request => !request.IsAdded);

    /// <summary>The scene on its way, or the open one.</summary>
    public static string NextName => requests.FindLast(static request => !request.IsAdded)?.Name ?? Active.Name;

    /// <summary>Raised before the old scene's objects end.</summary>
    public static event Action<string>? Changing;

    /// <summary>Raised once all objects of a new scene are created, enabled and started.</summary>
    public static event Action<Scene>? Started;

    /// <summary>Replaces everything but the lasting objects.</summary>
    public static SceneRequest Load(string name) => Ask(name, isAdded: false);

    /// <summary>Opens a scene beside those already open.</summary>
    public static SceneRequest Add(string name) => Ask(name, isAdded: true);

    /// <summary>Loads a scene that will probably be asked for next, so that nobody has to wait for it then.</summary>
    public static void LoadAhead(string name) => Source.LoadAhead(name);

    /// <summary>Closes an added scene at the end of this frame; from now on it counts as closed. One on its way will not stay.</summary>
    public static void Close(string name)
    {
        if (requests.Find(request => request.IsAdded && request.Name == name) is { } coming) coming.IsRecalled = true;
        if (open.Find(scene => scene.Name == name && scene != Active) is not { } scene) return;
        open.Remove(scene);
        scene.End();
    }

    /// <summary>Moves an object among those that outlive every change of scene.</summary>
    public static void Keep(SceneObject thing) => thing.SetScene(Lasting);

    /// <summary>The first active component of a type in the open scenes.</summary>
    public static T? Find<T>() where T : Component
    {
        foreach (var scene in open)
            if (FindIn<T>(scene) is { } found) return found;
        return FindIn<T>(Lasting);
    }

    /// <summary>All active components of a type in the open scenes, oldest first; if wanted, those on hidden objects too.</summary>
    public static IEnumerable<T> FindAll<T>(bool withInactive = false) where T : Component =>
        open.Append(Lasting).SelectMany(scene => scene.Index.Of(typeof(T))).Where(c => withInactive || c.Object.ActiveInTree).Cast<T>();

    /// <summary>The same into a list of one's own, for whoever asks in every frame: it allocates nothing.</summary>
    /// <param name="withDisabled">Also those that are switched off themselves, on objects that are not.</param>
    public static void FindAll<T>(List<T> found, bool withDisabled = false) where T : Component
    {
        found.Clear();
        for (var i = 0; i <= open.Count; i++)
        {
            var known = (i < open.Count ? open[i] : Lasting).Index.Of(typeof(T));
            for (var j = 0; j < known.Count; j++)
                if (known[j].IsActive || withDisabled && known[j].Object.ActiveInTree) found.Add((T)known[j]);
        }
    }

    /// <summary>The first active object with this path of names.</summary>
    public static SceneObject? Find(string path)
    {
        foreach (var scene in open)
            if (scene.Find(path) is { ActiveInTree: true } found) return found;
        return Lasting.Find(path) is { ActiveInTree: true } lasting ? lasting : null;
    }

    /// <summary>The same for a path that may begin at any depth.</summary>
    public static SceneObject? FindAnywhere(string path)
    {
        foreach (var scene in open)
            foreach (var root in scene.Roots)
                if (FindFrom(root, path) is { } found) return found;
        return null;
    }

    internal static void CarryOutRequests()
    {
        while (requests.Count > 0 && requests[0].IsReady && (requests[0].IsAdded || IsCovered))
        {
            var request = requests[0];
            if (!request.IsAdded) CloseAll(request.Name);
            var scene = new Scene(request.Name);
            open.Add(scene);
            if (!request.IsAdded)
            {
                Active = scene;
                Clock.RestartSceneTime();
            }
            Guard.Run(scene, Source.Build);
            if (request.IsRecalled) Close(request.Name);
            Starts.Run();
            requests.RemoveAt(0);
            request.IsDone = true;
            Started?.Invoke(scene);
        }
    }

    /// <summary>Ends every object, lasting ones too, so that all say goodbye properly.</summary>
    public static void CloseEverything()
    {
        requests.Clear();
        CloseAll("");
        Lasting.End();
        Endings.Run();
        Active = new("");
    }

    private static void CloseAll(string next)
    {
        Changing?.Invoke(next);
        // The end of one may close others.
        foreach (var scene in open.ToArray()) scene.End();
        open.Clear();
        Endings.Run();
    }

    private static SceneRequest Ask(string name, bool isAdded)
    {
        var request = new SceneRequest(name, isAdded, Source.Prepare(name));
        requests.Add(request);
        return request;
    }

    private static SceneObject? FindFrom(SceneObject place, string path)
    {
        if (!place.ActiveInTree) return null;
        var cut = path.IndexOf('/');
        if (place.Name == (cut < 0 ? path : path[..cut]) && (cut < 0 ? place : place.Find(path[(cut + 1)..])) is { ActiveInTree: true } found) return found;
        foreach (var child in place.Children)
            if (FindFrom(child, path) is { } deeper) return deeper;
        return null;
    }

    private static T? FindIn<T>(Scene scene) where T : Component
    {
        foreach (var component in scene.Index.Of(typeof(T)))
            if (component.Object.ActiveInTree) return (T)component;
        return null;
    }
}

/// <summary>Where the objects of a scene come from.</summary>
public interface ISceneSource
{
    /// <summary>Begins to load what the scene needs; null when there is nothing to wait for.</summary>
    IPending? Prepare(string name);

    /// <summary>The same for what may be asked for soon.</summary>
    void LoadAhead(string name) { }
    void Build(Scene scene);
}

/// <summary>A scene that was asked for; a routine may wait for it.</summary>
public sealed class SceneRequest(string name, bool isAdded, IPending? preparation) : IPending
{
    public string Name { get; } = name;
    public bool IsDone { get; internal set; }

    internal bool IsAdded { get; } = isAdded;
    internal bool IsRecalled { get; set; }
    internal bool IsReady => preparation?.IsDone ?? true;
}
