namespace Zyrel;

/// <summary>A game within the game: one thing seen close up, while the stage goes on out of focus.</summary>
/// <remarks>How it stands is a row of words. They are kept as long as the stage is played, and the endings of the config are matched with them.</remarks>
public abstract partial class MinigameUI_Base : Component, IMinigameScreen
{
    private readonly RoutineStub popupRoutine = new();
    private ZyrelMinigameResultDelegate onClose;
    private ZyrelVoidDelegate? onEndGuideBegin;
    private MinigameRuleSet? rulesetOnEnter;
    private MinigameWayOut? wayOut;
    private bool isClosing;

    /// <summary>Only the screen of the past ends it: that one has a button for it, and asks first. What has no endings leaves nothing behind there, and is left like anywhere else.</summary>
    private bool isEndedFromOutside;

    /// <summary>Heard when the panel comes, and when it goes.</summary>
    public string popupSound = "";
    public string popdownSound = "";

    /// <summary>Begins each time as its config says.</summary>
    public bool startsAnew;

    protected ZyrelMinigameVar config { get; private set; }

    /// <summary>It is played in order to change the past.</summary>
    protected bool IsRewrite { get; private set; }

    /// <summary>All that comes and goes, the close mask excepted.</summary>
    protected Rectangle panel { get; private set; }
    protected CanvasGroup canvasGroup { get; private set; }
    protected Layer layer { get; private set; }
    protected ZyrelUINaviGroup navi => layer.Navi;

    /// <summary>Number keys and the like are for this game: no question lies over it.</summary>
    protected bool HasKeys => canvasGroup.Interactable && ZyrelUINaviHandler.Instance.ActiveGroup?.Object.IsWithin(Object) == true;

    /// <summary>An ending was reached that was not there before. The player may go on, or still think better of it.</summary>
    protected virtual bool IsSolved => MatchRuleset() is { } ending && ending != rulesetOnEnter;

    /// <summary>How it stands now. Empty for a game that tells its end in another way.</summary>
    protected virtual string CurrentData => "";

    public void Open(ZyrelMinigameVar minigame, bool rewrite, ZyrelMinigameResultDelegate onClose)
    {
        (config, IsRewrite, this.onClose) = (minigame, rewrite, onClose);
        layer.IsBackLocked = isEndedFromOutside = rewrite && minigame.logicInfo.ruleSets.Count > 0 && Object.GetAbove<RewriteUI>() is not null;
        wayOut?.Object.Active = !isEndedFromOutside;
        InitWithData(ZData.Runtime.stageSession.GetMinigameSave(minigame.name) is { data: not "" } left ? left.data : minigame.initData);
        RefreshSceneVar();
        rulesetOnEnter = MatchRuleset();
        ShowWayOn();
        BeginCalmly();
        Foreground.SetBlur(this, true);
        Foreground.ShowCursor(this, true);
        ZyrelSoundManager.TriggerSound(popupSound);
        popupRoutine.Start(ZyrelCommonPopupTweener.TweenPopupRoutine(panel, isPopup: true, null), this);
    }

    public void SetOnEndGuideBegin(ZyrelVoidDelegate callback) => onEndGuideBegin = callback;
    public void CloseInRewriteMode() => Close();

    public virtual bool StepBack() => false;

    /// <summary>The way out beside the game, and that of keys. Whoever changes the past is asked first.</summary>
    public void OnClickCloseMask()
    {
        if (canvasGroup.Interactable && !StepBack() && !isEndedFromOutside) Leave();
    }

    /// <summary>For a cross on the screen: everything is put back, and the game left.</summary>
    [Callable]
    public void OnClickLeave()
    {
        if (!canvasGroup.Interactable || isEndedFromOutside || wayOut is { IsMeant: false }) return;
        // A cross is heard, also where the panel goes without a sound.
        if (popdownSound == "") ZyrelSoundManager.TriggerSound("button_click");
        while (StepBack()) { }
        Leave();
    }

    /// <summary>The player goes without having done anything more.</summary>
    protected virtual void Leave() => Close();

    /// <summary>Puts everything as it was left.</summary>
    protected virtual void InitWithData(string data) { }

    /// <summary>For <see cref="InitWithData"/>: what makes no sense counts as untouched.</summary>
    protected void Restore(string data, Predicate<string> tryRead)
    {
        if (tryRead(data)) return;
        Log.Warning($"Check MinigameUI data format: {data}");
        tryRead(config.initData);
    }

