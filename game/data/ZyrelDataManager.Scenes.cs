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
        if (!isRestart) RuntimeData.SetStageSaveCopyBeforeEnter(stageInfo.IDPair);
        EnterStage(stageInfo, stageInfo.stageSceneName, loadCheckpointID);
    }

    /// <summary>Opens any scene as if the player had come there: a stage and what belongs to it begin with their session.</summary>
    public void LoadSceneByName(string name)
    {
        var stage = ConfigData.storylines.GetStageInfoBySceneName(name, includeSubScene: true, bypassLog: true);
        if (stage is null) ChangeScene(name, forceReload: true);
        else if (stage.stageSceneName == name) LoadZyrelStage(stage, isRestart: false, ZyrelRuntimeData.CheckpointIDNull);
        else EnterStage(stage, name, ZyrelRuntimeData.CheckpointIDNull);
    }

    /// <summary>Opens the scene that loads the player's game anew and starts over.</summary>
    public void LoadRestartScene()
    {
        // Whoever reloads wants what was saved, not what is being played.
        slotInMemory = null;
        if (ConfigData.nonStageSceneConfig.GetRestartSceneInfo() is { } restart) ChangeScene(restart.refSceneName);
        else
        {
            Log.Error("NonStageSceneConfig: there is no scene to restart in");
            ReloadPlayerDataAndRestartGame();
        }
    }

    /// <summary>Goes back to the very first scene.</summary>
    public void LoadInitScene() => ChangeScene(ConfigData.nonStageSceneConfig.FirstSceneName);

    /// <summary>Ends one player's game and begins the other. Whatever belongs to a game, and not to all of them, is let go here.</summary>
    public void ReloadPlayerDataAndRestartGame()
    {
        Inventory.RemoveAll();
        ActionList.ForgetShared();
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

    /// <summary>Every way out of an hour, into it anew and out of the game leads through here: what the visit has changed is counted and written down.</summary>
    public void LeaveStage()
    {
        // A talk that was cut off does not come to the line that would have ended its slow, muffled or hurried moment.
        ZyrelTimeCenter.ResetTimescale();
        ZyrelTimeCenter.SetRuntimeFFAvailable(false, refreshIndicator: false);
        ZyrelSoundManager.ApplySnapshot("", 0);
        if (RuntimeData.CurrentStage.IsNull) return;
        RuntimeData.CurrentStage.StageSave?.eventSave.HappenUnseen();
        RuntimeData.CurrentStage.StageSave?.RefreshAllUnlockables();
        SaveCurrentPlayerData();
    }

    private void EnterStage(StageInfo stage, string scene, int checkpointID)
    {
        ChangeScene(scene, forceReload: true);
        // The objects of the new scene begin in a later frame, and find the session ready.
        RuntimeData.SetStageSessionIDP(stage.IDPair, checkpointID);
        SaveData.storylinesSave.stageUnderWay = stage.IDPair;
        SaveCurrentPlayerData();
    }

    private void ChangeScene(string name, bool forceReload = false)
    {
        // Whoever only begins the game has left no hour.
        if (!RuntimeData.CurrentStage.IsNull) SaveData.storylinesSave.stageUnderWay = StageIDPair.Null;
        LeaveStage();
        ZyrelSubScenes.ForgetAll();
        Inventory.RemoveAll();
        RuntimeData.SetStageSessionIDP(StageIDPair.Null, ZyrelRuntimeData.CheckpointIDNull);
        if (forceReload || Scenes.NextName != name) Scenes.Load(name);
    }
}
