using System.Collections;

namespace Zyrel;

/// <summary>Lets the player put something into the past of this stage for the quest of another one: choose for whom, then hold a thing down.</summary>
public sealed partial class RewriteUI : Component
{
    /// <summary>Nothing of it, only the button that opens it, or all.</summary>
    public enum UIMode { Hidden, Minimized, Normal }

    private const float FadeTime = 0.2f;
    private const float VignetteTime = 0.4f;

    /// <summary>The button slides in where somebody has just clicked through a talk. The last of those clicks is not meant for it, and the second half of a double click does not lead back.</summary>
    private const float CalmTime = 0.6f;

    private readonly RoutineStub aniUIExpandRoutine = new();
    private HotspotRewriteTarget[] nearbyRewriteTargets = [];
    private ZyrelUINaviGroup navi;
    private bool isInteractable;
    private bool isRewriteGuideMode;

    /// <summary>When the button came, or was clicked last.</summary>
    private double changedAt;

    /// <summary>The flag of the scene that makes the player rewrite something before leaving; "" for none.</summary>
    public string sceneVarGuideMode = "";

    /// <summary>The blue sheet over everything.</summary>
    public CanvasGroup backgroundGroup;

    [Runtime] public UIMode uiMode { get; private set; } = UIMode.Minimized;
    public bool IsUIExpanded => uiMode == UIMode.Normal;
    public bool IsCloseable => isInteractable && !isRewriteEndInProgress && !isRewriteGuideMode;

    /// <summary>The scene says that the player is to put something into the past here.</summary>
    private bool IsFirstVisit => ZyrelSceneVariable.GetSceneVarBool(sceneVarGuideMode);

    private static ZyrelInteractionSystem? InteractionSystem => FrameworkEventHandler.Instance?.InteractionSystem;

    /// <summary>Has to be called once, when the HUD has made it.</summary>
    public void Initialize()
    {
        Log.Info("RewriteUI: Initialize");
        PrepareParts();
        PrepareMinigames();
        statusBox.Initialize();
        switchTaskButton.OnClick.Add(OnClickSwitchTask);
        backgroundGroup.Alpha = blackMaskGroup.Alpha = rewritedTagsRoot.Alpha = 0;
        SetUIMode(UIMode.Minimized, animate: false);
    }

    /// <summary>Comes and goes with the HUD, as its other buttons do.</summary>
    public void SetUIVisible(bool visible, bool animate = true)
    {
        if (visible && uiMode == UIMode.Hidden) changedAt = Clock.Time;
        SetUIMode(visible ? UIMode.Minimized : UIMode.Hidden, animate: false);
        AnimateToggleButtonSlide(visible, animate);
    }

    [Callable]
    public void OnClickToggle()
    {
        if (isRewriteGuideMode && IsUIExpanded || isRewriteEndInProgress || uiMode == UIMode.Hidden) return;
        ZyrelSoundManager.TriggerSound("typewriter_select");
        if (!IsUIExpanded) targetStageCandidates = ZData.Save.storylinesSave.GetRewriteTaskCandidateStages();
        if (targetStageCandidates.Length == 0) UINavigator.ShowBannerModalPopup_Text(L10N.Localize(noRewritableTipString, inScene: false));
        else SetUIMode(IsUIExpanded ? UIMode.Minimized : UIMode.Normal, animate: true);
    }

    public void Close()
    {
        if (IsCloseable && IsUIExpanded) OnClickToggle();
    }

    protected override void OnCreate()
    {
        navi = Object.Add<ZyrelUINaviGroup>(static group => (group.key, group.priority) = ("RewriteUI", ZyrelUINaviGroup.Priority_Bookmark));
        WhileEnabled(() => ZyrelUI.OnKeyNamesChange += SayHow, () => ZyrelUI.OnKeyNamesChange -= SayHow);
    }

    /// <summary>Whoever leaves the scene meanwhile hears music again elsewhere.</summary>
    protected override void OnDestroy()
    {
        if (IsUIExpanded) ZyrelSoundManager.SetBGMVolume(1, 0);
    }

