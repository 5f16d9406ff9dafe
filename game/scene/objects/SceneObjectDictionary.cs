namespace Zyrel;

/// <summary>The short names by which talks and lists know the things of a scene.</summary>
public sealed class SceneObjectDictionary : Component
{
    public const string SpecialKey_Player = "_player";
    public const string SpecialKey_Narrator1 = "_narrator1";
    public const string SpecialKey_Narrator2 = "_narrator2";

    /// <summary>Says on purpose that nobody is meant.</summary>
    public const string SpecialKey_Null = "_x";

    private static SceneObjectDictionary? _cachedInstance;
    private readonly Dictionary<string, SceneObject?> runtimeDict = [];

    [Main]
    public List<SceneObjectKV> sceneObjectDict = [];

    public static SceneObjectDictionary? Instance => _cachedInstance.Alive() ?? (_cachedInstance = Scenes.Find<SceneObjectDictionary>());

    public static SceneObjectDictionary CreateInstanceObject() => Scenes.Active.Make(nameof(SceneObjectDictionary)).Add<SceneObjectDictionary>();

    public static bool IsPlayerKey(string? key) => key == SpecialKey_Player;
    public static bool IsNarratorKey(string? key) => key is SpecialKey_Narrator1 or SpecialKey_Narrator2;
    public static bool IsNullKey(string? key) => key == SpecialKey_Null;
    public static bool IsSpecialKey(string? key) => IsPlayerKey(key) || IsNarratorKey(key) || IsNullKey(key);

    /// <summary>What a name means now; or, if asked, what the author gave it to.</summary>
    public SceneObject? GetSceneObject(string key, bool useStatic = false)
    {
        if (IsNarratorKey(key)) return null;
        if (IsPlayerKey(key)) return Player.Current?.Object;
        if (useStatic)
        {
            if (FindEntry(key) is not { } entry) return null;
            if (entry.value.Alive() is null) Log.Warning($"SceneObjectDictionary NullValueForKey: {key}", this);
            return entry.value.Alive();
        }
        if (runtimeDict.TryGetValue(key, out var thing)) return thing.Alive();
        // Scenes opened on top of this one bring names of their own.
        foreach (var other in Scenes.FindAll<SceneObjectDictionary>())
            if (other.runtimeDict.TryGetValue(key, out thing)) return thing.Alive();
        Log.Warning($"SceneObjectDictionary KeyNotFound: {key}", this);
        return null;
    }

    /// <summary>Gives a name to something else until the scene ends.</summary>
    public void SetRuntimeKeyValue(string key, SceneObject? value)
    {
        runtimeDict[key] = value;
        Log.Info($"SceneObjectDictionary SetKV: {key} : {value?.Name ?? "NULL"}");
    }

    private SceneObjectKV? FindEntry(string key) => sceneObjectDict.Find(entry => entry.key == key)
        ?? Scenes.FindAll<SceneObjectDictionary>().SelectMany(static other => other.sceneObjectDict).FirstOrDefault(entry => entry.key == key);

    /// <summary>Gives a name for as long as the object lives, whatever the scene calls by it now.</summary>
    public void SetStaticKeyValue(string key, SceneObject? value)
    {
        if (sceneObjectDict.Find(entry => entry.key == key) is not { } entry) sceneObjectDict.Add(entry = new() { key = key });
        entry.value = value;
        SetRuntimeKeyValue(key, value);
    }

    public void SortKeys() => sceneObjectDict.Sort(static (one, other) => string.Compare(one.key, other.key, StringComparison.InvariantCulture));

    /// <summary>Lets every name mean again what the author gave it to.</summary>
    public void RebuildRuntimeDict()
    {
        runtimeDict.Clear();
        foreach (var entry in sceneObjectDict)
            // The first of two entries counts, as it does in a search.
            if (entry.key == "" || !runtimeDict.TryAdd(entry.key, entry.value)) Log.Warning($"{this}: the name \"{entry.key}\" is empty or given twice", this);
    }

    protected override void OnCreate() => RebuildRuntimeDict();
}

[ShortForm("{key}", "value: #{key}")]
public sealed class SceneObjectKV
{
    [Id] public string key = "";
    public SceneObject? value;
}