    /// <summary>Ends at once what still moves, so that nothing is lost by leaving early.</summary>
    protected virtual void FinishMoves() { }

    /// <summary>Has to be called after each change.</summary>
    protected void SaveData()
    {
        ShowWayOn();
        // Nobody is held here once there is something to leave behind.
        if (IsRewrite && MatchRuleset() is not null) onEndGuideBegin?.Invoke();
        if (startsAnew) return;
        if (config.name == "")
        {
            Log.Warning("Minigame SaveDataKey empty.");
            return;
        }
        Log.Info($"Minigame set Save {config.name}: {CurrentData}");
        ZData.Runtime.stageSession.SetMinigameSave(config.name, CurrentData);
    }

    /// <summary>Nothing is left to do but to leave it like this.</summary>
    protected void BeginEndGuide()
    {
        if (!IsRewrite) return;
        onEndGuideBegin?.Invoke();
        navi.WayOn = Object.GetAbove<RewriteUI>()?.minigameEndButton;
        ZData.Config.uiGuideConfig.TryTriggerMinigameRewriteEndGuide();
    }

    /// <param name="afterwards">What comes of it, once the screen is gone and whoever opened it knows.</param>
    protected void Close(ZyrelVoidDelegate? afterwards = null)
    {
        if (isClosing) return;
        isClosing = true;
        FinishMoves();
        canvasGroup.Interactable = false;
        RefreshSceneVar();
        var result = MatchRuleset();
        var changed = result != rulesetOnEnter;
        if (IsRewrite) onClose(changed, result);
        ZyrelSoundManager.TriggerSound(popdownSound);
        popupRoutine.Start(ZyrelCommonPopupTweener.TweenPopupRoutine(panel, isPopup: false, () =>
        {
            Object.Destroy();
            Conclude(() =>
            {
                if (!IsRewrite) onClose(changed, result);
                afterwards?.Invoke();
            });
        }), this);
    }

    /// <summary>Says "Go on" in place of "Back" once it is solved: beside its key, and beside the cross, which keys can then choose. Whoever changes the past has another button for that.</summary>
    protected void ShowWayOn()
    {
        var isShown = !IsRewrite && !IsHolding && IsSolved;
        navi.IsBackTheWayOn = isShown;
        wayOut?.words.Object.Active = isShown;
        if (!isShown) navi.WayOn = null;
        // The game itself lights something after each move. Where nothing can be chosen, each key has a meaning of its own.
        else if (wayOut is not null && navi.selectables.Count > 0) Start(ZyrelTweenHelper.WaitBeforeRoutine(0, LightWayOn));
    }

    private void LightWayOn()
    {
        if (!navi.IsBackTheWayOn) return;
        navi.designatedFirstSelectable = navi.WayOn = wayOut!.Get<Button>();
        if (ZyrelUI.IsController) navi.Select(navi.WayOn);
    }

    /// <summary>What the player still has to hear of before the stage goes on. The screen is gone by then.</summary>
    protected virtual void Conclude(ZyrelVoidDelegate onEnd) => onEnd();

    protected override void OnCreate()
    {
        (layer, canvasGroup, panel) = (Get<Layer>()!, Get<CanvasGroup>()!, Object.Find("Panel")!.Rect!);
        wayOut = Object.GetBelow<MinigameWayOut>(withInactive: true);
        layer.onBack.Add(OnClickCloseMask);
        PrepareElements();
    }

    protected override void OnDestroy() => Foreground.Leave(this);

    /// <summary>The ending that it stands at, also when that is an old one.</summary>
    protected MinigameRuleSet? MatchRuleset() => config.logicInfo.MatchRuleSet(CurrentData);

    /// <summary>Lets the scene ask whether an ending was reached. A game without any notes down its end itself.</summary>
    protected void RefreshSceneVar()
    {
        if (config.logicInfo.ruleSets.Count == 0) return;
        if (config.sceneVarKey == "")
        {
            Log.Warning("Minigame SceneVarKey empty.");
            return;
        }
        var isReached = MatchRuleset() is not null;
        Log.Info($"Minigame set SceneVar {config.sceneVarKey}: {isReached}");
        ZyrelSceneVariable.SetSceneVarBool(config.sceneVarKey, isReached);
    }
}
