namespace Zyrel;

/// <summary>Scenes opened on top of a stage. Every change of scene closes them, too.</summary>
public static class ZyrelSubScenes
{
    private static readonly List<string> additiveSceneNames = [];

    public static SceneRequest? Load(StageSubScene? subScene) =>
        subScene is null ? null : Load(subScene.filename, subScene.type == StageSubSceneType.Additive);

    /// <summary>Asks for a scene; null when it is open already, or on its way.</summary>
    public static SceneRequest? Load(string name, bool isAdditive)
    {
        if (name == "" || IsSceneOpened(name) || additiveSceneNames.Contains(name)) return null;
        if (!isAdditive)
        {
            ForgetAll();
            return Scenes.Load(name);
        }
        additiveSceneNames.Add(name);
        return Scenes.Add(name);
    }

    public static void Unload(StageSubScene? subScene) => Unload(subScene?.filename ?? "");

    public static void Unload(string name)
    {
        if (name == "") return;
        Scenes.Close(name);
        additiveSceneNames.Remove(name);
    }

    public static void UnloadAll()
    {
        while (additiveSceneNames.Count > 0) Unload(additiveSceneNames[^1]);
    }

    /// <summary>They go with everything else, once that has grown dark. Nobody sees a room gone and the people in it still there.</summary>
    public static void ForgetAll() => additiveSceneNames.Clear();

    public static bool IsSceneOpened(string name) => Scenes.Open.Any(scene => scene.Name == name);
}
