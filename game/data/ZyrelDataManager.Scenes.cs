namespace Zyrel;

public sealed partial class ZyrelDataManager
{
    /// <summary>Opens the desk with the journal.</summary>
    public void LoadMainScene(bool forceReload)
    {
        if (ConfigData.nonStageSceneConfig.GetMainSceneInfo() is { } main) ChangeScene(main.refSceneName, forceReload);
    }

    /// <summary>Opens a stage. A restart keeps the memory of how the stage was before the first try.</summary>
    public void LoadZyrelStage(StageInfo? stageInfo, bool isRestart, int loadCheckpointID)
    {
        if (stageInfo is null or { stageSceneName: "" }) return;
        var stage = stageInfo.IDPair;
        if (!isRestart) RuntimeData.SetStageSaveCopyBeforeEnter(stage);
        ChangeScene(stageInfo.stageSceneName, forceReload: true);
        // The objects of the new scene begin in a later frame, and find the session ready.
        RuntimeData.SetStageSessionIDP(stage, loadCheckpointID);
    }

    /// <summary>Opens any scene as if the player had come there: a stage begins with its session.</summary>
    public void LoadSceneByName(string name)
    {
        if (ConfigData.storylines.GetStageInfoBySceneName(name, includeSubScene: false, bypassLog: true) is { } stage)
            LoadZyrelStage(stage, isRestart: false, ZyrelRuntimeData.CheckpointIDNull);
        else ChangeScene(name, forceReload: true);
    }

    /// <summary>Opens the scene that loads the player's game anew and starts over.</summary>
    public void LoadRestartScene()
    {
        if (ConfigData.nonStageSceneConfig.GetRestartSceneInfo() is { } restart) ChangeScene(restart.refSceneName);
        else
        {
            Log.Error("NonStageSceneConfig: there is no scene to restart in");
            ReloadPlayerDataAndRestartGame();
        }
    }

    /// <summary>Goes back to the very first scene.</summary>
    public void LoadInitScene() => ChangeScene(ConfigData.nonStageSceneConfig.FirstSceneName);

    public void ReloadPlayerDataAndRestartGame()
    {
        Inventory.RemoveAll();
        RuntimeData = new();
        LoadCurrentPlayerData();
        LoadMainScene(forceReload: true);
    }

    /// <summary>The stage that is played in the open scene; null on the desk and the like.</summary>
    public StageInfo? StaticInferCurrentSceneStageInfo()
    {
        var scene = Scenes.Active.Name;
        if (scene == "") return null;
        if (ConfigData.storylines.GetStageInfoBySceneName(scene, includeSubScene: true, bypassLog: true) is { } stage) return stage;
        if (!ConfigData.nonStageSceneConfig.IsCurrentSceneNonStage())
            Log.Error($"Current Scene {scene} not identified in StageInfo config or NonStageScenes.");
        return null;
    }

    private void ChangeScene(string name, bool forceReload = false)
    {
        ZyrelSubScenes.UnloadAll();
        Inventory.RemoveAll();
        RuntimeData.SetStageSessionIDP(StageIDPair.Null, ZyrelRuntimeData.CheckpointIDNull);
        ZyrelUINaviHandler.Instance.ResetBlockOnZyrelSceneLoad();
        if (forceReload || Scenes.Active.Name != name) Scenes.Load(name);
    }
}
