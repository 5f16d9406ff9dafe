namespace Zyrel;

/// <summary>The scenes that are no stages, such as the desk with the journal.</summary>
[Config("non-stage-scenes")]
public sealed class NonStageSceneConfig
{
    public List<NonStageSceneInfo> nonStageScenes = [];
    public int mainSceneID;
    public int restartSceneID;

    /// <summary>The scene with which the game starts: the first of all.</summary>
    public string FirstSceneName => nonStageScenes.FirstOrDefault()?.refSceneName ?? "start";

    /// <summary>Developers begin wherever they like. Whoever has been here before finds the journal on the desk, and all others arrive by the title.</summary>
    public string SceneToBeginWith(Options options, ZyrelCommonSave settings) =>
        options.Scene ?? (settings.HasAccount ? GetMainSceneInfo()?.refSceneName : null) ?? FirstSceneName;

    public NonStageSceneInfo? GetNonStageScene(int id) => nonStageScenes.Find(row => row.nonStageSceneID == id);
    public NonStageSceneInfo? GetMainSceneInfo() => GetNonStageScene(mainSceneID);
    public NonStageSceneInfo? GetRestartSceneInfo() => GetNonStageScene(restartSceneID);
    public NonStageSceneInfo? GetNonStageSceneInfoBySceneName(string sceneName) => nonStageScenes.Find(row => row.refSceneName == sceneName);

    public bool IsCurrentSceneNonStage() => GetNonStageSceneInfoBySceneName(Scenes.Active.Name) is not null;
    public bool IsMainScene() => GetMainSceneInfo()?.refSceneName == Scenes.Active.Name;
}

public sealed class NonStageSceneInfo
{
    [Id] public int nonStageSceneID;
    public string sceneComment = "";
    public string refSceneName = "";
}