    protected override void OnUpdate()
    {
        FollowPointer();
        if (ZyrelUINaviHandler.Instance.ActiveGroupPriority >= ZyrelUINaviGroup.Priority_Prompt) return;
        var isLeaving = ZyrelInput.cancel || ZyrelInput.rewrite || wayHome.IsActive && ZyrelInput.menu;
        if (uiMode == UIMode.Minimized && StageUI.Current is { IsNaviGroupActive: true, IsStageHUDShown: true } && Takes(ZyrelInput.rewrite)) OnClickToggle();
        else if (IsMinigameOpen)
        {
            if (Takes(isLeaving) && !(ZyrelInput.cancel && attachedMinigameUI?.StepBack() == true)) AskToLeave();
        }
        else if (!isInteractable || isRewriteEndInProgress || IsTaskPickerShown) return;
        else if (Takes(isLeaving))
        {
            if (isRewriteGuideMode) AskToLeave();
            else Close();
        }
        else if (switchTaskButton.IsActive && Takes(ZyrelInput.switchX)) OnClickSwitchTask();

        // The menu would open on the same key.
        bool Takes(bool isPressed) => isPressed && ZyrelInput.Take(this);
    }

    /// <summary>Whoever is reading something reads it first.</summary>
    [Callable]
    public void OnPointToggle()
    {
        if (Clock.Time - changedAt <= CalmTime || !IsUIExpanded && !StateHandler.InteractionIsOn) return;
        changedAt = Clock.Time;
        OnClickToggle();
    }

    /// <summary>Who is being guided cannot go back to the hour before something fits, but always home.</summary>
    private void AskToLeave()
    {
        if (isMinigameEndButtonShown) OnClickEndMinigame();
        else StageUI.AskToLeave();
    }

    private void SetUIMode(UIMode mode, bool animate)
    {
        var (opens, changes) = (mode == UIMode.Normal, mode == UIMode.Normal != IsUIExpanded);
        uiMode = mode;
        if (mode != UIMode.Hidden) ShowToggleButton(true);
        navi.SetActive(opens);
        CancelPress();
        if (changes) StopTime(opens);
        SetTargetStage(StageIDPair.Null);
        if (opens) Open();
        else ToggleTaskPicker(false);
        if (changes || !animate) SetUIExpand(opens, animate);
        RefreshUI();
        if (!animate) AnimateToggleButtonExpand(isToggleButtonHover);
    }

    private void Open()
    {
        hasPutIn = false;
        SayHow();
        ClearAllTargetInfoCaches();
        nearbyRewriteTargets = InteractionSystem?.GetNearbyHotspotRewriteTargets() ?? [];
        // Nobody is kept where nothing that would let them out can be seen.
        if (sceneVarGuideMode != "") isRewriteGuideMode = IsFirstVisit && Array.Exists(nearbyRewriteTargets, static target => target.IsOpenInSight);
        InteractionSystem?.SetExpandNaviDetectRange(isRewriteGuideMode);
        InteractionSystem?.selectRewriteTargetDelegate = OnSelectTargetHotspot;
        ToggleTaskPicker(true);
    }

    private void SetUIExpand(bool show, bool animate)
    {
        aniUIExpandRoutine.Stop(this);
        background.AnimateAlphaFadeTo(FadeTime, show ? 1 : 0);
        AnimateRewritedTagsFade(show);
        if (animate)
        {
            aniUIExpandRoutine.Start(Ani_UIExpandRoutine(show), this);
            return;
        }
        ShowBars(show, animate: false);
        isInteractable = show;
    }

    /// <summary>Whatever ends it, light and music of the hour come back.</summary>
    private void StopTime(bool stops)
    {
        InteractionSystem?.SetRewriteMode(stops);
        SetRewriteBGMFade(stops);
        Foreground.Cover(this, stops);
        if (stops) CameraCache.AnimateVignette(VignetteTime, 0.6f);
        else CameraCache.AnimateVignetteRestore(VignetteTime);
    }

    private IEnumerator Ani_UIExpandRoutine(bool show)
    {
        isInteractable = false;
        if (!show) ShowBars(false, animate: true);
        AnimateToggleButtonSlide(false);
        if (show) StageUI.Current?.AnimateSlideStageHUD(false, animate: true, includeRewriteUI: false, includeInvBar: true);
        yield return RoutineYields.WaitForSeconds(FadeTime);
        if (!show)
        {
            AnimateToggleButtonSlide(true);
            StageUI.Current?.AnimateSlideStageHUD(true, animate: true, includeRewriteUI: false, includeInvBar: true);
        }
        isInteractable = show;
    }

    private static void ClearAllTargetInfoCaches()
    {
        foreach (var target in Scenes.FindAll<HotspotRewriteTarget>()) target.ClearTargetInfoCache();
    }
}
