namespace Zyrel;

/// <remarks>The buttons, each shown while there is something behind it.</remarks>
public sealed partial class StageUI
{
    /// <summary>The quests or the events, while somebody reads them.</summary>
    private SceneObject? openScreen;

    public Button pauseButton;

    /// <summary>Opens all quests. The group is what slides away.</summary>
    public Button questEventButton;
    public Rectangle questAniGroup;
    public Template? questCenterUITemplate;
    public Template? questCenterUITemplate_Zoomed;

    /// <summary>Shows the quest of this stage alone, where the other one is missing.</summary>
    public Template? questEventUITemplate;

    /// <summary>There is something new to think about.</summary>
    public Image? newmarkQuests;

    /// <summary>Opens all mind maps, once the player knows what they are for.</summary>
    public Button? draftButton;
    public Image? newmarkDrafts;
    public Template? draftUITemplate;

    /// <summary>Opens what has happened in this stage.</summary>
    public Button storyEventButton;
    public Rectangle storyAniGroup;
    public Template? storyEventUITemplate;

    /// <summary>What the quest of this stage is about, as long as it is open.</summary>
    public TaskNote currentQuestNote;

    /// <summary>Lets the player pause in the midst of a question.</summary>
    [Runtime] public bool AllowPauseOnDialogOptions { get; set; }

    public static bool IsRewriteModeAvailable => ZyrelGlobalVarAccess.IsRewriteEnabled;

    public void PauseGame()
    {
        if (IsPauseButtonAvailable()) FrameworkEventHandler.PauseGame();
    }

    public bool IsPauseButtonAvailable() => StateHandler.InGameplay || IsAskedWithPause;

    public void OnClickQuestEvent() => OpenScreen(ZyrelUI.Choose(questCenterUITemplate, questCenterUITemplate_Zoomed) ?? questEventUITemplate);

    public void OnClickStoryEvent() => OpenScreen(storyEventUITemplate);

    [Callable]
    public void OnClickDraft()
    {
        if (OpenScreen(draftUITemplate) is not { } screen) return;
        MakeWay(true);
        screen.Get<IThinkingScreen>()!.Open(topic: null, DismissDraftUI);
    }

    public void DismissDraftUI()
    {
        openScreen.Alive()?.Destroy();
        MakeWay(false);
    }

    public void RefreshPauseButton()
    {
        var isAllowed = ZyrelGlobalVarAccess.IsPauseEnabled;
        pauseButton.Enabled = isAllowed;
        pauseButton.Object.GetBelow<Image>(withInactive: true)!.Enabled = isAllowed;
        pauseButton.Object.GetBelow<ButtonIconTip>(withInactive: true)?.SetActive(isAllowed);
    }

    public void RefreshEventButtons()
    {
        questEventButton.Object.Active = (questCenterUITemplate ?? questEventUITemplate) is not null && ZData.Save.storylinesSave.HasAnyStartedQuest();
        newmarkQuests?.Enabled = ZyrelUnreadHelper.HasAnyUnreadMindmapData();
        draftButton?.Object.Active = ZyrelGlobalVarAccess.IsDraftEnabled;
        newmarkDrafts?.Enabled = ZyrelUnreadHelper.HasAnyUnreadMindmapData();
        storyEventButton.Object.Active = storyEventUITemplate is not null && ZData.Runtime.CurrentStage.StageSave is { HasStoryEvent: true };
    }

    public void RefreshQuestNote()
    {
        // What was won on another visit is not asked for again. What was lost on one is told before the quest begins anew.
        var latest = ZData.Runtime.stageSession.tempEventSave.GetLatestQuestEvent(static ev => ev.HasExtraStamp, checkOverrideLevel: false);
        var open = latest is { IsStart: true } && !ZData.Runtime.CurrentStage.IsQuestComplete ? latest : null;
        currentQuestNote.Object.Active = open is not null;
        if (open is not null) currentQuestNote.SetText(open.ExtraText);
    }

    /// <summary>One at a time, and none over a talk that begins while the button is on its way out. On the HUD's canvas the marks over things would lie on it as they go.</summary>
    private SceneObject? OpenScreen(Template? template) => openScreen.Alive() is null && IsPauseButtonAvailable() ? openScreen = template?.Make() : null;

    private bool IsAskedWithPause => AllowPauseOnDialogOptions && StateHandler.State == GameState.DialogOptions;

    private void RefreshButtons()
    {
        RefreshPauseButton();
        RefreshEventButtons();
        RefreshQuestNote();
    }
}
