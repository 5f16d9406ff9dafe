namespace Zyrel;

/// <summary>What is left of a stage when it is over: its title, how it went, and where to go from here.</summary>
public sealed class EndCard : Component
{
    public Text title;
    public Text lastLine;
    public Button again;
    public Button desk;

    /// <summary>Somebody out at sea with a light, if all went well.</summary>
    public SceneObject boat;

    public void Init(StageInfo stage, PauseUI.PauseType result)
    {
        var isFailed = result == PauseUI.PauseType.Failed;
        boat.Active = !isFailed;
        // There is nothing left to pause.
        Scenes.Find<GameMenu>()?.Pause.Object.Active = false;
        title.Words = stage.stageName;
        lastLine.Words = (isFailed ? stage.failedSummary : stage.successSummary).info;
        Get<ZyrelUINaviGroup>()!.designatedFirstSelectable = isFailed ? again : desk;
        again.OnClick.Add(() => ZyrelDataManager.Instance.LoadZyrelStage(stage, isRestart: true, ZyrelRuntimeData.CheckpointIDNull));
        desk.OnClick.Add(() => ZyrelDataManager.Instance.LoadMainScene(forceReload: false));
        ZyrelSoundManager.TriggerSound(isFailed ? "stage_failed" : "stage_success");
    }

    protected override void OnUpdate()
    {
        if (GameMenu.IsEnterPressed && Get<ZyrelUINaviGroup>() is { IsActiveGroup: true } choice) choice.ClickSelected();
    }
}
