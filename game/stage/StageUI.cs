namespace Zyrel;

/// <summary>What stands at the edges of the picture while a stage is played: who is played, what there is to do, what is carried, and the ways to other screens.</summary>
public sealed partial class StageUI : Component
{
    private CanvasGroup canvasGroup;
    private ZyrelUINaviGroup navi;

    /// <summary>Covers the whole picture in black when a list or a talk asks for it.</summary>
    public Canvas? defaultBlackoutCanvas;

    /// <summary>Begins in the dark; the scene decides when it grows light.</summary>
    public bool blackoutOnStart;

    /// <summary>Who is played, and the time of day beside it.</summary>
    public Image roleIconImage;
    public Image? daypartImage;

    public ZyrelInventoryBar inventoryBar;
    public TutorialNoteContainer tutorialNoteContainer;
    public TaskNoteContainer taskNoteContainer;
    public ClueNoteContainer clueNoteContainer;

    /// <summary>The HUD of the scene; null where no stage is played.</summary>
    public static StageUI? Current => FrameworkEventHandler.Instance?.StageUI;

    [Runtime] public bool IsStageHUDShown { get; private set; } = true;

    /// <summary>Whether keys and pads are free for the scene, since no screen has them.</summary>
    public bool IsNaviGroupActive => navi is { IsActiveGroup: true };

    public void InitWithCurrentStageData()
    {
        var stage = ZData.Runtime.CurrentStageInfo;
        SetDaypart(stage?.daypart);
        if (stage is null) return;
        SetRoleIcon(ZData.Runtime.stageSession.RoleName);
        SetClueDisplayWithStageInfo(stage);
        SetTutorialDisplayWithStageInfo(stage);
        // Large, and wanted at once when the time comes.
        if (stage.questChain.HasEffectInfluenceEvent()) UINavigator.AdrefEffectSlideUI?.PreloadTemplate();
    }

    public void SetDaypart(string? daypartKey)
    {
        daypartImage?.Sprite = daypartKey is null ? null : ZData.Config.locationConfig.GetDaypart(daypartKey)?.icon;
        daypartImage?.Enabled = daypartImage.Sprite is not null;
    }

    public void SetRoleIcon(string? roleIconKey)
    {
        var icon = roleIconKey is null ? null : ZData.Config.roleIconConfig.GetInfo(roleIconKey)?.icon;
        if (icon is not null) roleIconImage.Sprite = icon;
        roleIconImage.Enabled = icon is not null;
        daypartImage?.Enabled = icon is not null && daypartImage.Sprite is not null;
    }

    /// <summary>What lies open to be read there on another canvas: the hint, or what a clue says.</summary>
    public Area? HintAt(Area area, Canvas canvas)
    {
        var (hint, clue) = (tutorialNoteContainer.BoardOn(canvas), clueNoteContainer.TipOn(canvas));
        return !hint.Intersect(area).IsEmpty ? hint : !clue.Intersect(area).IsEmpty ? clue : null;
    }

    /// <summary>For scenes that go on as something else.</summary>
    [Callable] public void ClearClues() => clueNoteContainer.ClearClueNotes();
    [Callable] public void ClearTutorial() => tutorialNoteContainer.Clear();

    /// <summary>Takes in a screen that belongs to the stage, such as a minigame.</summary>
    public void AttachToStageUI(SceneObject screen) => screen.SetParent(Object);
    public void AttachToPopupPanel(SceneObject screen) => screen.SetParent(popupContainer.Object);

    protected override void OnCreate()
    {
        canvasGroup = Object.GetOrAdd<CanvasGroup>();
        navi = Object.Add<ZyrelUINaviGroup>(group => (group.key, group.activateOnEnable) = ("StageUI", true));
        pauseButton.OnClick.Add(PauseGame);
        questEventButton.OnClick.Add(OnClickQuestEvent);
        storyEventButton.OnClick.Add(OnClickStoryEvent);
        draftButton?.OnClick.Add(OnClickDraft);
        popupDelegateQueue.IsHeld = () => IsCovered;
        ListenToStory();
    }

    protected override void OnStart()
    {
        currentQuestNote.Initialize();
        InitWithCurrentStageData();
        RefreshButtons();
        RefreshFastForwardIndicator();
        InitRewriteUI();
        if (blackoutOnStart && ZyrelBlackoutCanvasHelper.GetBlackoutImageInstance(defaultBlackoutCanvas) is { } dark)
            (dark.Color, dark.Enabled) = (Color.Black, true);
        // A stage that begins with a cutscene begins without the HUD.
        if (Scenes.Find<SceneSettings>() is { BeginsWithCutscene: true })
            AnimateSlideStageHUD(false, animate: false, includeRewriteUI: true, includeInvBar: true);
    }

    protected override void OnDestroy()
    {
        FrameworkEventHandler.SetFrameworkSystem(true);
        // The next scene may have no HUD that would let the player walk again.
        ZyrelUI.ReceiveCharacterMoveInput = true;
        UINavigator.AdrefEffectSlideUI?.UnloadTemplate();
    }

    private void SetClueDisplayWithStageInfo(StageInfo stage)
    {
        foreach (var clue in stage.clues)
            if (stage.IDPair.StageSave?.IsClueCollected(clue.localClueID) ?? false)
                clueNoteContainer.AddClueNote(clue.clueTitle, clue.clueDescription, clue.localClueID);
    }

    private void SetTutorialDisplayWithStageInfo(StageInfo stage)
    {
        ClearTutorial();
        if (stage.GetAssociatedTutorialGroup() is not { } group) return;
        foreach (var id in ZData.Save.tutorialSave.GetTutorialGroupSaveByGroupID(group.groupID, createIfNotFound: false)?.unlockedNoteIDs ?? [])
            if (group.GetNote(id) is { } note) tutorialNoteContainer.AddNote(note, isNew: false);
    }
}
