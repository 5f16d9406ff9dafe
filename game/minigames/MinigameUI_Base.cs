namespace Zyrel;

/// <summary>A game within the game: one thing seen close up, while the stage goes on out of focus.</summary>
/// <remarks>How it stands is a row of words. They are kept as long as the stage is played, and the endings of the config are matched with them.</remarks>
public abstract class MinigameUI_Base : Component, IMinigameScreen
{
    private readonly RoutineStub popupRoutine = new();
    private ZyrelMinigameVar config;
    private ZyrelMinigameResultDelegate onClose;
    private ZyrelVoidDelegate? onEndGuideBegin;
    private MinigameRuleSet? rulesetOnEnter;
    private bool isRewrite;

    /// <summary>All that comes and goes, the close mask excepted.</summary>
    public Rectangle panel;
    public CanvasGroup canvasGroup;

    /// <summary>How it stands now.</summary>
    protected abstract string CurrentData { get; }

    public void Open(ZyrelMinigameVar minigame, bool rewrite, ZyrelMinigameResultDelegate onClose)
    {
        (config, isRewrite, this.onClose) = (minigame, rewrite, onClose);
        Get<Layer>()!.IsBackLocked = rewrite;
        InitWithData(ZData.Runtime.stageSession.GetMinigameSave(minigame.name) is { data: not "" } left ? left.data : minigame.initData);
        RefreshSceneVar();
        rulesetOnEnter = MatchRuleset();
        Foreground.SetBlur(this, true);
        Foreground.ShowCursor(this, true);
        popupRoutine.Start(ZyrelCommonPopupTweener.TweenPopupRoutine(panel, isPopup: true, null), this);
    }

    public void SetOnEndGuideBegin(ZyrelVoidDelegate callback) => onEndGuideBegin = callback;
    public void CloseInRewriteMode() => Close();

    /// <summary>The way out beside the game, and that of keys. Whoever changes the past is asked first.</summary>
    public void OnClickCloseMask()
    {
        if (!isRewrite) Close();
    }

    /// <summary>Puts everything as it was left.</summary>
    protected abstract void InitWithData(string data);

    protected void SaveData()
    {
        Log.Info($"Minigame set Save {config.name}: {CurrentData}");
        ZData.Runtime.stageSession.SetMinigameSave(config.name, CurrentData);
    }

    /// <summary>There is something that may be left like this.</summary>
    protected void BeginEndGuide()
    {
        if (!isRewrite) return;
        onEndGuideBegin?.Invoke();
        ZData.Config.uiGuideConfig.TryTriggerMinigameRewriteEndGuide();
    }

    protected void Close()
    {
        if (!canvasGroup.Interactable) return;
        canvasGroup.Interactable = false;
        RefreshSceneVar();
        var result = MatchRuleset();
        var changed = result != rulesetOnEnter;
        if (isRewrite) onClose(changed, result);
        popupRoutine.Start(ZyrelCommonPopupTweener.TweenPopupRoutine(panel, isPopup: false, () =>
        {
            Object.Destroy();
            if (!isRewrite) onClose(changed, result);
        }), this);
    }

    protected override void OnCreate() => Get<Layer>()!.onBack.Add(OnClickCloseMask);
    protected override void OnDestroy() => Foreground.Leave(this);

    private MinigameRuleSet? MatchRuleset() => config.logicInfo.MatchRuleSet(CurrentData);

    /// <summary>Lets the scene ask whether an ending was reached.</summary>
    private void RefreshSceneVar()
    {
        if (config.sceneVarKey == "") Log.Warning("Minigame SceneVarKey empty.");
        else ZyrelSceneVariable.SetSceneVarBool(config.sceneVarKey, MatchRuleset() is not null);
    }
}
