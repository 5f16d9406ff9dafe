namespace Zyrel;

/// <summary>Opens and closes the further scenes of a stage, by their keys there.</summary>
[ShortForm("open scene {subSceneKey}", "waitAsync: true")]
[ShortForm("close scene {subSceneKey}", "actionIntent: unloadSubScene")]
[ShortForm("close all scenes", "actionIntent: unloadAllSubScenes")]
[ShortForm("back to the first scene", "actionIntent: loadCurrentStageInitialScene")]
public sealed class ActionZyrelScenes : ListAction, INamesThings
{
    public enum ActionIntent { LoadSubScene, UnloadSubScene, UnloadAllSubScenes, LoadCurrentStageInitialScene }

    private SceneRequest? loading;

    public ActionIntent actionIntent;
    public string subSceneKey = "";

    /// <summary>Goes on only when the scene is open.</summary>
    public bool waitAsync;

    public override string Title => "Zyrel Scenes";
    public override string Description => "Load/Unload Zyrel Scenes";

    public string? FindFault(string file) => actionIntent is ActionIntent.LoadSubScene or ActionIntent.UnloadSubScene
        ? new StoryNames(file).Miss(stage => stage.GetSubScene(subSceneKey), $"scene {subSceneKey}") : null;

    public override float Run()
    {
        if (!IsRunning) loading = PerformOperation();
        IsRunning = true;
        return waitAsync && loading is { IsDone: false } ? NextFrame : Done;
    }

    private SceneRequest? PerformOperation()
    {
        var stage = ZData.Runtime.CurrentStageInfo;
        switch (actionIntent)
        {
            case ActionIntent.LoadSubScene:
                return ZyrelSubScenes.Load(stage?.GetSubScene(subSceneKey));
            case ActionIntent.UnloadSubScene:
                ZyrelSubScenes.Unload(stage?.GetSubScene(subSceneKey));
                return null;
            case ActionIntent.LoadCurrentStageInitialScene:
                return ZyrelSubScenes.Load(stage?.stageSceneName ?? "", isAdditive: false);
            default:
                ZyrelSubScenes.UnloadAll();
                return null;
        }
    }
}
